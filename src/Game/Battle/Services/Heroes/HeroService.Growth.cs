using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle.Services;

public sealed partial class HeroService
{
    private const int LevelUpDisplay = 2;

    /// <summary>The bar need not be full to the last drop.</summary>
    private const float Nearly = 0.5f;

    /// <summary>What the bar shows: it follows the true value.</summary>
    private float expTemp;
    private bool hasChangeExp;
    private int expCatchTime;
    private ExpCatch? expCatchCfg;
    private float hpNotCostKeepTime;
    private float notMoveKeepTime;

    /// <summary>Experience as the bar shows it.</summary>
    public float exp => expTemp;

    /// <summary>How often the player has chosen in this fight: skills, and cards to wake. What he begins with tells nothing about how he learns.</summary>
    public static int Choices => Math.Max(0, Services.SkillGroupService.LearnTimes - Services.SkillGroupService.FirstPicks)
        + Services.MagicCardService.Woken.Count - Services.OutSideAttributeInfo.activeMagicCard.Count;

    /// <summary>Nobody sees him: he has not landed on the field yet, or hides.</summary>
    public bool IsInvisible => Battle.EcsCache.InvisibleCompoentCache.Has(heroEntity);

    /// <summary>Skill picks that he is still owed.</summary>
    public int PicksDue => userData.extraSkillStart;

    /// <summary>Experience that the next level takes.</summary>
    private float Need => GameBattleSetting.Instance.IsDefenceMode ? Rows.InHeroUpgrade[Level].ExpDefence : Rows.InHeroUpgrade[Level].Exp;

    public float ExpPorgress => Math.Clamp(expTemp / Rows.InHeroUpgrade[Level].Exp, 0, 1);

    /// <summary>Once a frame, while the battle runs. The dead neither choose nor learn: what is due waits for them.</summary>
    public void Update()
    {
        if (!GameState.IsRunning || GameState.IsOver || Victory.IsNear || !IsLive)
            return;
        HeedMostHealth();
        if (!IsInvisible && TakePick())
            GameEventMgr.Instance.Send(BattleEvent.PushProcedure, GameProcedureDefine.LevelUp);
        if (GameState.IsStart && hasChangeExp && Grow())
            return;
        CountQuietSeconds();
    }

    /// <summary>Begins one of the picks that he is owed; false when there is none.</summary>
    public bool TakePick()
    {
        if (userData.extraSkillStart < 1)
            return false;
        userData.extraSkillStart--;
        return true;
    }

    public void IncreaseExp(float amount)
    {
        userData.exp += (userData.expMultiple > 0 ? userData.expMultiple : 1) * amount * (1 + HeroAttributes.GetValue(AttrType.EXT_PRE_EXP));
        hasChangeExp = true;
    }

    /// <summary>Each level brings one choice: a card to wake while one sleeps for it, otherwise a skill.</summary>
    public void LevelUp()
    {
        if (Rows.InHeroUpgrade[Level].IsMax)
            return;
        var cards = Services.MagicCardService.PointsLeft;
        userData.level++;
        if (Services.MagicCardService.PointsLeft == cards)
            userData.extraSkillStart++;
        if (HeroAttributes.GetValue(AttrType.PRE_LEVEL_UP_HP_RESUME) is > 0 and var share)
            CurePercent(share);
        TellCards(isOnlyExpOrLvChange: true);
        GameEventMgr.Instance.Send(BattleEvent.OnHeroLevelUp, Level);
        var display = Battle.CreateDisplay(LevelUpDisplay, HeroPosition);
        Battle.Attach(display, heroEntity, System.Numerics.Vector2.Zero);
    }

    /// <summary>One level more, out of his bag.</summary>
    public void GainLevel()
    {
        var worth = Need;
        LevelUp();
        Services.SaveBelongings(worth);
    }

    /// <summary>Tells screens and cards where the hero stands.</summary>
    internal void TellCards(bool isOnlyExpOrLvChange) => TellCards(Level, (int)expTemp, isOnlyExpOrLvChange);

    /// <summary>Tells what the next stop of a run begins with: the health that is left, and the levels that have woken cards. Skills start afresh there, so theirs do too.</summary>
    internal void HandOn()
    {
        var level = 1 + Services.MagicCardService.Woken.Count + Services.MagicCardService.PointsLeft;
        TellCards(level, Level > level ? 0 : (int)expTemp, isOnlyExpOrLvChange: true);
    }

    private void TellCards(int level, int exp, bool isOnlyExpOrLvChange) => GameEventMgr.Instance.Send(BattleEvent.OnBattleMagicCardChange,
        Services.MagicCardService.Woken, level, exp, (int)MathF.Round(HeroAttributes.GetValue(AttrType.HP)), isOnlyExpOrLvChange);

    /// <summary>Lets the bar follow; true when he has reached a level.</summary>
    private bool Grow()
    {
        var gap = userData.exp - expTemp;
        var step = GameState.DeltaTime * MathF.Abs(gap) * 5;
        expTemp = MathF.Abs(gap) <= MathF.Max(step, 0.01f) ? userData.exp : expTemp + MathF.Sign(gap) * step;
        hasChangeExp = expTemp != userData.exp;
        if (!Rows.InHeroUpgrade[Level].IsMax)
        {
            var need = Need;
            if (expTemp + Nearly >= need)
            {
                ReachLevel(need);
                return true;
            }
            TellCards(isOnlyExpOrLvChange: true);
            GameEventMgr.Instance.Send(BattleEvent.OnHeroEXPChange, Math.Clamp(expTemp / need, 0, 1));
        }
        CatchUp();
        return false;
    }

    private void ReachLevel(float need)
    {
        userData.exp = MathF.Max(0, userData.exp - need);
        if (expCatchCfg is { MinMul: < 1 } help && Level >= help.MaxLevel)
            userData.exp *= help.MinMul;
        expTemp = 0;
        GameEventMgr.Instance.Send(BattleEvent.OnHeroEXPChange, 1f);
        LevelUp();
        hasChangeExp = true;
    }

    /// <summary>Once a second: who has chosen little for the time learns faster.</summary>
    private void CatchUp()
    {
        var time = (int)Services.MapService.RealTime + 1;
        if (time == expCatchTime)
            return;
        expCatchTime = time;
        foreach (var help in Rows.InEXPCatchingUp.GetOrDefault(Services.MapService.Config.EXPCatchingUp)?.Data ?? [])
        {
            if (help.Time > time)
                continue;
            userData.expMultiple = Help(help, Choices);
            expCatchCfg = help;
        }
    }

    /// <summary>The factor on experience for so many choices; where both bounds are one, it falls at once.</summary>
    public static float Help(ExpCatch help, int choices) => float.Lerp(
        help.MaxMul, help.MinMul, Math.Clamp((choices - help.MinLevel) / (float)Math.Max(1, help.MaxLevel - help.MinLevel), 0, 1));

    private void CountQuietSeconds()
    {
        hpNotCostKeepTime = Count(hpNotCostKeepTime, hasHpCost, BattleEvent.OnHeroNotHurt);
        hasHpCost = false;
        notMoveKeepTime = Count(notMoveKeepTime, IsMoving, BattleEvent.OnHeroStand);
    }

    private static float Count(float seconds, bool isOver, EventId<int> news)
    {
        if (isOver)
            return 0;
        var now = seconds + GameState.DeltaTime;
        if ((int)now != (int)seconds)
            GameEventMgr.Instance.Send(news, (int)now);
        return now;
    }
}
