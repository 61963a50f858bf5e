namespace Vexa.Framework;

public static partial class Utility
{
    /// <summary>Hides bytes from a casual look by a repeating key; no protection.</summary>
    public static class Encryption
    {
        private const int QuickEncryptLength = 220;

        public static byte[]? GetQuickXorBytes(byte[]? bytes, byte[] code) => GetXorBytes(bytes, 0, QuickEncryptLength, code);

        public static void GetQuickSelfXorBytes(byte[]? bytes, byte[] code) => GetSelfXorBytes(bytes, 0, QuickEncryptLength, code);

        public static byte[]? GetXorBytes(byte[]? bytes, byte[] code) => GetXorBytes(bytes, 0, bytes?.Length ?? 0, code);

        public static void GetSelfXorBytes(byte[]? bytes, byte[] code) => GetSelfXorBytes(bytes, 0, bytes?.Length ?? 0, code);

        public static byte[]? GetXorBytes(byte[]? bytes, int startIndex, int length, byte[] code)
        {
            var copy = (byte[]?)bytes?.Clone();
            GetSelfXorBytes(copy, startIndex, length, code);
            return copy;
        }

        public static void GetSelfXorBytes(byte[]? bytes, int startIndex, int length, byte[] code)
        {
            if (bytes is null)
                return;
            if (code is null)
                throw new FrameworkException("Code is invalid.");
            if (code.Length == 0)
                throw new FrameworkException("Code length is invalid.");
            if (startIndex < 0 || length < 0 || startIndex + length > bytes.Length)
                throw new FrameworkException("Start index or length is invalid.");
            for (var i = startIndex; i < startIndex + length; i++)
                bytes[i] ^= code[i % code.Length];
        }
    }
}
