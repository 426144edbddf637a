using System.Runtime.CompilerServices;
using Google.FlatBuffers;

namespace Shared;

/// <summary>
/// How values of one type travel. A value has an inline part of <see cref="Size"/> bytes: the number itself,
/// or the offset of a text, list or record written before. An inline part of 0 is left out.
/// </summary>
internal abstract class WireType<T>
{
    public abstract int Size { get; }

    /// <summary>Writes what lies outside the record and returns the inline part.</summary>
    public abstract ulong Store(FlatBufferBuilder builder, T value);

    /// <summary>Writes the inline part.</summary>
    public virtual void Put(FlatBufferBuilder builder, ulong inline) => builder.AddOffset((int)inline);

    /// <summary>Reads the value whose inline part is at this position.</summary>
    public abstract T Load(MessageBody body, int position);

    public static WireType<T> Of(bool wide)
    {
        var type = typeof(T);
        if (type == typeof(string)) return (WireType<T>)(object)new TextType();
        if (type.IsValueType) return new NumberType<T>(wide ? sizeof(int) : Unsafe.SizeOf<T>());
        return (WireType<T>)Activator.CreateInstance(type.IsArray
            ? typeof(ListType<>).MakeGenericType(type.GetElementType()!)
            : typeof(RecordType<>).MakeGenericType(type))!;
    }
}

/// <summary>Numbers, enumerations and booleans; <paramref name="size"/> is their width on the wire.</summary>
internal sealed class NumberType<T>(int size) : WireType<T>
{
    public override int Size => size;

    public override ulong Store(FlatBufferBuilder builder, T value) => Unsafe.SizeOf<T>() switch
    {
        1 => Unsafe.BitCast<T, byte>(value),
        2 => Unsafe.BitCast<T, ushort>(value),
        4 => Unsafe.BitCast<T, uint>(value),
        _ => Unsafe.BitCast<T, ulong>(value),
    };

    public override void Put(FlatBufferBuilder builder, ulong inline)
    {
        switch (size)
        {
            case 1: builder.AddByte((byte)inline); break;
            case 2: builder.AddUshort((ushort)inline); break;
            case 4: builder.AddUint((uint)inline); break;
            default: builder.AddUlong(inline); break;
        }
    }

    public override T Load(MessageBody body, int position)
    {
        // The only values of one byte are booleans, where every other byte than 0 is true.
        var inline = size switch
        {
            1 => body.Bytes.Get(position) == 0 ? 0u : 1u,
            2 => body.Bytes.GetUshort(position),
            4 => body.Bytes.GetUint(position),
            _ => body.Bytes.GetUlong(position),
        };
        return Unsafe.SizeOf<T>() switch
        {
            1 => Unsafe.BitCast<byte, T>((byte)inline),
            2 => Unsafe.BitCast<ushort, T>((ushort)inline),
            4 => Unsafe.BitCast<uint, T>((uint)inline),
            _ => Unsafe.BitCast<ulong, T>(inline),
        };
    }
}

/// <summary>Texts in UTF-8; null is absent, an empty text is not.</summary>
internal sealed class TextType : WireType<string?>
{
    public override int Size => sizeof(int);

    public override ulong Store(FlatBufferBuilder builder, string? value) =>
        value == null ? 0 : (ulong)builder.CreateString(value).Value;

    public override string Load(MessageBody body, int position)
    {
        body.Spend(body.Reader.__vector_len(position));
        return body.Reader.__string(position);
    }
}

/// <summary>Nested records; null is absent.</summary>
internal sealed class RecordType<T> : WireType<T?> where T : class, new()
{
    public override int Size => sizeof(int);

    public override ulong Store(FlatBufferBuilder builder, T? value) =>
        value == null ? 0 : (ulong)TableLayout<T>.Instance.Write(builder, value);

    public override T Load(MessageBody body, int position) => (T)TableLayout<T>.Instance.Read(body, position);
}

/// <summary>Lists; an empty one is absent.</summary>
internal sealed class ListType<T> : WireType<T[]>
{
    private readonly WireType<T> element = WireType<T>.Of(wide: false);

    public override int Size => sizeof(int);

    public override ulong Store(FlatBufferBuilder builder, T[] value)
    {
        if (value.Length == 0) return 0;
        var inline = Array.ConvertAll(value, item => element.Store(builder, item));
        builder.StartVector(element.Size, inline.Length, element.Size);
        for (var i = inline.Length - 1; i >= 0; i--) element.Put(builder, inline[i]);
        return (ulong)builder.EndVector().Value;
    }

    public override T[] Load(MessageBody body, int position)
    {
        var count = body.Reader.__vector_len(position);
        body.Spend((long)count * element.Size);
        var start = body.Reader.__vector(position);
        var list = new T[count];
        for (var i = 0; i < count; i++) list[i] = element.Load(body, start + i * element.Size);
        return list;
    }
}
