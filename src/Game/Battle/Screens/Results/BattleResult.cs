using Vexa.Engine.UI;

namespace Vexa.Game.Battle.Screens;

/// <summary>What all ends of a battle share.</summary>
internal static class BattleResult
{
    /// <summary>More gains are smaller, but never too small to read; they take a second row.</summary>
    private const float LargeGains = 6, SmallestGain = 0.72f;
    private const int Swordsman = 1001;
    private const int Innkeeper = 1004;
    private const int MostCards = 6;
    private const double SecondsToMove = 0.5;

    /// <summary>How far an area's road has been walked after each of its stages.</summary>
    private static readonly float[] RoadByStage = [0, 0.15f, 0.5f, 0.85f, 1];

    /// <summary>The tower that is climbed.</summary>
    public static int TowerType =>
        TableManager.Instance.Config.TbEndlessChallenge[GameBattleManager.Instance.SceService.OutSideAttributeInfo.EchoInfo.Index].EndlessType;

    /// <summary>Ends the battle: it cannot be resumed, and its rewards wait for the lobby.</summary>
    public static SettleInfo Settle(bool isPass, bool isQuit)
    {
        // Whoever doesn't wait for the victory has earned its stars all the same, and what the boss has lost.
        if (isPass && !GameState.IsWon)
        {
            GameEventMgr.Instance.Send(BattleEvent.OnPassLevel);
            GameBattleManager.Instance.TakeTreasure();
        }
        var services = GameBattleManager.Instance.SceService;
        services.HeroService.HandOn();
        var result = services.Settle(isPass, isQuit);
        AttributeBridgeManager.Instance.OnSettleEcho(result);
        return result;
    }

    public static void GoHome() => GameEventMgr.Instance.Send(GameEnterEvent.OnChangeEnter, GameEnterDefine.Lobby);

    /// <summary>Goes on from a won chapter without a way home.</summary>
    public static void BeginNextChapter(UIWindow result)
    {
        var run = GameBattleManager.Instance.SceService.OutSideAttributeInfo.EchoInfo;
        if (TableManager.Instance.Config.TbAreaChapter.DataList.SkipWhile(row => row.ID != run.Index).ElementAtOrDefault(1) is not { } next)
        {
            GameDataManager.ShowMessageTip("没有更多的关卡了");
            return;
        }
        if (!ChapterStart.Pay(next))
            return;
        GameEventMgr.Instance.Send(BattleEvent.PopProcedure);
        result.Show(false);
        OutSideAttributeInfo.Clear();
        GameDataManager.Instance.StartAreaChapterBattle(next.ID, BattleType.Task, run.Dif);
    }

    /// <summary>Shows the rewards of the end itself, then what was picked up.</summary>
    /// <returns>How many kinds there are.</returns>
    public static int ShowGains(UIWindow window, Node row, SettleInfo result)
    {
        var loot = GameBattleManager.Instance.SceService.StatisticsService.RewardItems.Values
            .Where(static item => item.PropID != (int)PropDefine.BattleCoin).ToList();
        foreach (var gain in result.PassList)
        {
            // Gold for the victory and gold from the field are one heap, whatever they lay in.
            var same = loot.FindAll(item => item.PropID == gain.PropID && (item.Quality == gain.Quality || !ItemMarks.IsEquipment(gain.PropID)));
            loot.RemoveAll(same.Contains);
            Add(gain with { PropCount = gain.PropCount + same.Sum(static item => item.PropCount) }, isPass: true);
        }
        foreach (var gain in loot)
            Add(gain, isPass: false);
        return result.PassList.Count + loot.Count;

        void Add(SettlePropInfo gain, bool isPass)
        {
            var cell = window.CreateWidgetByResPath<ItemWidget>($"Prefab/UI/Battle/Widget/{nameof(ItemWidget)}{AssetEndings.Template}", row)!;
            cell.Display(gain);
            cell.Pass = isPass;
        }
    }

