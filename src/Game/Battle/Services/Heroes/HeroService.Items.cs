using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle.Services;

public sealed partial class HeroService
{
    private const float LooksFull = 0.99f;

    /// <summary>A thing from his bag does its work. What it gives until the battle ends stays with him when that is interrupted.</summary>
    public void Use(int item)
    {
        foreach (var effect in Rows.TbExternalPropItem[item].UseEffect)
            Take(effect);
        if (LastingOf(item).Length == 0)
            return;
        userData.usedItems.Add(new UsedItem(item, Services.MapService.WavesSoFar));
        Services.SaveBelongings();
    }

    /// <summary>In this battle it would change nothing any more.</summary>
    public bool IsInVain(int item) => Array.TrueForAll(Rows.TbExternalPropItem[item].UseEffect, effect => effect.Type switch
    {
        EffectType.MOD_BULLET => userData.usedItems.Exists(used => used.Item == item),
        EffectType.ADD_MAGIC_CARD => Array.TrueForAll(Rows.InEffectFaceAddMagicCard[effect.ID].CardIds, Services.MagicCardService.ActiveCardList.ContainsKey),
        _ => false,
    });

    /// <summary>It only heals, and his bar looks full.</summary>
    public bool IsTooWellFor(int item) => HeroAttributes.GetValue(AttrType.HP) >= LooksFull * HeroAttributes.GetValue(AttrType.MAX_HP)
        && Array.TrueForAll(Rows.TbExternalPropItem[item].UseEffect, static effect => effect.Type == EffectType.CURE);

    /// <summary>What still lasts from the one before begins anew, and lasts so much longer.</summary>
    private void Take(EffetInfo effect)
    {
        var left = 0f;
        if (effect.Type == EffectType.BUFF && Battle.StacksOf(heroEntity, effect.ID) is [var lasting, ..])
        {
            left = lasting.duration - lasting.time;
            lasting.OnExit();
        }
        Battle.CreateEffect(effect, heroEntity, heroEntity, heroEntity);
        if (left > 0 && Battle.StacksOf(heroEntity, effect.ID) is [.., var fresh])
            fresh.duration += left;
    }

    private void RestoreUsed()
    {
        foreach (var (item, waves) in userData.usedItems)
            Battle.CreateEffects(LastingOf(item), heroEntity, heroEntity, heroEntity, 1, [new EffectParmas.WavesInfo(waves)]);
    }

    private static EffetInfo[] LastingOf(int item) => Array.FindAll(Rows.TbExternalPropItem[item].UseEffect,
        static effect => effect.Type is EffectType.MOD_ATTR or EffectType.MOD_ATTR_WAVE or EffectType.MOD_BULLET or EffectType.ADD_MAGIC_CARD);
}
