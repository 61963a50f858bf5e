/*
 * Runs one figure that strolls through the lobby's town, from a random robot row to its removal.
 * Init has to succeed first, as it creates the figure, its PanelGroup and its Walker, on which
 * Fade, StartMovement and Walk depend. StartMovement only hands a target to the Walker; Walk,
 * called each frame, then settles the figure on its place, reports the position and ends the walk
 * on arrival. Fade works apart from that and follows IsSeen alone. Recover announces the departure
 * and destroys the figure.
 */
using Vexa.Engine.Drawing;
using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>Somebody who passes through the town, dressed at random.</summary>
public sealed class LobbySceneModuleRobotSub : CManager.Base
{
    private const float moveSpeed = 3.5f;
    private const float Size = 1;
    private const float Arrived = 0.1f;
    private const int Tries = 20;

    /// <summary>Below that the lobby's tabs would hide him.</summary>
    private const float Front = 17.6f;

    /// <summary>How much of him comes into sight, or leaves it, in a second.</summary>
    private const float SightChange = 3;

    private Node? robotObj;
    private PanelGroup? sight;
    private Walker? walker;
    private bool isWalking;

    public int RobotUid { get; private set; }

    public int RobotId { get; private set; } = -1;

    public Vector3 RobotPos => robotObj.Exists() ? robotObj.Position : default;

    /// <summary>Whether the player sees him. He appears and goes softly.</summary>
    public bool IsSeen { get; set; }

    /// <summary>Whether he stands somewhere unseen.</summary>
    public bool IsHidden => !IsSeen && !isWalking && sight.Exists() && sight.Alpha == 0;

    /// <summary>Where he stands, or will.</summary>
    public Vector2 Goal => isWalking && walker.Exists() && walker.Destination is { } end ? end : RobotPos.AsVector2();

    /// <summary>Whether he has come: nobody does whose figure is missing.</summary>
    public bool Init(Node town, Func<Vector2, bool> isFree)
    {
        var row = Pick(TableManager.Instance.Config.TbRobot.DataList);
        RobotId = row.ID;
        robotObj = LoadRobot(row);
        if (!robotObj.Exists())
            return false;
        IsActivity = true;
        robotObj.SetParent(town, keepPlace: false);
        robotObj.SetAllChildLayer(Node.UnseenLayer);
        robotObj.Scale = new Vector2(Size);
        sight = robotObj.Add<PanelGroup>();
        sight.Alpha = 0;
        robotObj.IsMirrored = Chance.Shared.Below(100) <= 50;
        var place = Vector2.Zero;
        // The first pass draws a place in any case, and up to 19 more follow while isFree refuses
        // it. After the twentieth the last place is taken even if it is not free, so a crowded
        // town cannot hold up the loop.
        for (var tries = 0; tries == 0 || tries < Tries && !isFree(place); tries++)
            place = LobbySceneModule.FindNearestWalkablePoint(new Vector3(Chance.Shared.Between(9, 33), Chance.Shared.Between(Front, 21), 0)).AsVector2();
        LobbySceneModule.Stand(robotObj, place);
        walker = robotObj.GetOrAdd<Walker>();
        walker.TopSpeed = moveSpeed;
        walker.On = false;
        RobotUid = robotObj.Id;
        // Sent last, so that listeners find the uid, the position and the walker already set.
        GameEventMgr.Instance.Send(LobbyEventDefine.AddRobot, RobotUid, RobotId, RobotPos);
        return true;
    }

    public void StandAt(Vector2 place)
    {
        if (!robotObj.Exists())
            return;
        LobbySceneModule.Stand(robotObj, place);
        GameEventMgr.Instance.Send(LobbyEventDefine.UpdateRobotPos, RobotUid, RobotPos);
    }

    /// <summary>Walks to the first of some places, unless he is on his way already.</summary>
    public void StartMovement(IReadOnlyList<Vector2> places)
    {
        // A call during a walk is dropped, so the earlier target stands. Past these checks
        // places[0] is read, so the list must not be empty.
        if (isWalking || !walker.Exists() || !robotObj.Exists())
            return;
        isWalking = true;
        robotObj.IsMirrored = places[0].X > RobotPos.X;
        robotObj.Get<Animator>()?.Play("move");
        walker.On = true;
        walker.Destination = places[0];
    }

    public void Recover()
    {
        IsActivity = isWalking = false;
        // Listeners hear of it while the figure still exists; RobotUid and RobotId keep their
        // values afterwards.
        GameEventMgr.Instance.Send(LobbyEventDefine.RemoveRobot, RobotUid, RobotId);
        robotObj.OrNone()?.Destroy();
        robotObj = null;
    }

    /// <summary>
    /// At 3 a second, 0.1 seconds move Alpha by 0.3. The clamp makes it end at exactly 0, which
    /// IsHidden compares with.
    /// </summary>
    internal void Fade(float seconds)
    {
        if (sight.Exists())
            sight.Alpha = Math.Clamp(sight.Alpha + (IsSeen ? seconds : -seconds) * SightChange, 0, 1);
    }

    /// <summary>Each frame, as long as he is on his way.</summary>
    internal void Walk()
    {
        if (!isWalking || !walker.Exists() || !robotObj.Exists())
            return;
        LobbySceneModule.Stand(robotObj, RobotPos.AsVector2());
        GameEventMgr.Instance.Send(LobbyEventDefine.UpdateRobotPos, RobotUid, RobotPos);
        if (walker.DistanceLeft >= Arrived)
            return;
        // From here Goal gives the standing place again, and StartMovement accepts a new target.
        isWalking = walker.On = false;
        robotObj.Get<Animator>()?.Play("idle");
    }

    private static Node? LoadRobot(RobotCfg row)
    {
        // The length is tested before the draw, because Pick needs at least one entry. Half of the
        // robots that have wings wear them.
        var wing = row.WingName.Length > 0 && Chance.Shared.Below(2) == 0 ? Pick(row.WingName) : null;
        var body = UIComonFun.LoadSkeletonAnim(
            $"Prefab/Hero/{row.BodyPrefabName}{AssetEndings.Template}", Pick(row.SkinName), null, row.WeaponAtlasName, Pick(row.LeftWeaponName), null,
            0, null, "idle", isUI: false, wing);
        if (body?.FindDeep("Weapon2") is { } back)
        {
            back.Active = row.Weapon2Name.Length > 0 && Chance.Shared.Below(2) == 0;
            if (back.Active && back.Get<SpriteView>() is { } picture)
                picture.Sprite = IconMgr.Instance.Equip.Get(Pick(row.Weapon2Name));
        }
        return body;
    }

    private static T Pick<T>(IReadOnlyList<T> choice) => choice[Chance.Shared.Below(choice.Count)];
}
