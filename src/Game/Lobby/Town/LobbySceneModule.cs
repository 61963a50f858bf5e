using Vexa.Engine.Drawing;
using Vexa.Game.Battle.Screens;

namespace Vexa.Game.Lobby;

/// <summary>The town behind the lobby's windows, in which the player's hero walks about.</summary>
[Module(12)]
public sealed partial class LobbySceneModule : ModuleBase
{
    private const string Town = "Prefab/Map/202/202-1" + AssetEndings.Template;
    private const string Dust = "Prefab/Effect/FootSmokeVFX_1" + AssetEndings.Template;
    private const string Steps = "Sound/Lobby/ad_lobby_hero_foot" + AssetEndings.Sound;

    /// <summary>How much of its way to the hero the camera leaves in each thousandth of a second.</summary>
    private const float CameraLag = 0.9f;
    private const float CameraDepth = -468;

    /// <summary>The camera hardly leaves the street: further up the lobby's tabs would lie over whoever strolls in front, further down its counters over the others.</summary>
    private const float LowestView = 18.9f;
    private const float HighestView = 19.3f;

    /// <summary>How far ahead of the hero a stick sends him.</summary>
    private const float StickReach = 0.5f;

    /// <summary>What changes how the hero and his pet look.</summary>
    private static readonly EventId[] Clothes =
        [LobbyEventDefine.Hero.OnHeroChange, LobbyEventDefine.Hero.OnHeroSkinChange, LobbyEventDefine.WingEquipChange, LobbyEventDefine.PetEquipChange];

    private readonly float moveSpeed = 4.5f;
    private Node? playerObj;
    private Node? footVfx;
    private Walker? walker;
    private TAudio? footAudio;
    private Vector3 lastPos = new(14.33991f, 19.25278f, 0);
    private bool isMoving;
    private bool isHere;

    /// <summary>The town has arrived, and the hero stands in it.</summary>
    public bool isLoadLobbySceneFinish { get; private set; }

    public Node? PlayerObj => playerObj.OrNone();

    /// <summary>What moves through the town, with the camera below it.</summary>
    public Node? CameraRoot { get; private set; }

    public Camera? Camera { get; private set; }

    public LobbySceneModuleRobot? Robot { get; private set; }

    private static GameEventMgr Events => GameEventMgr.Instance;

    public void EnterLobbyScene()
    {
        isHere = true;
        isLoadLobbySceneFinish = false;
        InputBehaviour.InputEvent += OnInput;
        FrameUtility.AddUpdateListener(OnFrame);
        Events.AddEventListener(ModuleEvent.EquipmentOnItemChange, OnEquipmentChange);
        foreach (var change in Clothes)
            Events.AddEventListener(change, OnHeroChange);
        VexaResourcesLoader.LoadAsync(Town, map =>
        {
            if (!isHere || CameraRoot.Exists())
                map.OrNone()?.Destroy();
            else if (map.Exists())
                Begin(map);
        });
    }

    public void LeaveLobbyScene()
    {
        if (!isHere)
            return;
        isHere = isLoadLobbySceneFinish = false;
        Robot?.Recover();
        Robot = null;
        InputBehaviour.InputEvent -= OnInput;
        FrameUtility.RemoveUpdateListener(OnFrame);
        Events.RemoveEventListener(ModuleEvent.EquipmentOnItemChange, OnEquipmentChange);
        foreach (var change in Clothes)
            Events.RemoveEventListener(change, OnHeroChange);
        SetFootSteps(false);
        // Hero and pet stand in the map and go with it.
        CameraRoot.OrNone()?.Parent?.Destroy();
        (CameraRoot, Camera, playerObj, footVfx, walker, playerPet) = (null, null, null, null, null, null);
        isMoving = false;
    }

    /// <summary>The place nearest to a point where somebody can stand.</summary>
    public static Vector3 FindNearestWalkablePoint(Vector3 point)
    {
        if (WalkGraph.Of(GameRun.Scene)?.Nearest(point.AsVector2()) is { } place)
            return new Vector3(place, point.Z);
        Log.Warning("Could not find a walkable node near the target position.");
        return point;
    }

