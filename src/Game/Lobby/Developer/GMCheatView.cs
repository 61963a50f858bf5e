/*
 * Wires a panel of developer buttons straight to the game's modules: grants, resets, passed
 * chapters, test fights and work on the archive. Typed numbers are read by NumberIn inside Try,
 * which logs bad input instead of letting it throw. Loading and uploading an archive go through
 * WithUid, and uploading asks for the password before that. The close button runs CloseWithGains,
 * so that gains still in the bag's cache get shown.
 */
using System.Globalization;
using Common;
using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>Grants, takes back and skips whatever a developer doesn't want to play for.</summary>
public sealed partial class GMCheatView : DialogView
{
    /// <summary>
    /// Both numbers go to StartBattle as its map argument, through Fight.
    /// </summary>
    private const int EmptyField = 8888888;
    private const int BossField = 9999999;

    private static GameDataManager Player => GameDataManager.Instance;

    private static PlayerModule Me => Player.PlayerModule;

    protected override void OnRegisterEvent()
    {
        m_btn_Close.Clicked.Add(CloseWithGains);
        m_btn_AddDiamonds.Clicked.Add(static () => Player.AddProp(PropDefine.Diamonds, 10_000));
        m_btn_AddGoldCoin.Clicked.Add(static () => Player.AddProp(PropDefine.GoldCoin, 10_000));
        m_btn_AddEnegry.Clicked.Add(static () => Player.AddProp(PropDefine.Enegry, 50));
        m_btn_AddLevel.Clicked.Add(static () => Me.AddLevel(1));
        m_btn_GetProp.Clicked.Add(GetProp);
        m_btn_MonsterKill.Clicked.Add(static () => Player.AddDataField(DataFieldName.MonsterKill, 10_000));
        m_btn_SevenPrg.Clicked.Add(static () => Player.AddDataField(DataFieldName.SevenDayPointCollect, 100));
        m_btn_ClearShop.Clicked.Add(static () => Player.ShopModule.BeginAnew());
        m_btn_ClearEquipment.Clicked.Add(static () =>
        {
            Player.EquipmentGemModule.BeginAnew();
            Player.EquipmentAndBagModule.BeginAnew();
        });
        m_btn_ClearChallenge.Clicked.Add(static () => Player.ChallengeModule.BeginAnew());
        m_btn_ClearHero.Clicked.Add(static () => Player.HeroModule.BeginAnew());
        m_btn_ClearTalent.Clicked.Add(static () => Player.TalentNewModule.BeginAnew());
        m_btn_ClearPlayer.Clicked.Add(static () =>
        {
            // The stored value is made from the current time, and the game quits right after
            // storing it.
            GameRun.Host.Preferences.Set("test_player", $"{CommonFun.ConvertDateTimeToLongS(DateTime.Now)}");
            GameRun.Host.Quit();
        });
        m_btn_ClearChapter.Clicked.Add(static () =>
        {
            // Both modules are reset together, since the player module answers for the unlocked
            // chapter too, through GetUnLockChapter.
            Player.AreaChapterModule.BeginAnew();
            Me.GM_ClearChapter();
        });
        // Passes just the chapter that is unlocked now and, unlike PassMainLine, leaves the road's
        // unlocks unrefreshed.
        m_btn_TestEnterGame.Clicked.Add(static () => Pass(TableManager.Instance.Config.TbAreaChapter[Player.AreaChapterModule.GetUnLockChapterId()]));
        m_btn_PassMainLine.Clicked.Add(PassMainLine);
        m_btn_SaveArchive.Clicked.Add(static () => ArchiveMgr.Instance.SaveArchive());
        m_btn_GetArchive.Clicked.Add(static () =>
        {
            if (ArchiveMgr.Instance.IsWorking())
                ArchiveMgr.Instance.GetArchive();
        });
        m_btn_ClearArchive.Clicked.Add(static () => ArchiveMgr.Instance.TestClearArchive());
        m_btn_LoadArchive.Clicked.Add(() => WithUid(ArchiveMgr.Instance.TestLoadArchive));
        m_btn_UploadArchive.Clicked.Add(UploadArchive);
        m_btn_BottomTest.Clicked.Add(static () => Fight(EmptyField));
        m_btn_BottomTest1.Clicked.Add(static () => Fight(BossField));
    }

    /// <summary>
    /// Builds a settlement that counts as won with all three tasks done, and hands it to the
    /// chapter module without a fight.
    /// </summary>
    private static void Pass(AreaChapterCfg chapter) => Player.AreaChapterModule.AddAreaChapterChallengeData(new SettleInfo
    {
        EchoInfo = new EchoInfo { Type = WarType.AreaChapter, Index = chapter.ID }, Pass = true, TaskInfo = [true, true, true],
    });

    private static void PassMainLine()
    {
        foreach (var chapter in TableManager.Instance.Config.TbAreaChapter.DataList)
            Pass(chapter);
        // Comes once after the loop, so that the unlocks are worked out with all chapters passed.
        Player.RoadModule.RefreshAllUnlock();
    }

    private static void Fight(int map) => Player.StartBattle(WarType.Level, AttributeBridgeManager.Instance.curIndex, map);

    /// <summary>
    /// An empty field gives the fallback, "12" gives 12, and "abc" throws, so callers have to run
    /// this inside Try.
    /// </summary>
    private static int NumberIn(InputField field, int otherwise) =>
        field.Value.Length == 0 ? otherwise : int.Parse(field.Value, CultureInfo.InvariantCulture);

    private void GetProp()
    {
        // Without this check NumberIn would turn the empty field into item 0.
        if (m_input_PropId.Value.Length == 0)
            return;
        Try(() =>
        {
            // Only the id is required: with 5 typed and the rest left empty, one piece of item 5
            // in quality 0 is added. All three are parsed before anything is granted, so a bad
            // field grants nothing.
            var (item, count, quality) = (NumberIn(m_input_PropId, 0), NumberIn(m_input_PropCount, 1), (PropQuality)NumberIn(m_input_PropQuality, 0));
            Player.AddProp(item, count, quality);
            UIManager.Instance.ShowWindow<LandscapePropRewardView>();
        });
    }

    /// <summary>
    /// Covers text that is no number, numbers too large for an int, and keys that are not found;
    /// other exceptions still get through.
    /// </summary>
    private static void Try(Action act)
    {
        try
        {
            act();
        }
        catch (Exception error) when (error is FormatException or OverflowException or KeyNotFoundException)
        {
            Log.Error("输入数据不合法 Exception : {0}", error.Message);
        }
    }

    /// <summary>The archive is always one's own, so the field just has to hold a number.</summary>
    private void WithUid(Action act) => Try(() =>
    {
        // The result is dropped, as parsing is only the check: a bad number throws and act never
        // runs. An empty field passes as 0.
        NumberIn(m_input_UID, 0);
        act();
    });

    private void UploadArchive()
    {
        // A match goes on to the number check, and a wrong entry is logged; an empty field that
        // does not match does nothing.
        if (m_input_Password.Value == DeveloperTools.Password)
            WithUid(ArchiveMgr.Instance.TestUploadArchive);
        else if (m_input_Password.Value.Length > 0)
            Log.Error("密码错误,无法操作!");
    }

    private void CloseWithGains()
    {
        Close();
        var bag = Player.EquipmentAndBagModule;
        // Equipment and other items are counted together, so one cached gain of either kind is
        // enough.
        LandscapePropRewardView.ShowIf(bag.GetCacheEquipmentArr().Count + bag.GetCachePropInfoDic().Count > 0);
    }
}
