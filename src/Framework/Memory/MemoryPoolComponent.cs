/*
 * Turns a setting of the scene into the one strict-check flag that the whole MemoryPool shares.
 * This happens in OnStarted, so the pool keeps its earlier flag until then.
 */
using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>Lets the launch scene choose when the memory pool checks its use.</summary>
public sealed class MemoryPoolComponent : SceneSingleton<MemoryPoolComponent>
{
    [Setting] private MemoryStrictCheckType m_EnableStrictCheck = MemoryStrictCheckType.AlwaysEnable;

    /// <summary>
    /// Holds no value of its own, so it also reflects changes made directly on MemoryPool.
    /// </summary>
    public bool EnableStrictCheck
    {
        get => MemoryPool.EnableStrictCheck;
        set
        {
            MemoryPool.EnableStrictCheck = value;
            if (value)
                Log.Info("Strict checking is enabled for the Memory Pool. It will drastically affect the performance.");
        }
    }

    protected override void OnStarted() => EnableStrictCheck = m_EnableStrictCheck switch
    {
        MemoryStrictCheckType.AlwaysEnable => true,
        MemoryStrictCheckType.OnlyEnableWhenDevelopment => GameRun.Host.IsDevelopment,
        _ => false,
    };
}
