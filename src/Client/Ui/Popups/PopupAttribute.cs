/*
 * Links popup classes to the names they are opened by. The first call of Exists or Find scans the
 * assembly of PopupBase once and keeps the result; names must match in case. An unknown name gives
 * false or null.
 */
using System.Collections.Frozen;
using System.Reflection;

namespace Client.Ui;

/// <summary>Gives a popup the name by which it is opened.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class PopupAttribute(string name) : Attribute
{
    private static readonly Lazy<FrozenDictionary<string, Type>> ByName = new(() =>
        typeof(PopupBase).Assembly.GetTypes().Where(type => type.IsDefined(typeof(PopupAttribute), false))
            .ToFrozenDictionary(NameOf, StringComparer.Ordinal));

    public string Name { get; } = name;

    /// <summary>
    /// The attribute is not inherited, so a class derived from a named popup needs its own or this
    /// throws.
    /// </summary>
    internal static string NameOf(Type type) => type.GetCustomAttribute<PopupAttribute>(false)?.Name
        ?? throw new InvalidOperationException($"{type.Name} has no name to be opened by: write [Popup(\"pop_name\")] above the class.");

    /// <summary>There is a popup of this name.</summary>
    public static bool Exists(string name) => ByName.Value.ContainsKey(name);

    internal static Type? Find(string name) => ByName.Value.GetValueOrDefault(name);
}
