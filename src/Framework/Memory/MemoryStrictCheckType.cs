namespace Vexa.Framework;

/// <summary>When the memory pool checks how it is used.</summary>
public enum MemoryStrictCheckType : byte
{
    AlwaysEnable = 0,
    OnlyEnableWhenDevelopment = 1,
    OnlyEnableInEditor = 2,
    AlwaysDisable = 3,
}