    /// <summary>Draws whoever stands lower in the town in front of the others.</summary>
    internal static void Stand(Node somebody, Vector2 place) => somebody.Position = new Vector3(place, place.Y / 100);

    private static Vector2 ViewOf(Vector2 hero) => hero with { Y = Math.Clamp(hero.Y, LowestView, HighestView) };

    private void Begin(Node map)
    {
        CameraRoot = map.Find("Camera");
        Camera = CameraRoot.OrNone()?.GetBelow<Camera>();
        LoadHeroAnim();
        if (CameraRoot.Exists())
            CameraRoot.Position = new Vector3(ViewOf(lastPos.AsVector2()), CameraDepth);
        isLoadLobbySceneFinish = true;
        Robot = new LobbySceneModuleRobot(map, () => lastPos);
        Robot.Init();
        Events.Send(LobbyEventDefine.AddRobot, 0, 0, lastPos);
    }

    private void OnHeroChange()
    {
        if (isLoadLobbySceneFinish)
            LoadHeroAnim();
    }

    private void OnEquipmentChange(EquipmentChange change, int uid, GameConfig.Enum.BackpackType bag, bool isReplace)
    {
        if (change == EquipmentChange.WearChange)
            OnHeroChange();
    }

    /// <summary>Keys push the stick also while another window lies over the town.</summary>
    private void OnInput(float strength, Vector2 direction, int joystickIndex)
    {
        if (playerObj.Exists())
            SetJoyStick(direction != Vector2.Zero && UIManager.Instance.IsOnTop<LandscapeMainLobbyView>(), direction);
    }

    /// <summary>A held stick keeps sending the hero a little further its way; he finds round what blocks him.</summary>
    private void SetJoyStick(bool isHeld, Vector2 direction)
    {
        if (!isHeld)
        {
            if (isMoving)
                StopMove();
            return;
        }
        MoveToTargetPos(playerObj!.Position.AsVector2() + Vector2.Normalize(direction) * StickReach);
        SetFootSteps(true);
    }

    private void MoveToTargetPos(Vector2 target)
    {
        if (!walker.Exists())
            return;
        walker.On = true;
        walker.Destination = target;
        PlayerLookAtPos(target);
        if (!isMoving)
            Play("move");
        isMoving = true;
    }

    private void StopMove()
    {
        isMoving = false;
        lastPos = playerObj!.Position;
        SetFootSteps(false);
        Play("idle");
        if (walker.Exists())
            walker.On = false;
    }

    private void PlayerLookAtPos(Vector2 target)
    {
        var way = target.X - playerObj!.Position.X;
        if (MathF.Abs(way) > 0.1f)
            playerObj.IsMirrored = way > 0;
    }

    private void Play(string state) => playerObj.OrNone()?.Get<Animator>()?.Play(state, 0, 0);

    private void SetFootSteps(bool on)
    {
        if (footVfx.Exists())
            footVfx.Active = on;
        if (on)
        {
            footAudio ??= AudioMgr.Instance.Play(AudioType.Sound, Steps, true);
            return;
        }
        footAudio?.Stop(false);
        footAudio = null;
    }

    private void OnFrame()
    {
        if (!playerObj.Exists() || !CameraRoot.Exists())
            return;
        if (isMoving)
        {
            Stand(playerObj, playerObj.Position.AsVector2());
            lastPos = playerObj.Position;
            Events.Send(LobbyEventDefine.UpdateRobotPos, 0, lastPos);
        }
        follower.OrNone()?.Follow(playerObj);
        var left = MathF.Pow(CameraLag, 1000 * GameRun.Scene.Clocks.Engine.Step);
        var hero = playerObj.Position.AsVector2();
        var view = ViewOf(hero);
        CameraRoot.Position = new Vector3(view + (CameraRoot.Position.AsVector2() - view) * left, CameraDepth);
        Events.Send(ModuleEvent.OnLobbyHeroPositionChange, hero);
    }
}
