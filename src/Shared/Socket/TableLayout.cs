/*
 * Lays records out as FlatBuffers tables by reflection over their properties. Each record type has
 * one shared layout, whose slots pair a property's accessors with the wire type that encodes its
 * value. Writing first stores the values of all slots and then builds the table; reading creates a
 * record and fills in the slots that are present.
 */
using System.Reflection;
using Google.FlatBuffers;

namespace Shared;

/// <summary>How one kind of record lies in a body.</summary>
internal interface ITableLayout
{
    int Write(FlatBufferBuilder builder, object record);
    object Read(MessageBody body, int position);
}

internal static class TableLayout
{
    /// <summary>
    /// The static field exists once per closed generic type, so a record's properties are examined
    /// only once.
    /// </summary>
    public static ITableLayout Of(Type record) =>
        (ITableLayout)typeof(TableLayout<>).MakeGenericType(record)
            .GetField(nameof(TableLayout<>.Instance))!.GetValue(null)!;
}

/// <summary>The layout of <typeparamref name="T"/>: its declared properties are the slots, in their order.</summary>
internal sealed class TableLayout<T> : ITableLayout where T : class, new()
{
    public static readonly TableLayout<T> Instance = new();

    private readonly Field<T>[] slots;
    private readonly int[] writingOrder;

    private TableLayout()
    {
        // DeclaredOnly keeps the inherited Id out of the body; it travels in the frame's head.
        // Token order is declaration order, which fixes the slot numbers.
        slots = typeof(T).GetProperties(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
            .OrderBy(property => property.MetadataToken)
            .Select(Field<T>.Of)
            .ToArray();
        // The widest first, so that no gaps arise between them.
        writingOrder = Enumerable.Range(0, slots.Length).Reverse().OrderByDescending(slot => slots[slot].Size).ToArray();
    }

    public int Write(FlatBufferBuilder builder, object record)
    {
        Span<ulong> values = stackalloc ulong[slots.Length];
        // Must finish before StartTable, because FlatBuffers can't build strings, vectors or other
        // tables inside an open one.
        for (var slot = 0; slot < slots.Length; slot++) values[slot] = slots[slot].Store(builder, (T)record);

        builder.StartTable(slots.Length);
        foreach (var slot in writingOrder)
        {
            // A zero is left out; the reader then keeps what the record's constructor set.
            if (values[slot] == 0) continue;
            slots[slot].Put(builder, values[slot]);
            builder.Slot(slot);
        }
        return builder.EndTable();
    }

    public object Read(MessageBody body, int position)
    {
        body.Spend(sizeof(int));
        var table = new Table(body.Reader.__indirect(position), body.Bytes);
        var record = new T();
        for (var slot = 0; slot < slots.Length; slot++)
        {
            // A vtable opens with two 16-bit sizes, so slot 3 has its entry at byte 10. The offset
            // is 0 for an omitted slot, and also for one beyond a shorter vtable.
            var offset = table.__offset(4 + 2 * slot);
            if (offset != 0) slots[slot].Load(body, table.bb_pos + offset, record);
        }
        return record;
    }
}

/// <summary>One property of a record.</summary>
internal abstract class Field<TRecord>
{
    public abstract int Size { get; }
    public abstract ulong Store(FlatBufferBuilder builder, TRecord record);
    public abstract void Put(FlatBufferBuilder builder, ulong value);
    public abstract void Load(MessageBody body, int position, TRecord record);

    public static Field<TRecord> Of(PropertyInfo property) =>
        (Field<TRecord>)Activator.CreateInstance(
            typeof(Field<,>).MakeGenericType(typeof(TRecord), property.PropertyType), property)!;
}

internal sealed class Field<TRecord, TValue>(PropertyInfo property) : Field<TRecord>
{
    private readonly Func<TRecord, TValue> get = property.GetMethod!.CreateDelegate<Func<TRecord, TValue>>();
    /// <summary>
    /// Init-only is a compiler rule, so the delegate can still set the property after construction.
    /// </summary>
    private readonly Action<TRecord, TValue> set = property.SetMethod!.CreateDelegate<Action<TRecord, TValue>>();
    private readonly WireType<TValue> type = WireType<TValue>.Of(wide: property.IsDefined(typeof(WideAttribute)));

    public override int Size => type.Size;
    public override ulong Store(FlatBufferBuilder builder, TRecord record) => type.Store(builder, get(record));
    public override void Put(FlatBufferBuilder builder, ulong value) => type.Put(builder, value);
    public override void Load(MessageBody body, int position, TRecord record) => set(record, type.Load(body, position));
}
