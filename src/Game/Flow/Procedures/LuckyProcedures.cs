using Vexa.Game.Battle.Screens;
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Flow;

/// <summary>The hero has found a lucky wheel: it turns to its own music while the fight stands still.</summary>
public abstract class LuckyProcedure : OverlayProcedure<LandscapeSkillTrainView>
{
    protected static readonly int[] randomSize = [1, 3, 5];

    protected static SkillGroupService Skills => GameBattleManager.Instance.SceService.SkillGroupService;

    protected static int Draw(int bound) => MathCommonFunction.random.NextInt(bound);

    public override void OnLeave(GameProcedureDefine next)
    {
        base.OnLeave(next);
        AudioMgr.Instance.Stop(AudioType.Voice, fadeout: true);
    }

    protected override void OnOpened(LandscapeSkillTrainView window)
    {
        AudioMgr.Instance.Play(AudioType.Voice, $"Sound/Battle/{SoundRes.Sound_Lucky_Loop}{AssetEndings.Sound}", bLoop: true, bInPool: true);
        Prepare(window);
    }

    protected abstract void Prepare(LandscapeSkillTrainView window);
}

/// <summary>A wheel of further levels for what the hero has. Who wakes cards instead of picking skills finds new ones here.</summary>
[Procedure(GameProcedureDefine.RewardSkill)]
public sealed class ProcedureReawrdSkill : LuckyProcedure
{
    private const int MAX_SIZE = 5;
    private const int MostGold = 2;

    protected override void Prepare(LandscapeSkillTrainView window)
    {
        var count = CountRewards();
        var select = Select(count);
        var isMainLine = GameBattleManager.Instance.SceService.OutSideAttributeInfo.EchoInfo.Type == WarType.Level;
        // Where everything is the same, nothing is luck.
        var pool = select.Distinct().Count() > 1 ? select : [.. select, .. Skills.GetSupplySkill()];
        window.Display(select, count, isMainLine ? 1 + Chance.Shared.Below(MostGold) : 0, pool);
    }

    /// <summary>Whoever has learned little for the time gets more.</summary>
    private static int CountRewards()
    {
        var count = randomSize[Draw(randomSize.Length)];
        var (map, choices) = (GameBattleManager.Instance.SceService.MapService, HeroService.Choices);
        foreach (var help in TableManager.Instance.Config.InEXPCatchingUp.GetOrDefault(map.Config.EXPCatchingUp)?.Data ?? [])
        {
            if (help.Time <= (int)map.RealTime)
                count = choices <= help.MinLevel ? MAX_SIZE : choices <= help.MaxLevel ? randomSize[Draw(2)] : 1;
        }
        return count;
    }

    /// <summary>Draws levels that are left until five skills are among them; without any, snacks take their place.</summary>
    private static List<SkillGroupUnit> Select(int count)
    {
        var select = new List<SkillGroupUnit>();
        var skills = Skills.Store;
        if (GameBattleManager.Instance.SceService.MagicCardService.ActiveCardList.Count > 0)
            skills.AddRange(Skills.GetNewSkills().Take(MAX_SIZE - skills.Count));
        var levels = skills.SelectMany(static unit => Enumerable.Repeat(unit, unit.Config().Group.Length - 1 - unit.Index)).ToList();
        while (levels.Count > 0 && select.Distinct().Count() < MAX_SIZE)
        {
            var drawn = Draw(levels.Count);
            select.Add(levels[drawn]);
            levels.RemoveAt(drawn);
        }
        var supply = Skills.GetSupplySkill();
        while (supply.Count > 0 && select.Count < count)
            select.Add(supply[Draw(supply.Count)]);
        return select;
    }
}

/// <summary>A wheel of coins and snacks.</summary>
[Procedure(GameProcedureDefine.RewardCoin)]
public sealed class ProcedureRewardCoin : LuckyProcedure
{
    protected override void Prepare(LandscapeSkillTrainView window)
    {
        var (store, sizes) = (Skills.GetCoinSkill(), PlaceWindows.TakePrizes() ?? randomSize);
        var count = store.Count > 0 ? sizes[Draw(sizes.Length)] : 0;
        window.Display([.. Enumerable.Range(0, count).Select(_ => store[Draw(store.Count)])], count, 0, store);
    }
}
