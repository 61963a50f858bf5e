using System.Text;

namespace Vexa.Framework;

/// <summary>Bytes as text, with the usual 64 signs in an order of our own. It hides them from a casual look; no protection.</summary>
public sealed class Base64
{
    private const string Usual = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
    private const string Own = "q7VxTz3KfGb0RmYc9JwHsE5uLdNpA1iXoQ8-hCvS4ZeWk2BtUyDgM6rFaPlnIj_O";

    private readonly byte[] code = MapOf(Usual, Own);
    private readonly byte[] reverse = MapOf(Own, Usual);

    public static Base64 Inst { get; } = new();

    public byte[] Encode(byte[] bytes) => Translate(Encoding.ASCII.GetBytes(Convert.ToBase64String(bytes)), code);

    public byte[] Decode(byte[] text) => Convert.FromBase64String(Encoding.ASCII.GetString(Translate([.. text], reverse)));

    private static byte[] MapOf(string from, string to)
    {
        var map = new byte[128];
        map['='] = (byte)'=';
        for (var i = 0; i < from.Length; i++)
            map[from[i]] = (byte)to[i];
        return map;
    }

    private static byte[] Translate(byte[] text, byte[] map)
    {
        for (var i = 0; i < text.Length; i++)
            text[i] = text[i] < map.Length ? map[text[i]] : (byte)0;
        return text;
    }
}
