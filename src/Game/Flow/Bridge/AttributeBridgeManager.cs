namespace Vexa.Game.Flow;

/// <summary>Stands between lobby and fight: hands the battle all that it needs, and the player what he brought home.</summary>
public sealed partial class AttributeBridgeManager : VexaSingleton<AttributeBridgeManager>
{
    /// <summary>The battle chosen in the lobby. What a start does not set stays as it was for the last one.</summary>
    public WarType curType { get; set; }
    public BattleType tag { get; set; } = BattleType.Def;
    public BattleDiff diff { get; set; } = BattleDiff.Dif1;

    /// <summary>The chapter, floor or stage.</summary>
    public int curIndex { get; set; } = 1;
    public int curMapId { get; set; } = 1;
    public bool Novice { get; set; }

    /// <summary>The hero casts by himself, as long as the run lasts.</summary>
    public bool IsAuto { get; set; }

    /// <summary>The chosen battle has not been reported yet.</summary>
    public bool IsTA { get; set; }

    /// <summary>Row of the monster that the hero has turned into; 0 for none.</summary>
    public int transformId { get; set; }

    private static GameDataManager Data => GameDataManager.Instance;

    /// <summary>Whether a battle was interrupted that can go on, or was chosen and has not begun.</summary>
    public static bool TryResumeBattle() => OutSideAttributeInfo.Load() is not null;

    /// <summary>Gives up the interrupted battle.</summary>
    public static void ClearAttributeInfo() => OutSideAttributeInfo.Clear();

    public void Choose(EchoInfo battle) =>
        (curType, tag, diff, curIndex, curMapId, Novice) = (battle.Type, battle.Tag, battle.Dif, battle.Index, battle.MapID, battle.Novice);

    /// <summary>What the battle is to use: the interrupted one's record, or a new one. Asked anew while it runs, always a new one.</summary>
    public OutSideAttributeInfo GetAllOutSideAttributeInfo(bool isReCompute)
    {
        if (isReCompute || OutSideAttributeInfo.Load() is not { } stored)
            return GetNewAllOutSideAttributeInfo();
        // Whatever is asked anew during the battle is about this one, not about the one chosen last.
        Choose(stored.EchoInfo);
        // The way to this stop ended with the game, too.
        if (curType == WarType.AreaChapter)
            Data.AreaChapterModule.JoinRoute(TableManager.Instance.Config.TbAreaChapter[curIndex]);
        // So did what had changed the hero's shape.
        (stored.TransformSkinID, stored.TransformSkillIDs) = (null, []);
        if (stored.userData is not null)
        {
            // He has rested.
            stored.LastHp = 0;
            if (Data.HeroModule.GetCurrentHeroInfo().ID != stored.HeroID)
                Data.HeroModule.InviteHero(stored.HeroID);
        }
        else
        {
            // The game fills his empty places on the way there, and whoever lets a fight wait may come with another hero.
            var now = GetNewAllOutSideAttributeInfo();
            (stored.HeroID, stored.SkinID, stored.WeaponsID, stored.WingID, stored.ModuleAttr) = (now.HeroID, now.SkinID, now.WeaponsID, now.WingID, now.ModuleAttr);
        }
        return stored;
    }

    public OutSideAttributeInfo GetNewAllOutSideAttributeInfo()
    {
        var hero = Data.HeroModule.GetCurrentHeroInfo();
        var info = new OutSideAttributeInfo
        {
            EchoInfo = new EchoInfo { Type = curType, Tag = tag, Dif = diff, Index = curIndex, MapID = curMapId, Novice = Novice },
            ModuleAttr = GetAttributeInfo(),
            WeaponsID = Data.EquipmentAndBagModule.GetInSideWeaponsID(),
            HeroID = hero.ID,
            SkinID = hero.CurrentSkinId,
            WingID = Data.WingModule.Current is > 0 and var wing ? wing : -1,
            FightId = ServerTimeMgr.Instance.GetNowTimeStamp(),
        };
        TakeCards(info);
        if (curType == WarType.Level)
        {
            // Chapters that were passed keep no record.
            info.MaxTime = curIndex < Data.PlayerModule.GetRealUnLockChapter() ? -1 : Data.PlayerModule.GetSurvivalTime();
            if (tag.HasFlag(BattleType.Task))
                info.ExtraEntryArr = PlayerModule.GetChapterTaskEntry(curIndex);
        }
        if (ChallengeModule.IsForRank(info.EchoInfo))
            info.ExtraEntryArr = ChallengeModule.GetChpaterEntry(curIndex, diff - BattleDiff.Dif1);
        if (curType == WarType.PVP && Data.RankModule.GetTargetPvpPlayerDescData() is { } rival)
        {
            (info.pvpSideBHeroID, info.pvpSideBSkinID) = (rival.Hero.ID, rival.Hero.CurrentSkinId);
            info.pvpSideBModuleAttr = new OtherPlayerCompute(rival).GetAttributeInfo();
        }
        if (transformId != 0)
        {
            var monster = TableManager.Instance.Config.InMonster[transformId];
            info.TransformSkinID = monster.Res.ID;
            info.TransformSkillIDs = monster.Skills;
        }
        return info;
    }

    /// <summary>A run through an area goes on where its last battle ended; any other begins at the first level.</summary>
    private static void TakeCards(OutSideAttributeInfo info)
    {
        var cards = Data.MagicCardModule;
        info.activeMagicCard = cards.GetActiveCardList(out var exp, out var level, out var hp).ToDictionary(static id => id, cards.GetMagicCardStar);
        (info.activeMagicExp, info.activeMagicLevel, info.LastHp) = (exp, Math.Max(level, 1), hp);
    }
}
