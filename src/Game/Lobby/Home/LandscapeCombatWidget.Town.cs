/*
 * Keeps name plates, speech bubbles and door buttons in step with the people and the camera of the
 * town. BeginTown subscribes to the town's events and then adds plates for those already present,
 * the player's own hero among them. Places are stored in town units and turned into layer units by
 * PlaceOf, with a scale that OnHeroPositionChange works out from the camera. Triggers are
 * remembered on entering, so that the chat button knows which door it stands for.
 */
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>What floats over the town: names, and what people say at their doors.</summary>
public sealed partial class LandscapeCombatWidget
{
    /// <summary>
    /// The key of the player's own plate, which shares the dictionary with the strangers.
    /// </summary>
    private const int Hero = 0;
    private const float HeroHeight = 2.9f;
    private const float RobotHeight = 1.9f;
    private const int TitledShare = 40;

    /// <summary>How far the display reaches into the screen from its left and right edge, with half a stranger and his name. Behind it nobody stands.</summary>
    private const float LeftSide = 250;
    private const float RightSide = 450;
    /// <summary>
    /// Takes the place of RightSide while the chest box is shown, which leaves strangers less room.
    /// </summary>
    private const float ChestSide = 570;

    /// <summary>What must be open before a door is.</summary>
    private static readonly Dictionary<string, FunctionType> Doors = new()
    {
        [nameof(LandscapeEquipmentSyntheticView)] = FunctionType.ForGing,
        [nameof(LandscapeMainMailView)] = FunctionType.None,
        [nameof(LandscapeHeroView)] = FunctionType.Hero,
        [nameof(LandscapeSelectDaliyChallengeView)] = FunctionType.Challenge1,
        [nameof(LandscapeShopView)] = FunctionType.Shop,
        [nameof(LandscapeGemMergeView)] = FunctionType.GemMergeSystem,
        [nameof(LandscapeHeroSkinView)] = FunctionType.HeroJob,
    };

    private readonly Dictionary<int, Plate> allRobotNameDic = [];
    /// <summary>
    /// The trigger entered last, whatever its type; null once that same one is left.
    /// </summary>
    private SceneTriggerHelper? currEnterTrigger;
    /// <summary>
    /// Layer units for one town unit. It is 0 until the camera is first read, so plates made
    /// earlier lie at the origin until they are placed again.
    /// </summary>
    private float unit;

    private static LobbySceneModule Town => GameDataManager.Instance.LobbySceneModule;

    private void BeginTown()
    {
        m_go_PlayerNameTemp.Active = m_go_Chat.Active = m_btn_Chat.Node.Active = false;
        m_btn_Chat.Clicked.Add(OnBtnChatClick);
        AddUIEvent(LobbyEventDefine.AddRobot, AddRobotName);
        AddUIEvent(LobbyEventDefine.RemoveRobot, RemoveRobotName);
        AddUIEvent(LobbyEventDefine.UpdateRobotPos, UpdateRobotPos);
        AddUIEvent(LobbyEventDefine.PlayerNameFrameHeadChange, ShowPlayerPlate);
        AddUIEvent(LobbyEventDefine.PlayerTitleChange, ShowPlayerPlate);
        AddUIEvent(ModuleEvent.OnLobbyHeroPositionChange, OnHeroPositionChange);
        AddUIEvent(BattleEvent.OnSceneTiggerEnter, OnSceneTiggerEnter);
        AddUIEvent(BattleEvent.OnSceneTiggerOut, OnSceneTiggerOut);
        // People who came before the subscription sent their event unheard, so they are added by
        // hand.
        foreach (var robot in Town.Robot?.RobotList ?? [])
            AddRobotName(robot.RobotUid, robot.RobotId, robot.RobotPos);
        if (Town.PlayerObj is { } hero)
            AddRobotName(Hero, 0, hero.Position);
    }

    private void AddRobotName(int uid, int robotId, Vector3 place)
    {
        // The same person may be reported by the list and by an event; the second report is
        // dropped, so no plate is made twice.
        if (allRobotNameDic.ContainsKey(uid))
            return;
        var node = (Panel)m_go_PlayerNameTemp.Copy(m_go_DownWidgetParent);
        node.Name = $"{uid}";
        node.MoveToFirst();
        node.Active = true;
        allRobotNameDic.Add(uid, new Plate(node, place));
        if (uid == Hero)
            ShowPlayerPlate();
        else
            ShowPlate(node, RandomName.Next(), Chance.Shared.Below(100) < TitledShare ? Rows.TbTitleCfg.DataList[1 + Chance.Shared.Below(Rows.TbTitleCfg.DataList.Count - 1)] : null);
        UpdateRobotPos(uid, place);
    }

    private void RemoveRobotName(int uid, int robotId)
    {
        if (allRobotNameDic.Remove(uid, out var plate))
            plate.Node.OrNone()?.Destroy();
    }

    /// <summary>
    /// The place is stored even if the node is gone. The height is added just for showing and is
    /// not part of the stored place.
    /// </summary>
    private void UpdateRobotPos(int uid, Vector3 place)
    {
        if (!allRobotNameDic.TryGetValue(uid, out var plate))
            return;
        plate.Place = place;
        if (plate.Node.Exists())
            plate.Node.LocalPosition = PlaceOf(place.AsVector2() + new Vector2(0, uid == Hero ? HeroHeight : RobotHeight));
    }

