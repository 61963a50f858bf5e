using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle.Services;

public sealed partial class HeroService
{
    private UserData userData = new();

    /// <summary>The battle has announced the hero's health: from now on its changes are kept.</summary>
    private bool isHpChange;
    private bool isNew;

    public int Level => userData.level;

    /// <summary>Revives that the player is asked about.</summary>
    public int ReviveTimes
    {
        get => userData.reviveTimes;
        set => userData.reviveTimes = value;
    }

    /// <summary>Revives that come by themselves.</summary>
    public int AutoReviveTimes
    {
        get => userData.autoReviveTimes;
        set => userData.autoReviveTimes = value;
    }

    public float HeroHpPorgress => userData.hpPorgress;

    /// <summary>Times that he can ask for other offers.</summary>
    public int ReselectCount
    {
        get => userData.reselectCount;
        set => userData.reselectCount = value;
    }

    /// <summary>Times that he can take all offers.</summary>
    public int LearnAllCount
    {
        get => userData.learnAllCount;
        set => userData.learnAllCount = value;
    }

    public List<int> ReviveTime => userData.reviveTime;

    /// <summary>What he bought in this battle, rows of InSkillBuff.</summary>
    public List<int> SkillBuffs => userData.skillBuffs;

    public override void OnInit()
    {
        var record = Services.OutSideAttributeInfo;
        (userData.level, userData.exp) = (record.activeMagicLevel, record.activeMagicExp);
        expTemp = userData.exp;
    }

    public override void OnNew()
    {
        isNew = true;
        userData.extraSkillStart = (int)HeroAttributes.GetValue(AttrType.EXT_SKILL_START);
        userData.reviveTimes = (int)HeroAttributes.GetValue(AttrType.REVIVE_TIMES);
        userData.reselectCount = (int)HeroAttributes.GetValue(AttrType.EXT_RESELECT_SKILL);
        userData.autoReviveTimes = (int)HeroAttributes.GetValue(AttrType.EXT_REVIVE_TIMES);
    }

    public override void OnLoad(string text)
    {
        userData = Utility.Json.ToObject<UserData>(text) ?? new UserData();
        // A level that this reaches comes with the next crystal, not before he has looked about.
        expTemp = userData.exp += userData.expAround;
    }

    public override string OnSave()
    {
        userData.expAround = CountExpAround();
        return Utility.Json.ToJson(userData);
    }

    /// <summary>An earlier state of him, with all that he has got for good since.</summary>
    public string AddBelongings(string earlier, float exp)
    {
        var state = Utility.Json.ToObject<UserData>(earlier) ?? new UserData();
        (state.skillBuffs, state.usedItems) = (userData.skillBuffs, userData.usedItems);
        state.expAround += exp;
        return Utility.Json.ToJson(state);
    }

    public override void OnStart()
    {
        // What he brings along is granted once: a battle that goes on has it in its record.
        if (isNew)
        {
            TakeGains();
            InitOutsideEffect();
        }
        else
        {
            InitOutsideEffect();
            RestoreUsed();
            TakeGains();
            // What he has put on or raised while the fight waited counts as if he did it now.
            Services.RefreshAllOutSideAttributeInfo();
            RefreshPlayer();
        }
        Battle.DelayExe(AnnounceHealth, 1);
    }

    /// <summary>From now on gains count. What was spent stays spent, whatever else changes the attribute.</summary>
    private void TakeGains()
    {
        AddGains(AttrType.EXT_SKILL_START, gain => userData.extraSkillStart += gain);
        AddGains(AttrType.REVIVE_TIMES, gain => userData.reviveTimes += gain);
        AddGains(AttrType.EXT_RESELECT_SKILL, gain => userData.reselectCount += gain);
        AddGains(AttrType.EXT_REVIVE_TIMES, gain => userData.autoReviveTimes += gain);
    }

    private void AddGains(int slot, Action<int> take)
    {
        var known = (int)HeroAttributes.GetValue(slot);
        HeroAttributes.GetAttribute(slot)!.AddChangeListener((_, _, _) =>
        {
            var (now, before) = ((int)HeroAttributes.GetValue(slot), known);
            known = now;
            if (now != before)
                take(now - before);
        });
    }

    /// <summary>What lies there, and a little for each enemy who still runs about: none of it comes back after an interruption.</summary>
    private static float CountExpAround()
    {
        var (items, sum) = (Battle.EcsCache.ItemCache, (float)Services.MonsterService.MonsterAmount);
        foreach (var item in items.All)
        {
            if (Rows.InItem[items.Get(item).id].Effect is { Type: EffectType.INCREASEEXP, Params: [var worth, ..] })
                sum += worth.Value;
        }
        return sum;
    }

    private void AnnounceHealth()
    {
        // What he wears and has learned has raised his health only now; what he brings from the last chapter has its limit there.
        var most = HeroAttributes.GetValue(AttrType.MAX_HP);
        if (Services.OutSideAttributeInfo.LastHp < 1 || HeroAttributes.GetValue(AttrType.HP) > most)
            HeroAttributes.SetValue(AttrType.HP, most);
        TellMostHealth(HeroAttributes.GetValue(AttrType.MAX_HP));
        isHpChange = true;
        if (Services.OutSideAttributeInfo.Defeat is not null)
            HeroAttributes.SetValue(AttrType.HP, 0f);
    }

    /// <summary>A thing that he has used, and how many waves had come by then.</summary>
    private readonly record struct UsedItem(int Item, int Waves);

    /// <summary>What is saved of the hero.</summary>
    private sealed class UserData
    {
        /// <summary>Experience towards the next level.</summary>
        public float exp { get; set; }

        /// <summary>Experience that he would have gathered next.</summary>
        public float expAround { get; set; }
        public int level { get; set; }
        public int reviveTimes { get; set; }
        public int autoReviveTimes { get; set; }

        /// <summary>The health of what he defends, otherwise his own, as a share.</summary>
        public float hpPorgress { get; set; } = 1;

        /// <summary>Skill picks that he is still owed.</summary>
        public int extraSkillStart { get; set; }
        public int reselectCount { get; set; }
        public int learnAllCount { get; set; } = 1;

        /// <summary>Factor on experience for those who fall behind; 0 for none.</summary>
        public float expMultiple { get; set; }
        public List<int> reviveTime { get; set; } = [];
        public List<int> skillBuffs { get; set; } = [];
        public List<UsedItem> usedItems { get; set; } = [];
    }
}