    /// <summary>Shows the gains of a victory as large as their number allows.</summary>
    public static void ShowLargeGains(UIWindow window, Node grid, SettleInfo result) =>
        grid.Scale = new Vector2(Math.Clamp(LargeGains / ShowGains(window, grid, result), SmallestGain, 1));

    /// <summary>Shows who has fought. The swordsman has pictures of his own for good and bad days; the others stand for themselves.</summary>
    public static void ShowFighter(Node finn, Node other, string animation)
    {
        var record = GameBattleManager.Instance.SceService.OutSideAttributeInfo;
        finn.Active = TableManager.Instance.Config.TbHeroInfo[Swordsman].SkinGroup[0] == record.SkinID;
        if (finn.Active)
            return;
        other.Get<HeroStand>()!.ShowSkin(record.SkinID, record.WeaponsID);
        other.GetBelow<Animator>()?.Play(animation, 0, 0);
    }

    /// <summary>Shows who has lost. The innkeeper sits down where the others fall on their backs, so he has a place of his own.</summary>
    public static void ShowFallen(Node finn, Node lying, Node sitting) =>
        ShowFighter(finn, GameBattleManager.Instance.SceService.OutSideAttributeInfo.HeroID == Innkeeper ? sitting : lying, "die");

    /// <summary>Shows the weapon and the magic cards that he has fought with.</summary>
    public static void ShowKit(UIWindow window, Image weapon, Node cards)
    {
        weapon.Sprite = LandscapeMainBattleView.WeaponInHand;
        window.ShowRow<MagicCardSmall3Widget, int>(cards, GameBattleManager.Instance.SceService.MagicCardService.ActiveCardList.Keys.Take(MostCards),
            static (cell, card) => cell.OnEnter(card, "", isAsleep: false, isChosen: false, static () => { }));
    }

    /// <summary>Walks the way through the area that chapters have; the other battles have none.</summary>
    public static void ShowRoad(Slider road, SettleInfo result)
    {
        road.Node.Active = GameBattleSetting.Instance.SceneCfg.MapFlag == ChapterFlag.AREA_CHAPTER;
        road.Value = 0;
        if (road.Node.Active && TableManager.Instance.Config.TbAreaChapter.GetOrDefault(result.EchoInfo.Index) is { } chapter)
            Tween.Of(road).Value(0, RoadByStage.ElementAtOrDefault(chapter.SubArea), SecondsToMove, share => road.Value = share);
    }

    /// <summary>Which battle it was, in the words of its kind.</summary>
    public static string TitleOf(SettleInfo result) => GameBattleSetting.Instance.SceneCfg.MapFlag switch
    {
        _ when result.EchoInfo is { Type: WarType.CoinChallenge, MapID: var map } => LocalizationMgr.Instance.GetText(
            TableManager.Instance.Config.TbActivityChallenge.DataList.FirstOrDefault(row => row.MapID == map)?.Title, TextSheet.UI),
        // By its name, as it was announced: the lobby and the areas count chapters differently.
        ChapterFlag.AREA_CHAPTER => LocalizationMgr.Instance.GetText(TableManager.Instance.Config.TbAreaChapter.Get(result.EchoInfo.Index).Title),
        ChapterFlag.MAIN => Format("关卡 {0}", result.EchoInfo.Index),
        // Who has held them all holds the last one again.
        ChapterFlag.DEFENCE_PLAY => Format("第 {0} 层", Math.Min(result.EchoInfo.Index + 1, ChallengeModule.DefenceRow.MaxFloor)),
        // A victory has already led to the next layer.
        ChapterFlag.ENDLESS => Format("第 {0} 层", GameDataManager.Instance.EndlessChallengeModule.EndlessPassLayer(TowerType) - (result.Pass ? 1 : 0)),
        _ => "",
    };

    public static string ChallengeTitleOf(SettleInfo result) => Format("章节 {0}", result.EchoInfo.Index);

    private static string Format(string text, int number) => LocalizationMgr.Instance.GetTextFormat(text, TextSheet.UI, number);
}
