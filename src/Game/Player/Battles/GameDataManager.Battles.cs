namespace Vexa.Game.Player;

public sealed partial class GameDataManager
{
    /// <summary>Starts the selected chapter of the main line.</summary>
    public void StartMainBattle() => StartMainBattle(BattleType.Def);

    /// <summary>The same with its tasks, and the handicaps that they come with.</summary>
    public void StartTaskMainBattle() => StartMainBattle(BattleType.Def | BattleType.Task);

    /// <summary>Starts a chapter of the world map, on one of its maps.</summary>
    public void StartAreaChapterBattle(int areaChapterId, BattleType type, BattleDiff dif)
    {
        AreaChapterModule.JoinRoute(TableManager.Instance.Config.TbAreaChapter[areaChapterId]);
        StartBattle(WarType.AreaChapter, areaChapterId, MapOf(areaChapterId), type, dif);
        AddDataField(DataFieldName.PartakeMainLine, 1);
    }

    /// <summary>A chapter of the run waits for whoever closes the game on the way there.</summary>
    public void KeepAreaChapterBattle(int areaChapterId)
    {
        var bridge = AttributeBridgeManager.Instance;
        bridge.TrySettle();
        var next = bridge.GetNewAllOutSideAttributeInfo();
        next.EchoInfo = next.EchoInfo with { Index = areaChapterId, MapID = MapOf(areaChapterId), Tag = BattleType.Def };
        next.FightId = 0;
        next.Save();
    }

    /// <summary>Goes into the battle that waits. One that has not begun counts from now on.</summary>
    public void ResumeBattle()
    {
        if (OutSideAttributeInfo.Load() is { FightId: 0 } next)
        {
            next.FightId = ServerTimeMgr.Instance.GetNowTimeStamp();
            next.Save();
            AddDataField(DataFieldName.PartakeMainLine, 1);
        }
        GameEventMgr.Instance.Send(GameEnterEvent.OnChangeEnter, GameEnterDefine.Battle);
    }

    public void StartEndlessBattle(EndlessChallengeCfg cfg, BattleType diff)
    {
        StartBattle(WarType.EndLess, cfg.ID, cfg.MapID, diff, BattleDiff.Dif1);
        AddDataField(DataFieldName.PartakeMainLine, 1);
    }

    /// <summary>Starts the daily challenge at a place of the table.</summary>
    public void StartDaliyChallengeBattle(int diffIndex)
    {
        var row = TableManager.Instance.Config.TbDailyChallenge.DataList[diffIndex];
        StartBattle(WarType.DayChallenge, row.ID, row.MapID);
    }

    /// <summary>Goes into battle. What the last one earned is granted first, and one that was interrupted is given up.</summary>
    public void StartBattle(WarType war, int index, int map, BattleType? type = null, BattleDiff? dif = null)
    {
        var bridge = AttributeBridgeManager.Instance;
        bridge.TrySettle();
        AttributeBridgeManager.ClearAttributeInfo();
        // Only a run through an area goes on where its last battle ended.
        if (war != WarType.AreaChapter)
            ForgetRun();
        (bridge.curType, bridge.curIndex, bridge.curMapId) = (war, index, map);
        bridge.tag = type ?? bridge.tag;
        bridge.diff = dif ?? bridge.diff;
        bridge.IsTA = true;
        GameEventMgr.Instance.Send(GameEnterEvent.OnChangeEnter, GameEnterDefine.Battle);
        // He has paid for it, so it waits for him should the game end on the way there.
        bridge.GetNewAllOutSideAttributeInfo().Save();
    }

    /// <summary>Neither the cards that woke up in a run nor its battle coins come along into the next, and the hero waits for orders again.</summary>
    public void ForgetRun()
    {
        AttributeBridgeManager.Instance.IsAuto = false;
        MagicCardModule.ClearActiveCardList();
        if (GetPropCount((int)PropDefine.BattleCoin) is > 0 and var coins)
            CostProp((int)PropDefine.BattleCoin, coins);
    }

    private static int MapOf(int areaChapterId)
    {
        var maps = TableManager.Instance.Config.TbAreaChapter[areaChapterId].MapIDs;
        return maps[Chance.Shared.Below(maps.Length)];
    }

    private void StartMainBattle(BattleType type)
    {
        var chapter = PlayerModule.GetChapter();
        StartBattle(WarType.Level, chapter, TableManager.Instance.Config.TbChapterMain[chapter].MapID, type);
        AddDataField(DataFieldName.PartakeMainLine, 1);
    }
}
