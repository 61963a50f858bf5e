using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;

namespace Vexa.Framework;

public static partial class Utility
{
    /// <summary>Values to bytes and back, least significant byte first; pixels to lengths.</summary>
    public static class Converter
    {
        private const float InchesToCentimeters = 2.54f;
        private const float CentimetersToInches = 1 / InchesToCentimeters;

        public static bool IsLittleEndian => BitConverter.IsLittleEndian;

        public static float ScreenDpi { get; set; }

        public static float GetCentimetersFromPixels(float pixels) => InchesToCentimeters * pixels / Dpi();
        public static float GetPixelsFromCentimeters(float centimeters) => CentimetersToInches * centimeters * Dpi();
        public static float GetInchesFromPixels(float pixels) => pixels / Dpi();
        public static float GetPixelsFromInches(float inches) => inches * Dpi();

        /// <summary>The bytes of a flag, character, whole number or float.</summary>
        public static byte[] GetBytes<T>(T value) where T : unmanaged
        {
            var bytes = new byte[Unsafe.SizeOf<T>()];
            MemoryMarshal.Write(bytes, in value);
            return bytes;
        }

        public static void GetBytes<T>(T value, byte[] buffer, int startIndex = 0) where T : unmanaged
        {
            if (buffer is null)
                throw new FrameworkException("Buffer is invalid.");
            if (startIndex < 0 || startIndex + Unsafe.SizeOf<T>() > buffer.Length)
                throw new FrameworkException("Start index is invalid.");
            MemoryMarshal.Write(buffer.AsSpan(startIndex), in value);
        }

        public static bool GetBoolean(byte[] value, int startIndex = 0) => BitConverter.ToBoolean(value, startIndex);
        public static char GetChar(byte[] value, int startIndex = 0) => BitConverter.ToChar(value, startIndex);
        public static short GetInt16(byte[] value, int startIndex = 0) => BitConverter.ToInt16(value, startIndex);
        public static ushort GetUInt16(byte[] value, int startIndex = 0) => BitConverter.ToUInt16(value, startIndex);
        public static int GetInt32(byte[] value, int startIndex = 0) => BitConverter.ToInt32(value, startIndex);
        public static uint GetUInt32(byte[] value, int startIndex = 0) => BitConverter.ToUInt32(value, startIndex);
        public static long GetInt64(byte[] value, int startIndex = 0) => BitConverter.ToInt64(value, startIndex);
        public static ulong GetUInt64(byte[] value, int startIndex = 0) => BitConverter.ToUInt64(value, startIndex);
        public static float GetSingle(byte[] value, int startIndex = 0) => BitConverter.ToSingle(value, startIndex);
        public static double GetDouble(byte[] value, int startIndex = 0) => BitConverter.ToDouble(value, startIndex);

        public static byte[] GetBytes(string value) => GetBytes(value, Encoding.UTF8);

        public static byte[] GetBytes(string value, Encoding encoding) => Valid(encoding).GetBytes(Valid(value));

        public static int GetBytes(string value, byte[] buffer, int startIndex = 0) => GetBytes(value, Encoding.UTF8, buffer, startIndex);

        public static int GetBytes(string value, Encoding encoding, byte[] buffer, int startIndex = 0) =>
            Valid(encoding).GetBytes(Valid(value), 0, value.Length, buffer, startIndex);

        public static string GetString(byte[] value) => GetString(value, Encoding.UTF8);

        public static string GetString(byte[] value, Encoding encoding) => Valid(encoding).GetString(Valid(value));

        public static string GetString(byte[] value, int startIndex, int length) => GetString(value, startIndex, length, Encoding.UTF8);

        public static string GetString(byte[] value, int startIndex, int length, Encoding encoding) =>
            Valid(encoding).GetString(Valid(value), startIndex, length);

        private static float Dpi() => ScreenDpi > 0 ? ScreenDpi : throw new FrameworkException("You must set screen DPI first.");

        private static T Valid<T>(T value) where T : class => value ?? throw new FrameworkException("Value is invalid.");

        private static Encoding Valid(Encoding encoding) => encoding ?? throw new FrameworkException("Encoding is invalid.");
    }
}
