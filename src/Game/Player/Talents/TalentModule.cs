using GameConfig.Player;

namespace Vexa.Game.Player;

/// <summary>The two lines of the old talents.</summary>
public enum TalentType { Normal = 0, Vital = 1 }

/// <summary>How far the player had come in the old talents.</summary>
public sealed class TalentData : IModuleData
{
    public Dictionary<TalentType, int> UnLockIndexDic { get; set; } = new() { [TalentType.Normal] = 0, [TalentType.Vital] = 0 };

    /// <summary>They were paid back.</summary>
    public bool IsObsolete { get; set; }
}

/// <summary>Pays back, once, what the player had spent on the talents of earlier versions.</summary>
[Module(9)]
public sealed class TalentModule : ModuleBase<TalentData>
{
    private static GameDataManager Player => GameDataManager.Instance;

    public override void StartLogic()
    {
        if (data.IsObsolete)
            return;
        RevertOldTalent();
        data.IsObsolete = true;
        SetDirty();
    }

    /// <summary>Two of the three chests of each rank challenge had held a talent point.</summary>
    private void RevertOldTalent()
    {
        var gold = Bought(TalentType.Normal).Sum(static step => step.GoldCoin);
        var points = Bought(TalentType.Vital).Sum(static step => step.TalentPoint)
            + Player.ChallengeModule.GetChapterInfoList().Sum(static chapter => (chapter.CollectTag[0] ? 1 : 0) + (chapter.CollectTag[2] ? 1 : 0));
        if (gold > 0)
            Player.AddProp(PropDefine.GoldCoin, gold);
        if (points > 0)
            Player.AddProp(PropDefine.TalentPoint, points);
    }

    private IEnumerable<TalentEntry> Bought(TalentType line) =>
        TableManager.Instance.Config.TbTalentEntry.DataList.Take(data.UnLockIndexDic.GetValueOrDefault(line));
}
