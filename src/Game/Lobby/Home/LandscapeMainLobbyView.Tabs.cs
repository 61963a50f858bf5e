/*
 * Routes every way out of the lobby through OnChangeWeight, which checks the lock first and then
 * opens a window, or enters the combat page in the middle. RegisterTabs fills the tabs array that
 * lock checks, button states, red points and hints read, so it has to run before CreateRed and
 * UpdateBtnState. Tab windows are shown by name, while the combat page is loaded once, kept in
 * widgetDic and entered again from there. A repeating timer lets MarkNextStep move one hint along
 * the tabs as the player opens them.
 */
using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>The tabs: each opens a window of its own, and the way into battle fills the middle beneath them.</summary>
public partial class LandscapeMainLobbyView
{
    /// <summary>
    /// The placeholder takes the enum name of the page: Combat gives LandscapeCombatWidget. A
    /// further page needs a prefab named after its enum member, and a registration in
    /// weightFactory.
    /// </summary>
    private static readonly string centerWidgetPath = "Prefab/UI/Lobby/Widget/LobbyCenterWidget/Landscape{0}Widget" + AssetEndings.Template;

    /// <summary>
    /// Alpha of a tab whose function is still locked; an open one has 1.
    /// </summary>
    private const float Closed = 0.6f;
    /// <summary>
    /// Seconds between two looks for the next step, so a hint moves on soon after a tab was opened.
    /// </summary>
    private const float MarkPause = 0.25f;

    private readonly ClassFactory<CenterWeigetType, ILobbyCenterWeightBase> weightFactory =
        new ClassFactory<CenterWeigetType, ILobbyCenterWeightBase>().Register<LandscapeCombatWidget>(CenterWeigetType.Combat);

    /// <summary>
    /// Holds a page only after its prefab has loaded and been bound, so a hit here means it can be
    /// entered at once.
    /// </summary>
    private readonly Dictionary<CenterWeigetType, ILobbyCenterWeightBase> widgetDic = [];
    /// <summary>
    /// Set as soon as a page is asked for, before its prefab arrives; Close tells it that the
    /// player leaves.
    /// </summary>
    private ILobbyCenterWeightBase? curWeight;
    private Tab[] tabs = [];

    /// <summary>The places where the player has looked since he came home.</summary>
    private readonly HashSet<Tab> visited = [];

    /// <summary>The page made for a place; none for those that are windows.</summary>
    public ILobbyCenterWeightBase? GetWeightDic(CenterWeigetType type) => widgetDic.GetValueOrDefault(type);

    /// <summary>Leads to a place for somebody who sends the player there.</summary>
    public void NavigateWidget(CenterWeigetType type, NavigateType navigateType, bool isAnim) =>
        OnChangeWeight(type, new ActionParam(ActionType.Navigate, navigateType, isAnim));

    /// <summary>
    /// Also the handler of ChangeLobyWidget, so buttons, guides and other windows share the same
    /// lock check. The param reaches the combat page and the shop; the other windows open without
    /// it.
    /// </summary>
    public void OnChangeWeight(CenterWeigetType type, ActionParam param)
    {
        if (!TryUnlockBtn(type))
            return;
        // Shop has to be tested before the general tab search, because it is a tab too and would
        // otherwise open without its navigate target.
        if (type == CenterWeigetType.Combat)
            EnterPage(type, param);
        else if (type == CenterWeigetType.Map)
            UIManager.Instance.ShowWindow<LandscapeMapView>();
        else if (type == CenterWeigetType.AreaChapterMap)
            UIManager.Instance.ShowWindow<LandscapeWorldMapView>();
        else if (type == CenterWeigetType.Shop)
            UIManager.Instance.ShowWindow<LandscapeShopView>(shop => shop.Navigate(param.navigateType));
        else if (tabs.FirstOrDefault(tab => tab.Kind == type) is { } tab)
        {
            // Counts as seen whichever way led here, so MarkNextStep passes on to the next tab.
            visited.Add(tab);
            UIManager.Instance.ShowNamed(tab.Window);
        }
    }

    /// <summary>
    /// Patrol and SpecialGrowth live on the combat page; any other target is taken to be a section
    /// of the shop.
    /// </summary>
    private void NavigateTo(NavigateType target) =>
        NavigateWidget(target is NavigateType.Patrol or NavigateType.SpecialGrowth ? CenterWeigetType.Combat : CenterWeigetType.Shop, target, false);

    private void NavigateToShop(NavigateType target)
    {
        // Back to the lobby first, so that the shop opens over it and not over whatever window was
        // in front.
        UIManager.Instance.ComeBackWidow<LandscapeMainLobbyView>();
        NavigateWidget(CenterWeigetType.Shop, target, true);
    }

