using System.Text.Json;
using System.Text.Json.Serialization;
using GraphQL.Types;

namespace Marivel.Server.Homes;

/// <summary>A home on its way to a game. It is unpacked piece by piece while the answer is written, since as one text it would take many times its length.</summary>
[JsonConverter(typeof(Writer))]
internal sealed record PackedHome(byte[] Content)
{
    /// <summary>To those who ask it is a text like any other.</summary>
    internal sealed class Text : StringGraphType
    {
        public Text() => Name = "Home";

        public override object? Serialize(object? value) => value;
    }

    private sealed class Writer : JsonConverter<PackedHome>
    {
        private const int Piece = 16_000;

        public override PackedHome Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => throw new NotSupportedException();

        public override void Write(Utf8JsonWriter writer, PackedHome home, JsonSerializerOptions options)
        {
            using var text = Packed.Read(home.Content);
            var piece = new char[Piece];
            for (var length = -1; length != 0;)
            {
                length = text.ReadBlock(piece);
                writer.WriteStringValueSegment(piece.AsSpan(..length), isFinalSegment: length == 0);
            }
        }
    }
}
