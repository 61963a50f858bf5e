namespace Vexa.Framework;

/// <summary>The same with objects from the memory pool; whoever gets one releases it there.</summary>
public sealed class MemoryClassFactory<TKey, TBase> : ClassFactory<TKey, TBase> where TKey : struct, Enum where TBase : class, IMemory
{
    public void Remove(IMemory memory) => MemoryPool.Release(memory);

    public override void Clear()
    {
        foreach (var type in Registered)
            MemoryPool.RemoveAll(type);
        base.Clear();
    }

    protected override object Make(Type type) => MemoryPool.Acquire(type);
}
