using System.Globalization;

namespace Vexa.Game.Lobby;

/// <summary>Fills the town with passers-by, who come, stroll about and go again.</summary>
public sealed class LobbySceneModuleRobot(Node town, Func<Vector3> hero) : CManager.Base
{
    private const int limitLobbyRobotCount = 25;
    private const float Pause = 3;
    private const int ChanceToCome = 10;
    private const int ChanceToWalk = 8;

    /// <summary>How near to each other two can stand, beside and behind: their names need room.</summary>
    private static readonly Vector2 Elbows = new(2.6f, 0.8f);

    /// <summary>Nobody stands in front of the player's hero.</summary>
    private const float RoomForHero = 2.5f;

    /// <summary>The town is lively with these; more would take the eye off the player's own hero.</summary>
    private const int SeenAtOnce = 4;

    /// <summary>How far beside each other those stand whom one sees: the title of one would hide another behind him.</summary>
    private const float SeenApart = 2.4f;

    /// <summary>The middle belongs to the hero and his wings.</summary>
    private const float HisMiddle = 3.4f;

    /// <summary>Where they can be seen from head to foot: before it are the lobby's tabs, behind it the houses.</summary>
    private const float FirstRow = 17.8f;
    private const float LastRow = 20.8f;

    /// <summary>From this row on, some things of the town stand before whoever comes there: from where to where.</summary>
    private const float BehindThings = 19.9f;
    private static readonly (float Left, float Right)[] things = [(8.8f, 11.8f), (15.3f, 20.9f), (26.8f, 28.8f)];

    private const int Tries = 30;

    /// <summary>From this one on, whoever sets out is the last to do so in his round.</summary>
    private const int LastOfMany = 2;

    /// <summary>Where they like to go: groups of places, each an x and a y.</summary>
    private const string paths =
        "22.07,18.95,23.00,19.39,23.56,20.26,23.08,19.34,22.85,18.34;" +
        "12.33,18.53,13.57,18.62,13.14,18.18,11.69,17.95,11.69,18.07,11.69,18.62,12.71,17.79,11.69,18.41,13.48,18.01,13.29,18.13;" +
        "15.74,19.78,15.40,19.96,14.75,20.26,15.63,20.03,15.62,20.37;" +
        "11.69,19.61,11.69,20.72;" +
        "20.32,20.37,20.93,20.62,15.68,21.10,15.61,20.83,22.03,21.10;" +
        "24.79,21.10,24.15,20.65,26.58,20.17,25.56,19.97,26.24,21.10;" +
        "28.28,18.68,27.29,18.35,28.36,18.14,27.83,18.61,29.69,17.95,28.62,17.95,28.77,18.26,29.87,18.58,27.18,17.79,28.64,18.01;" +
        "9.65,18.00,9.30,17.81,10.82,17.93;" +
        "16.84,17.96,19.21,18.46,17.61,17.70,19.26,17.97,19.18,18.14,17.48,18.01,19.26,18.22,16.47,18.30,16.78,18.21,17.74,17.64,16.90,18.58,17.49,18.00;" +
        "31.25,20.02,31.72,19.23,31.45,19.52,29.31,19.92,31.91,19.87;" +
        "25.33,18.04,23.82,18.51,24.71,18.58,22.56,18.34,22.92,18.13,22.50,18.62,22.87,18.52,23.68,18.62,25.62,17.68,22.86,18.28,23.62,18.09;" +
        "12.97,21.10,15.59,20.94,12.83,20.28,13.80,20.58,15.65,20.39,12.59,21.10;" +
        "29.71,20.16,29.76,19.95,29.71,21.10,30.98,21.10;" +
        "11.69,18.54,11.69,17.88,12.32,17.87,11.69,18.62;" +
        "21.78,19.07,21.94,18.75,21.81,18.63,19.56,18.23,20.05,17.83,18.81,17.80,19.68,18.55,22.33,18.11,22.26,19.08,22.33,17.96,19.54,17.71,19.45,17.67,21.07,18.92,21.89,18.16,21.18,18.74,19.02,18.49,22.16,18.71,21.55,18.16;" +
        "25.58,20.12,26.16,20.14,28.59,19.41,26.43,20.40,27.65,19.01,25.38,18.97,28.34,20.15,25.46,20.19,21.27,17.92";

    private static readonly Vector2[][] pathsArray = [.. paths.Split(';').Select(static group => group.Split(',')
        .Select(static number => float.Parse(number, CultureInfo.InvariantCulture)).Chunk(2).Select(static place => new Vector2(place[0], place[1])).ToArray())];

