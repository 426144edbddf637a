/*
 * Checks that MessageCodec writes and reads messages faithfully, and refuses damaged bodies with
 * InvalidDataException. Filled supplies a sample of each message type; Read sends one through
 * Encode and Decode. Fixed bytes pin the format itself, which a round trip alone would not, and a
 * body built by hand tests the limit on unfolding.
 */
using System.Text.Json;
using Google.FlatBuffers;

namespace Tests;

public class MessageCodecTests
{
    /// <summary>
    /// Shared by the tests, so what one of them draws depends on those that ran before it.
    /// </summary>
    private static readonly Random Random = new(7);

    [Fact]
    public void EveryMessageReadsBackFilledAndEmpty()
    {
        // Both sides are in order of value, so an id without a message type fails, and so does an
        // id used twice.
        Assert.Equal(Enum.GetValues<MessageId>(), Filled.MessageTypes.Select(type => Filled.Message(type, Random).Id).Order());
        foreach (var type in Filled.MessageTypes)
        {
            Check((SocketMessage)Activator.CreateInstance(type)!);
            for (var i = 0; i < 20; i++) Check(Filled.Message(type, Random));
        }

        // Compared as JSON, because lists are otherwise equal only when they are the same object.
        // Serializing as object takes the runtime type, so the fields of the derived message are
        // included.
        static void Check(SocketMessage message) => Assert.Equal(Text(message), Text(Read(message)));
        static string Text(SocketMessage message) => JsonSerializer.Serialize<object>(message);
    }

    // The bytes as any other writer of the format makes them: root offset, slot table, fields with the widest first.
    [Theory]
    [MemberData(nameof(Bodies))]
    public void WritesTheKnownBytes(SocketMessage message, string body) =>
        Assert.Equal(body, Convert.ToHexString(MessageCodec.Encode(message)));

    /// <summary>
    /// In the second body the root offset 0x10 leads to the table, and the 8 there leads back to
    /// its slots. Slot 0 puts Seq, eight bytes wide, at 8; slot 1 puts the list's offset at 4. The
    /// list holds its length 2, then 0x0072 = 114 and 0x0192 = 402. In the third body two slots are
    /// 0, because fields at their default are not written.
    /// </summary>
    public static TheoryData<SocketMessage, string> Bodies() => new()
    {
        { new C2GS_ACTION(), "080000000400040004000000" },
        {
            new C2GS_EXCHANGE_CARDS { Seq = 1, ExchangeCards = [CardType.CA, CardType.S2] },
            "10000000000000000800100008000400080000000C00000001000000000000000200000072009201"
        },
        {
            new C2GS_BETTING { Betting = BettingType.Die, BettingRound = BettingRound.Final, TimeOut = true },
            "1400000000000E000C00000006000000080005000E0000000001010002000000"
        },
    };

    [Fact]
    public void LongBodiesPass()
    {
        // All are past 32,767, where a signed 16-bit length would turn negative.
        foreach (var length in new[] { 32_768, 40_000, 65_000 })
        {
            var text = new string('a', length);
            Assert.Equal(text, ((GS2C_NOTI_ERROR)Read(new GS2C_NOTI_ERROR { Message = text })).Message);
        }
    }

    [Fact]
    public void DamagedBodiesAreRefusedOrReadButNeverCrash()
    {
        var refused = 0;
        foreach (var type in Filled.MessageTypes)
        {
            var whole = MessageCodec.Encode(Filled.Message(type, Random));
            var id = Filled.Message(type, Random).Id;
            // Tries each proper beginning of the body, the empty one included.
            for (var cut = 0; cut < whole.Length; cut++) Try(id, whole[..cut]);
            for (var i = 0; i < 4_000; i++)
            {
                var body = (byte[])whole.Clone();
                for (var change = Random.Next(1, 5); change > 0; change--) body[Random.Next(body.Length)] = (byte)Random.Next(256);
                Try(id, body);

                var noise = new byte[Random.Next(200)];
                Random.NextBytes(noise);
                // Half of the longer noise gets a root offset inside the body, so that decoding
                // goes further than the first check.
                if (noise.Length > 4 && i % 2 == 0) BitConverter.TryWriteBytes(noise, Random.Next(noise.Length));
                Try(id, noise);
            }
        }
        // Shows that damage is really noticed; a decoder that took everything would pass the loops
        // above.
        Assert.True(refused > 100_000);

        // Reading a damaged body is allowed, since a changed byte may still make a valid message.
        // An exception of another kind gets through and fails the test.
        void Try(MessageId id, byte[] body)
        {
            try
            {
                MessageCodec.Decode(id, body);
            }
            catch (InvalidDataException)
            {
                refused++;
            }
        }
    }

    [Fact]
    public void RefusesABodyThatUnfoldsWithoutEnd()
    {
        // Two lists of 8,000 entries, all of the same record: 64 million cards from 64 kB.
        var builder = new FlatBufferBuilder(1);
        // The builder can't nest, so the innermost record comes first and each parent then points
        // to what is finished.
        builder.StartTable(0);
        var cards = Repeated(builder.EndTable());
        builder.StartTable(2);
        builder.AddOffset(1, cards, 0);
        var hands = Repeated(builder.EndTable());
        builder.StartTable(3);
        builder.AddOffset(2, hands, 0);
        builder.Finish(builder.EndTable());

        // Each list takes only 32 kB, so the size of the body gives nothing away; the limit has to
        // count what is unfolded.
        Assert.Throws<InvalidDataException>(() => MessageCodec.Decode(MessageId.GS2C_NotiDrawCard, builder.SizedByteArray()));

        // Writes a list whose entries all lead to one record, and returns its offset for the
        // parent.
        int Repeated(int record)
        {
            builder.StartVector(4, 8_000, 4);
            for (var i = 0; i < 8_000; i++) builder.AddOffset(record);
            return builder.EndVector().Value;
        }
    }

    private static SocketMessage Read(SocketMessage message) => MessageCodec.Decode(message.Id, MessageCodec.Encode(message))!;
}