    private void RegisterTabs()
    {
        // The order is the priority of the hints: among the steps with something to do, the first
        // one here shines. Shop has no IsStep, so it keeps its red point but takes no part in the
        // hints.
        tabs =
        [
            new(CenterWeigetType.Hero, m_btn_Hero, m_tf_HeroLock, FunctionType.Hero, nameof(LandscapeHeroView), RedPathType.Hero) { IsStep = true },
            new(CenterWeigetType.Equipment, m_btn_Equipment, m_tf_equipmentLock, FunctionType.Equipment, nameof(LandscapeEquipmentView), RedPathType.EquipmentPage) { IsStep = true },
            new(CenterWeigetType.ActiveSkill, m_btn_ActiveSkill, m_tf_SkillLock, FunctionType.ActiveSkill, nameof(LandscapeMagicCardView), RedPathType.MagicCardPage) { IsStep = true },
            new(CenterWeigetType.TalentNew, m_btn_Talent, m_tf_talentLock, FunctionType.Talent, nameof(LandscapeTalentNewView), RedPathType.TalentPage) { IsStep = true },
            new(CenterWeigetType.Shop, m_btn_Shop, m_tf_shopLock, FunctionType.Shop, nameof(LandscapeShopView), RedPathType.ShopPage),
            new(CenterWeigetType.ActivityChallenge, m_btn_Challenge, m_tf_ChallengeLock, FunctionType.Challenge, nameof(LandscapeChallengeView), RedPathType.ChallengePage) { IsStep = true },
            new(CenterWeigetType.ShengWu, m_btn_Shengwu, m_tf_ShengwuLock, FunctionType.Artifact, nameof(LandscapeArtifactView), RedPathType.ArtifactPage) { IsStep = true },
        ];
        // Each pass has its own tab variable, so every button keeps its own kind.
        foreach (var tab in tabs)
            tab.Button.Clicked.Add(() => OnBottomBtnClick(tab.Kind));
    }

    private void OnBottomBtnClick(CenterWeigetType type)
    {
        PlaySound("Common/Sound_Btn");
        OnChangeWeight(type, default);
    }

    /// <summary>Tells the player what is missing when a place is closed to him.</summary>
    private bool TryUnlockBtn(CenterWeigetType type)
    {
        // A kind without a tab, such as Combat or Map, has no function to ask about and passes.
        // TryUnlock is asked only when the function is not open yet, and the message appears only
        // when that fails too.
        if (tabs.FirstOrDefault(tab => tab.Kind == type)?.Function is not { } function || Unlocks.IsAction(function) || Unlocks.TryUnlock(function))
            return true;
        GameDataManager.ShowMessageTip(Unlocks.GetCantLockMsg(function));
        return false;
    }

    private void EnterPage(CenterWeigetType type, ActionParam param)
    {
        // A page that is already there gets the new param with reEnter true and is not loaded
        // again.
        if (widgetDic.TryGetValue(type, out var known))
        {
            known.OnEnter(param, reEnter: true);
            return;
        }
        // While the first load is under way curWeight is set but widgetDic is still empty, so a
        // second request ends here and does not build the page twice.
        if (curWeight is not null || weightFactory.Create(type) is not { } made)
            return;
        GameEventMgr.Instance.Send(LobbyEventDefine.ComeBackBattleUIEvent);
        GameEventMgr.Instance.Send(LobbyEventDefine.SwitchMainViewEvent);
        curWeight = made;
        VexaResourcesLoader.LoadAsync(string.Format(null, centerWidgetPath, type), go =>
        {
            // The node can be gone or missing by the time the load answers, and then nothing may
            // be bound to it.
            if (!go.Exists())
                return;
            go.SetParent(m_go_BG, keepPlace: false);
            made.BindGoInst(this, go);
            // Stored before OnEnter, so that GetWeightDic already finds the page while it is being
            // entered.
            widgetDic.Add(type, made);
            made.OnEnter(param, reEnter: false);
        }, Node);
    }

    /// <summary>Closed tabs are faint and grey under a lock.</summary>
    private void UpdateBtnState()
    {
        foreach (var tab in tabs)
        {
            var isOpen = Unlocks.IsAction(tab.Function);
            tab.Lock.Active = !isOpen;
            tab.Button.Node.Find("Icon_focus")?.SetChildGray(isOpen);
            tab.Button.Get<PanelGroup>()!.Alpha = isOpen ? 1 : Closed;
        }
    }

    private void CreateRed()
    {
        foreach (var tab in tabs)
        {
            if (tab.Badge != RedPathType.None)
                RedotMgr.Instance.CreatRedPoint(this, tab.Button.Node, tab.Badge);
        }
        RedotMgr.Instance.CreatRedPoint(this, m_btn_HeadIcon.Node, RedPathType.Title);
        // Marked once at once, since the timer first fires after its pause.
        MarkNextStep();
        AddUITimer(MarkPause, MarkNextStep, isLoop: true);
    }

    /// <summary>There is always more that could be improved or tried: one step shines at a time, until the player has looked at it.</summary>
    private void MarkNextStep()
    {
        // If Hero and TalentNew both have a value above 0, Hero shines; once Hero was opened,
        // TalentNew does. With nothing left next is null, and the loop below hides all the hints.
        var next = tabs.FirstOrDefault(tab => tab.IsStep && !visited.Contains(tab) && RedotMgr.Instance.GetNodeValue(tab.Badge) > 0);
        foreach (var tab in tabs.Where(static tab => tab.IsStep))
            tab.Button.Node.Find("RedotRoot")!.Active = tab == next;
    }

    /// <summary>
    /// Binds a tab's kind to its button, lock, function, window name and red point; a Badge of None
    /// gets no red point.
    /// </summary>
    private sealed record Tab(CenterWeigetType Kind, Button Button, Node Lock, FunctionType Function, string Window, RedPathType Badge = RedPathType.None)
    {
        /// <summary>What waits there is no gift, but something to do.</summary>
        public bool IsStep { get; init; }
    }
}
