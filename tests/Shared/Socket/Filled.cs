/*
 * Builds messages by reflection for the codec tests. Message calls Value, which picks a value by
 * type and calls itself for list entries and for the properties of nested records. The same seed
 * gives the same contents for a type.
 */
using System.Reflection;

namespace Tests;

/// <summary>Messages with every field filled by chance, nested records and lists too.</summary>
internal static class Filled
{
    /// <summary>
    /// Found by reflection, so a new message class in that assembly is tested without being listed
    /// here.
    /// </summary>
    public static readonly Type[] MessageTypes =
        [.. typeof(SocketMessage).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(SocketMessage)))];

    public static SocketMessage Message(Type type, Random random) => (SocketMessage)Value(type, random);

    private static object Value(Type type, Random random)
    {
        if (type == typeof(string)) return string.Concat(Enumerable.Repeat("가a\n", random.Next(4)));
        if (type == typeof(bool)) return random.Next(2) == 1;
        if (type == typeof(int)) return random.Next(int.MinValue, int.MaxValue);
        if (type == typeof(uint)) return (uint)random.Next();
        if (type == typeof(long)) return random.NextInt64(long.MinValue, long.MaxValue);
        // Covers the whole 16-bit range, so many values have no name in the enum.
        if (type.IsEnum) return Enum.ToObject(type, (ushort)random.Next(ushort.MaxValue + 1));
        if (type.IsArray)
        {
            var list = Array.CreateInstance(type.GetElementType()!, random.Next(4));
            for (var i = 0; i < list.Length; i++) list.SetValue(Value(type.GetElementType()!, random), i);
            return list;
        }

        // What has no case above counts as a record and needs a constructor without parameters. A
        // simple type left out there, such as ushort, would just stay 0.
        var record = Activator.CreateInstance(type)!;
        foreach (var property in type.GetProperties(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly))
            property.SetValue(record, Value(property.PropertyType, random));
        return record;
    }
}
