namespace Shared;

/// <summary>
/// A message of the game or communication server. Its properties stand in wire order: a new one goes to the end.
/// Texts and nested records may be absent (null), lists are never null.
/// </summary>
public abstract record SocketMessage(MessageId Id);

/// <summary>A message that tells the server's clock, in Unix milliseconds.</summary>
public interface ITimed { long Time { get; } }

/// <summary>Marks an enumeration that travels in 32 bits instead of its own 16.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class WideAttribute : Attribute;