    private readonly List<LobbySceneModuleRobotSub> robotList = [];
    private (float Left, float Right)? street;
    private int timer = -1;

    public IReadOnlyList<LobbySceneModuleRobotSub> RobotList => robotList;

    public void Init()
    {
        IsActivity = true;
        timer = TimerMgr.Instance.AddTimer(_ => OnTimerCall(), Pause, isLoop: true);
        FrameUtility.AddUpdateListener(OnFrame);
        for (var left = 10 + Chance.Shared.Below(5); left > 0; left--)
            CreateRobot();
    }

    /// <summary>Lets somebody new come. When the town is full, whoever came first makes room.</summary>
    public void CreateRobot()
    {
        if (robotList.Count >= limitLobbyRobotCount)
        {
            var oldest = robotList[0];
            robotList.RemoveAt(0);
            oldest.Recover();
        }
        var robot = new LobbySceneModuleRobotSub();
        if (robot.Init(town, IsFree))
            robotList.Add(robot);
    }

    /// <summary>Shows a few of those who stroll between two places of the street, clear of the hero and of each other.</summary>
    public void ShowBetween(float left, float right)
    {
        var isNew = street is null;
        street = (left, right);
        var seen = 0;
        for (var i = 0; i < robotList.Count; i++)
        {
            robotList[i].IsSeen = seen < SeenAtOnce && IsInSight(robotList[i].RobotPos.AsVector2(), i);
            if (robotList[i].IsSeen)
                seen++;
        }
        for (; isNew && seen < SeenAtOnce; seen++)
            CallIntoSight();
    }

    /// <summary>Sends all of them away.</summary>
    public void Recover()
    {
        if (!IsActivity)
            return;
        IsActivity = false;
        TimerMgr.Instance.RemoveTimer(timer);
        timer = -1;
        FrameUtility.RemoveUpdateListener(OnFrame);
        for (var i = robotList.Count - 1; i >= 0; i--)
            robotList[i].Recover();
        robotList.Clear();
    }

    private bool IsFree(Vector2 place) => Vector2.Distance(place, hero().AsVector2()) >= RoomForHero
        && robotList.TrueForAll(robot => ((robot.Goal - place) / Elbows).Length() >= 1);

    /// <summary>Whether somebody can stand there to be seen, beside those of the first few who are.</summary>
    private bool IsInSight(Vector2 place, int others)
    {
        if (street is not var (left, right) || place.X < left || place.X > right || place.Y is < FirstRow or > LastRow || MathF.Abs(place.X - hero().X) < HisMiddle)
            return false;
        if (place.Y > BehindThings && Array.Exists(things, thing => place.X > thing.Left && place.X < thing.Right))
            return false;
        for (var i = 0; i < others; i++)
        {
            if (robotList[i].IsSeen && MathF.Abs(place.X - robotList[i].RobotPos.X) < SeenApart)
                return false;
        }
        return true;
    }

    /// <summary>While few are in sight, somebody whom nobody sees goes on with his stroll where he is seen.</summary>
    private void CallIntoSight()
    {
        if (street is not var (left, right) || robotList.Count(static robot => robot.IsSeen) >= SeenAtOnce || robotList.Find(static robot => robot.IsHidden) is not { } hidden)
            return;
        for (var tries = 0; tries < Tries; tries++)
        {
            var place = new Vector2(left + Chance.Shared.Share() * (right - left), FirstRow + Chance.Shared.Share() * (LastRow - FirstRow));
            if (!IsInSight(place, robotList.Count))
                continue;
            hidden.StandAt(place);
            hidden.IsSeen = true;
            return;
        }
    }

    private void OnTimerCall()
    {
        if (Chance.Shared.Below(100) < ChanceToCome)
            CreateRobot();
        CallIntoSight();
        for (var i = 0; i < robotList.Count; i++)
        {
            if (Chance.Shared.Below(100) >= ChanceToWalk)
                continue;
            var group = pathsArray[Chance.Shared.Below(pathsArray.Length)];
            var place = group[Chance.Shared.Below(group.Length)];
            if (IsFree(place))
                robotList[i].StartMovement([place]);
            if (i >= LastOfMany)
                return;
        }
    }

    private void OnFrame()
    {
        for (var i = 0; i < robotList.Count; i++)
        {
            robotList[i].Walk();
            robotList[i].Fade(GameRun.Scene.Clocks.Engine.Step);
        }
    }
}
