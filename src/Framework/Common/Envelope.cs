using System.Buffers;
using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;

namespace Common;

/// <summary>Seals texts between client and back end: nobody without the key can read or change them.</summary>
public sealed class Envelope
{
    /// <summary>What stands between the back end's address and the name of a route.</summary>
    public const string HandlerPath = "/Script/Asyn/CS_NewHandle.aspx/";

    private const int BlockLength = 16;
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
        var plain = ArrayPool<byte>.Shared.Rent(Encoding.UTF8.GetMaxByteCount(text.Length));
        var sealedText = ArrayPool<byte>.Shared.Rent(SealedLength(plain.Length));
        try
        {
            var length = Encoding.UTF8.GetBytes(text, plain);
            return Encoding.ASCII.GetString(sealedText, 0, Seal(plain.AsSpan(0, length), sealedText));
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(sealedText);
            ArrayPool<byte>.Shared.Return(plain);
        }
    }

    /// <summary>How much room a sealed text takes.</summary>
    public static int SealedLength(int plainLength) =>
        Base64.GetMaxEncodedToUtf8Length(IvLength + (plainLength / BlockLength + 1) * BlockLength + TagLength);

    /// <summary>Writes the sealed text, in Base64, and tells its length.</summary>
    public int Seal(ReadOnlySpan<byte> plain, Span<byte> destination)
    {
        using var aes = Aes.Create();
        aes.Key = _aesKey;
        var iv = destination[..IvLength];
        RandomNumberGenerator.Fill(iv);
        var bodyLength = IvLength + aes.EncryptCbc(plain, iv, destination[IvLength..]);
        HMACSHA256.HashData(_hmacKey, destination[..bodyLength], destination[bodyLength..]);
        Base64.EncodeToUtf8InPlace(destination, bodyLength + TagLength, out var written);
        return written;
    }

    /// <summary>The text inside; nothing is decrypted before the tag has proved who sealed it.</summary>
    public EnvelopeState Open(string sealedText, out string text)
    {
        var bytes = ArrayPool<byte>.Shared.Rent(sealedText.Length);
        try
        {
            if (!Convert.TryFromBase64String(sealedText, bytes, out var length))
                throw new FormatException("The envelope is no Base64 text.");
            var state = Open(bytes.AsMemory(0, length), out var plain);
            text = Encoding.UTF8.GetString(plain.Span);
            return state;
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(bytes);
        }
    }

    /// <summary>Opens an envelope where it lies: the text inside takes the place of what was sealed.</summary>
    public EnvelopeState Open(Memory<byte> envelope, out ReadOnlyMemory<byte> plain)
    {
        plain = default;
        if (envelope.Length < IvLength + TagLength)
            return EnvelopeState.TooShort;
        var body = envelope.Span[..^TagLength];
        if (!CryptographicOperations.FixedTimeEquals(envelope.Span[^TagLength..], Tag(body)))
            return EnvelopeState.Forged;
        if (body.Length == IvLength)
            throw new CryptographicException("The envelope holds no ciphertext.");
        using var aes = Aes.Create();
        aes.Key = _aesKey;
        var content = envelope[IvLength..^TagLength];
        plain = content[..aes.DecryptCbc(content.Span, body[..IvLength], content.Span)];
        return EnvelopeState.Whole;
    }

    public byte[] Tag(ReadOnlySpan<byte> data) => HMACSHA256.HashData(_hmacKey, data);
}
