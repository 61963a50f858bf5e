using System.Security.Cryptography;
using System.Text;

namespace Common;

/// <summary>Seals texts between client and back end: nobody without the key can read or change them.</summary>
public sealed class Envelope
{
    private const int IvLength = 16;
    private const int TagLength = 32;

    private readonly byte[] _aesKey;
    private readonly byte[] _hmacKey;

    public Envelope(string secretKey)
    {
        var digest = SHA512.HashData(Encoding.UTF8.GetBytes(secretKey));
        _aesKey = digest[..32];
        _hmacKey = digest[32..];
    }

    public string Seal(string text)
    {
        using var aes = Aes.Create();
        aes.Key = _aesKey;
        byte[] body = [.. aes.IV, .. aes.EncryptCbc(Encoding.UTF8.GetBytes(text), aes.IV)];
        return Convert.ToBase64String([.. body, .. Tag(body)]);
    }

    /// <summary>The text inside; nothing is decrypted before the tag has proved who sealed it.</summary>
    public EnvelopeState Open(string sealedText, out string text)
    {
        text = "";
        var bytes = Convert.FromBase64String(sealedText);
        if (bytes.Length < IvLength + TagLength)
            return EnvelopeState.TooShort;
        var body = bytes.AsSpan(..^TagLength);
        if (!CryptographicOperations.FixedTimeEquals(bytes.AsSpan(^TagLength..), Tag(body)))
            return EnvelopeState.Forged;
        using var aes = Aes.Create();
        aes.Key = _aesKey;
        if (body.Length == IvLength)
            throw new CryptographicException("The envelope holds no ciphertext.");
        text = Encoding.UTF8.GetString(aes.DecryptCbc(body[IvLength..], body[..IvLength]));
        return EnvelopeState.Whole;
    }

    public byte[] Tag(ReadOnlySpan<byte> data) => HMACSHA256.HashData(_hmacKey, data);
}
