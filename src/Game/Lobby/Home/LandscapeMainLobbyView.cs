using System.Collections;
using Vexa.Engine.Drawing;
using Vexa.Engine.UI;
using Vexa.Game.Battle.Screens;

namespace Vexa.Game.Lobby;

/// <summary>Home between the battles: who the player is, what he has, and every way that leads on.</summary>
public partial class LandscapeMainLobbyView : UIWindow
{
    private const string Music = "Sound/Lobby/bgm_lobby" + AssetEndings.Sound;
    private const float MusicVolume = 0.3f;
    private const float SecondsToLook = 60;

    private Routine? playCor;

    public override string UIPath => "Lobby/View/";

    /// <summary>Windows that belong into the lobby's frame stand below it.</summary>
    public Panel MainRoot => m_rect_main;

    private static GameDataManager Player => GameDataManager.Instance;

    private static FunctionUnlockMgr Unlocks => FunctionUnlockMgr.Instance;

    private static Tables Rows => TableManager.Instance.Config;

    /// <summary>Their page opens by itself after one of them.</summary>
    private static bool ReturnsToChallenges => AttributeBridgeManager.Instance.curType == WarType.Challenge;

    public override MaskType GetModalType() => MaskType.NoneType;

    public override void Close()
    {
        curWeight?.OnLeave();
        base.Close();
    }

    protected override void OnRegisterEvent()
    {
        base.OnRegisterEvent();
        RegisterTabs();
        RegisterValues();
        AddUIEvent(GuideModule.NavigateEvent, NavigateTo);
        AddUIEvent(LobbyEventDefine.ChangeLobyWidget, OnChangeWeight);
        AddUIEvent(LobbyEventDefine.PlayLvUpFunUnlockEvent, UpdateBtnState);
        AddUIEvent(LobbyEventDefine.UpdateRedStateEvent, UpdateBtnState);
        AddUIEvent(LobbyEventDefine.MonthlyCardStateChangeEvent, RefreshUI);
        AddUIEvent(LobbyEventDefine.OnWorldMapViewClose, RefreshUI);
        AddUIEvent(ModuleEvent.TaskGroupStateChange, _ => RefreshTaskUIInfo());
        AddUIEvent(LobbyEventDefine.ShowTopPanelEvent, ShowTopPanel);
        m_btn_TaskBtn.Clicked.Add(OnTaskBtnClick);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        CreateRed();
        PaintWith(SetFightValue, AttributeBridgeManager.Sources);
        // The patrol's sack fills and free draws come back while the player stands here.
        AddUITimer(SecondsToLook, () => EventMgr.Send(LobbyEventDefine.UpdateRedStateEvent), isLoop: true);
        UIManager.Instance.ShowWindow<LandscapeFightValueChangeView>(m_rect_main);
        UIManager.Instance.ShowWindow<LandscapeScreenPointView>();
        Unlocks.Start();
        Player.TitleModule.RefreshAllUnlock();
        Player.RoadModule.RefreshAllUnlock();
    }

    /// <summary>What the last battle earned arrives here.</summary>
    protected override void OnVisible()
    {
        base.OnVisible();
        var had = ValuesNow();
        // Whoever goes on to another page sees no offers before he is back.
        if (AttributeBridgeManager.Instance.TrySettle() || LandscapeToStrongerView.IsLeading)
            LetGainsFly(had);
        // Whoever looked for ways to grow had his gains before he came home.
        Player.PlayerModule.TryShowLevelUpView();
        GameEventMgr.Instance.Send(ModuleEvent.BackToHomeTrigger);
        GameEventMgr.Instance.Send(GuideModule.BackToHomeEventID);
        GameEventMgr.Instance.Send(LobbyEventDefine.UpdateRedStateEvent);
        GameEventMgr.Instance.Send(LobbyEventDefine.UpdateGuideListEvent);
        GameEventMgr.Instance.Send(LobbyEventDefine.EquipmentCountAddEvnet);
        OnChangeWeight(CenterWeigetType.Combat, default);
        if (ReturnsToChallenges)
            OnChangeWeight(CenterWeigetType.ActivityChallenge, default);
        PlayMusic();
        RefreshUI();
    }

    /// <summary>Begins the lobby's music, unless that was asked for a moment ago.</summary>
    public void StartPlayBGMCor() => playCor ??= StartStepRoutine(PalyLobbyBGM());

    public void StopPlayBGMCor()
    {
        playCor?.Stop();
        playCor = null;
    }

    private static void PlayMusic() => AudioMgr.Instance.Play(AudioType.Music, Music, true, MusicVolume, bInPool: true);

    private IEnumerator PalyLobbyBGM()
    {
        PlayMusic();
        yield return Wait.Seconds(0.01);
        playCor = null;
    }

    private void ShowTopPanel(bool isAbove) => m_tf_topPanel.GetOrAdd<Canvas>().SortingLayer = isAbove ? SortingLayer.UITop : SortingLayer.Default;
}
