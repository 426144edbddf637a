namespace Server;

/// <summary>Keeps the namespace alive until its first real type is here.</summary>
public static class Placeholder;
