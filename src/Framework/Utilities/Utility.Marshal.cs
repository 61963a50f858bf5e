/*
 * Copies structures to byte arrays and back through one cached unmanaged block that all calls
 * share. The public overloads lead to two working methods, which check sizes and ranges first,
 * then let EnsureCachedHGlobalSize provide room, and only then touch the pointer. The block grows
 * on demand and stays until FreeCachedHGlobal is called. Since each call overwrites it from the
 * start, two calls must not overlap in time.
 */
using Native = System.Runtime.InteropServices.Marshal;

namespace Vexa.Framework;

public static partial class Utility
{
    /// <summary>Plain structures to bytes and back, by way of one block outside the managed memory.</summary>
    public static class Marshal
    {
        private const int BlockSize = 4096;

        private static nint s_CachedHGlobalPtr;

        public static int CachedHGlobalSize { get; private set; }

        /// <summary>Makes the block that large, in whole pages.</summary>
        public static void EnsureCachedHGlobalSize(int ensureSize)
        {
            if (ensureSize < 0)
                throw new FrameworkException("Ensure size is invalid.");
            // A larger block is kept, so a small request after a large one allocates nothing.
            if (s_CachedHGlobalPtr != 0 && CachedHGlobalSize >= ensureSize)
                return;
            // The old content is not carried over. Freeing first also leaves pointer and size at
            // zero if the allocation fails, so the next call starts afresh.
            FreeCachedHGlobal();
            // Rounds up to whole pages: 1 and 4096 both give 4096, 4097 gives 8192.
            var size = (ensureSize + BlockSize - 1) / BlockSize * BlockSize;
            s_CachedHGlobalPtr = Native.AllocHGlobal(size);
            CachedHGlobalSize = size;
        }

        public static void FreeCachedHGlobal()
        {
            // Freeing a zero pointer does nothing, so this may be called before any allocation or
            // twice in a row.
            Native.FreeHGlobal(s_CachedHGlobalPtr);
            (s_CachedHGlobalPtr, CachedHGlobalSize) = (0, 0);
        }

        public static byte[] StructureToBytes<T>(T structure) where T : struct => StructureToBytes(structure, Native.SizeOf<T>());

        public static byte[] StructureToBytes<T>(T structure, int structureSize) where T : struct
        {
            var result = new byte[Valid(structureSize)];
            StructureToBytes(structure, structureSize, result);
            return result;
        }

        public static void StructureToBytes<T>(T structure, byte[] result, int startIndex = 0) where T : struct =>
            StructureToBytes(structure, Native.SizeOf<T>(), result, startIndex);

        public static void StructureToBytes<T>(T structure, int structureSize, byte[] result, int startIndex = 0) where T : struct
        {
            Check(structureSize, result, startIndex, "Result");
            // StructureToPtr writes the whole structure even when fewer bytes are asked for, so
            // the block must hold the larger of the two sizes.
            EnsureCachedHGlobalSize(Math.Max(structureSize, Native.SizeOf<T>()));
            // The block may still hold bytes of another type. With fDeleteOld true they would be
            // taken for references of T and released.
            Native.StructureToPtr(structure, s_CachedHGlobalPtr, fDeleteOld: false);
            Native.Copy(s_CachedHGlobalPtr, result, startIndex, structureSize);
        }

        public static T BytesToStructure<T>(byte[] buffer, int startIndex = 0) where T : struct =>
            BytesToStructure<T>(Native.SizeOf<T>(), buffer, startIndex);

        /// <summary>What the bytes do not reach is zero.</summary>
        public static T BytesToStructure<T>(int structureSize, byte[] buffer, int startIndex = 0) where T : struct
        {
            Check(structureSize, buffer, startIndex, "Buffer");
            // PtrToStructure reads all of T, while the block may hold leftovers. This zeroed array
            // overwrites them: 4 bytes for a structure of 8 leave the last 4 zero.
            var bytes = new byte[Math.Max(structureSize, Native.SizeOf<T>())];
            buffer.AsSpan(startIndex, structureSize).CopyTo(bytes);
            EnsureCachedHGlobalSize(bytes.Length);
            Native.Copy(bytes, 0, s_CachedHGlobalPtr, bytes.Length);
            return Native.PtrToStructure<T>(s_CachedHGlobalPtr);
        }

        private static void Check(int structureSize, byte[] bytes, int startIndex, string what)
        {
            Valid(structureSize);
            if (bytes is null)
                throw new FrameworkException(what + " is invalid.");
            if (startIndex < 0)
                throw new FrameworkException("Start index is invalid.");
            // Adding as long keeps a start index near the largest int from wrapping to a negative
            // sum and passing the test.
            if ((long)startIndex + structureSize > bytes.Length)
                throw new FrameworkException(what + " length is not enough.");
        }

        private static int Valid(int structureSize) => structureSize < 0 ? throw new FrameworkException("Structure size is invalid.") : structureSize;
    }
}
