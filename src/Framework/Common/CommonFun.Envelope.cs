using System.Text;
using Vexa.Engine;

namespace Common;

/// <summary>Helper functions that the whole game shares.</summary>
public static partial class CommonFun
{
    private static Envelope? envelope;

    private static Envelope Keys => envelope ?? throw new InvalidOperationException("The envelope's key is missing; call SetAesKey first.");

    public static void SetAesKey(string secretKey) => envelope = new Envelope(secretKey);

    /// <summary>Seals a text for the back end.</summary>
    public static string Encrypt(string json) => Keys.Seal(json);

    /// <summary>The text in an envelope; none when it was cut or changed on its way.</summary>
    public static string? Decrypt(string encryptedBase64)
    {
        switch (Keys.Open(encryptedBase64, out var text))
        {
            case EnvelopeState.TooShort:
                EngineLog.Error("无效的加密数据");
                return null;
            case EnvelopeState.Forged:
                EngineLog.Error("数据完整性校验失败");
                return null;
            default:
                return text;
        }
    }

    public static byte[] CalculateHmac(byte[] data) => Keys.Tag(data);

    public static byte[] Combine(byte[] first, byte[] second) => [.. first, .. second];

    /// <summary>Scrambles bytes in place by a repeating key; doing it twice restores them.</summary>
    public static byte[] AssetsBundleEncryptDecryption(byte[] data, byte[] key)
    {
        for (var i = 0; i < data.Length; i++)
            data[i] ^= key[i % key.Length];
        return data;
    }

    public static string Base64Encode(string source) => EncodeBase64(Encoding.UTF8, source);

    public static string EncodeBase64(Encoding encode, string source) => Convert.ToBase64String(encode.GetBytes(source));

    public static string Base64Decode(string result) => DecodeBase64(Encoding.UTF8, result);

    /// <summary>The text behind a Base64 text; the argument itself when its bytes are no text.</summary>
    public static string DecodeBase64(Encoding encode, string result)
    {
        var bytes = Convert.FromBase64String(result);
        try
        {
            return encode.GetString(bytes);
        }
        catch (DecoderFallbackException)
        {
            return result;
        }
    }
}
