namespace Vexa.Framework;

/// <summary>How one class of pooled objects has been used so far.</summary>
public readonly record struct MemoryPoolInfo(
    Type Type,
    int UnusedMemoryCount,
    int UsingMemoryCount,
    int AcquireMemoryCount,
    int ReleaseMemoryCount,
    int AddMemoryCount,
    int RemoveMemoryCount);
