/*
 * Counts a cooldown up from 0 to max, and works max out anew from originMax at each Update that
 * finds the caster. Excute succeeds only in Ready and starts the count again; Update then has to
 * be called until it is Ready once more.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>A cooldown that the caster's attack interval shortens.</summary>
public struct TimerCdCool
{
    private const uint Ready = 0;
    private const uint Cooling = 1;

    public uint state;
    public float current;
    public float max;
    public int caster;
    public float originMax;

    public void Reset() => (state, current) = (Ready, 0);

    public void ResetRunning() => (state, current) = (Cooling, 0);

    /// <summary>Ready again at the next update.</summary>
    public void ResetMax() => (state, current) = (Cooling, max);

    public readonly bool IsEnable() => state == Ready;

    /// <summary>Uses it if it is ready.</summary>
    public bool Excute()
    {
        if (!IsEnable())
            return false;
        ResetRunning();
        return true;
    }

    public void Update(float dt, bool keepMaxCD)
    {
        if (GameBattleManager.Instance.EcsCache.CasterCache.TryGet(caster, out var unit))
        {
            var shortening = keepMaxCD ? 0 : unit.attributes?.GetValue(AttrType.EXT_PRE_ATK_INTERVAL) ?? 0;
            // An originMax of 10 and a shortening of 0.2 give 8. The floor of 0 keeps Math.Clamp
            // below from throwing.
            max = MathF.Max(0, (1 - shortening) * originMax);
        }
        if (state != Cooling)
            return;
        current = Math.Clamp(current + dt, 0, max);
        state = current == max ? Ready : Cooling;
    }
}