    /// <summary>Where a point of the town lies on the layer that moves with it.</summary>
    private Vector3 PlaceOf(Vector2 town) => new(town * unit, 0);

    /// <summary>The layer goes against the camera; in a window of another size the whole town has another scale.</summary>
    private void OnHeroPositionChange(Vector2 hero)
    {
        if (Town.Camera is not { } camera)
            return;
        // Window height over the visible town height: 1080 with a half height of 5 gives 108
        // units.
        var present = transform.Height / (2 * camera.HalfHeight);
        if (present != unit)
        {
            unit = present;
            // The stored places are still right, but their positions on the layer were worked out
            // with the old scale.
            foreach (var (uid, plate) in allRobotNameDic)
                UpdateRobotPos(uid, plate.Place);
        }
        var shift = -camera.Node.Position.AsVector2();
        m_go_DownWidgetParent.LocalPosition = PlaceOf(shift);
        if (Town.Robot is not { } robots)
            return;
        // Turns the screen edges back into town positions. With a width of 1920, a scale of 100
        // and the camera at x 3, the left end is (250 - 960) / 100 + 3 = -4.1 and the right one
        // (960 - 450) / 100 + 3 = 8.1.
        robots.ShowBetween((LeftSide - transform.Width / 2) / unit - shift.X, (transform.Width / 2 - (m_go_box.Active ? ChestSide : RightSide)) / unit - shift.X);
        for (var i = 0; i < robots.RobotList.Count; i++)
        {
            // IsSeen is read after ShowBetween, so that a name goes with its owner. The hero's
            // plate is not in this list and stays as it is.
            if (allRobotNameDic.TryGetValue(robots.RobotList[i].RobotUid, out var plate) && plate.Node.Exists())
                plate.Node.Active = robots.RobotList[i].IsSeen;
        }
    }

    private void ShowPlayerPlate()
    {
        if (allRobotNameDic.TryGetValue(Hero, out var plate) && plate.Node.Exists())
            ShowPlate(plate.Node, Me.PlayerName, Player.TitleModule.Worn);
    }

    /// <summary>
    /// Relies on the order in the template: child 0 is the name, child 1 the title's image with its
    /// label as first child. Without a row the title is hidden.
    /// </summary>
    private static void ShowPlate(Node plate, string name, TitleCfg? row)
    {
        var parts = plate.Children;
        parts[0].Get<Label>()!.Text = name;
        parts[1].Active = row is not null;
        if (row is null)
            return;
        parts[1].Get<Image>()!.Sprite = IconMgr.Instance.UserTitle.Get(row.BgIcon);
        parts[1].Children[0].Get<Label>()!.SetLocalText(row.Name);
    }

    private void OnSceneTiggerEnter(SceneTriggerHelper trigger, int entity)
    {
        currEnterTrigger = trigger;
        if (trigger.triggerType != TriggerType.ChatAndOpenUI)
            return;
        // A trigger may just talk: the button shows when it names a window that exists.
        m_btn_Chat.Node.Active = trigger.param.Length > 0 && UIManager.HasWindow(trigger.param);
        if (trigger.param2.Length == 0)
            return;
        // The lines are split at each bar and one is drawn at random, so "a|b|c" gives each a
        // chance of one in three.
        var lines = trigger.param2.Split('|');
        m_text_ChatText.SetLocalText(lines[Chance.Shared.Below(lines.Length)], TextSheet.UI);
        m_go_Chat.LocalPosition = PlaceOf((trigger.Node.Position + trigger.offsetPos).AsVector2());
        m_go_Chat.Active = true;
        m_go_Chat.Get<PanelAnimator>()?.Intro();
    }

    private void OnSceneTiggerOut(SceneTriggerHelper trigger)
    {
        // Areas may overlap: if B is entered before A is left, leaving A must not close what B has
        // opened.
        if (!ReferenceEquals(trigger, currEnterTrigger))
            return;
        currEnterTrigger = null;
        m_btn_Chat.Node.Active = false;
        m_go_Chat.Active = false;
    }

    private void OnBtnChatClick()
    {
        // A window missing from Doors does nothing here, so a new door needs an entry there as
        // well.
        if (currEnterTrigger is not { triggerType: TriggerType.ChatAndOpenUI } trigger || !Doors.TryGetValue(trigger.param, out var function))
            return;
        if (function != FunctionType.None && !Unlocks.IsUnlocked(function))
            GameDataManager.ShowMessageTip(Unlocks.GetCantLockMsg(function));
        else if (function == FunctionType.Challenge1)
            UIManager.Instance.ShowWindow<LandscapeEndlessChallengeView>(static view => view.SetEndlessPageInfo(LandscapeEndlessChallengeView.ShopTower));
        else
            UIManager.Instance.ShowNamed(trigger.param);
    }

    /// <summary>
    /// Holds the place in town units, so that the plate can be set anew when the scale changes.
    /// </summary>
    private sealed class Plate(Node node, Vector3 place)
    {
        public Node Node => node;

        public Vector3 Place { get; set; } = place;
    }
}
