using System.Globalization;
using System.Numerics;
using Vexa.Engine;
using Vexa.Framework;

namespace Vexa.Game.Lobby;

/// <summary>Fills the town with passers-by, who come, stroll about and go again.</summary>
public sealed class LobbySceneModuleRobot(Node town, Func<Vector3> hero) : CManager.Base
{
    private const int limitLobbyRobotCount = 25;
    private const float Pause = 3;
    private const int ChanceToCome = 10;
    private const int ChanceToWalk = 8;

    /// <summary>From this one on, whoever sets out is the last to do so in his round.</summary>
    private const int LastOfMany = 2;

    /// <summary>Where they like to go: groups of places, each an x and a y.</summary>
    private const string paths =
        "22.07,18.95,23.00,19.39,23.56,20.26,23.08,19.34,22.85,18.34;" +
        "12.33,16.57,13.57,16.47,13.14,16.96,11.69,17.21,11.69,17.08,11.69,16.47,12.71,17.79,11.69,16.70,13.48,18.01,13.29,17.01;" +
        "15.74,19.78,15.40,19.96,14.75,20.26,15.63,20.03,15.62,20.37;" +
        "11.69,19.61,11.69,20.72;" +
        "20.32,20.37,20.93,20.62,15.68,21.10,15.61,20.83,22.03,21.10;" +
        "24.79,21.10,24.15,20.65,26.58,20.17,25.56,19.97,26.24,21.10;" +
        "28.28,18.68,27.29,18.35,28.36,18.14,27.83,18.61,29.69,17.95,28.62,17.21,28.77,18.26,29.87,18.58,27.18,17.79,28.64,17.14;" +
        "9.65,18.00,9.30,17.81,10.82,17.93;" +
        "16.84,17.20,19.21,16.65,17.61,17.49,19.26,17.97,19.18,17.00,17.48,17.15,19.26,18.22,16.47,16.82,16.78,16.92,17.74,17.56,16.90,16.51,17.49,17.16;" +
        "31.25,20.02,31.72,19.23,31.45,19.52,29.31,19.92,31.91,19.87;" +
        "25.33,17.11,23.82,16.59,24.71,16.51,22.56,16.78,22.92,17.01,22.50,16.47,22.87,16.58,23.68,16.47,25.62,17.51,22.86,16.85,23.62,17.06;" +
        "12.97,21.10,15.59,20.94,12.83,20.28,13.80,20.58,15.65,20.39,12.59,21.10;" +
        "29.71,20.16,29.76,19.95,29.71,21.10,30.98,21.10;" +
        "11.69,16.56,11.69,17.29,12.32,17.30,11.69,16.47;" +
        "21.78,19.07,21.94,18.75,21.81,18.63,19.56,18.23,20.05,17.35,18.81,17.80,19.68,18.55,22.33,18.11,22.26,19.08,22.33,17.96,19.54,17.71,19.45,17.67,21.07,18.92,21.89,18.16,21.18,18.74,19.02,18.49,22.16,18.71,21.55,18.16;" +
        "25.58,20.12,26.16,20.14,28.59,19.41,26.43,20.40,27.65,19.01,25.38,18.97,28.34,20.15,25.46,20.19,21.27,17.25";

    private static readonly Vector2[][] pathsArray = [.. paths.Split(';').Select(static group => group.Split(',')
        .Select(static number => float.Parse(number, CultureInfo.InvariantCulture)).Chunk(2).Select(static place => new Vector2(place[0], place[1])).ToArray())];

    private readonly List<LobbySceneModuleRobotSub> robotList = [];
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
        if (robot.Init(town, hero()))
            robotList.Add(robot);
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

    private void OnTimerCall()
    {
        if (Chance.Shared.Below(100) < ChanceToCome)
            CreateRobot();
        for (var i = 0; i < robotList.Count; i++)
        {
            if (Chance.Shared.Below(100) >= ChanceToWalk)
                continue;
            var group = pathsArray[Chance.Shared.Below(pathsArray.Length)];
            robotList[i].StartMovement([group[Chance.Shared.Below(group.Length)]]);
            if (i >= LastOfMany)
                return;
        }
    }

    private void OnFrame()
    {
        for (var i = 0; i < robotList.Count; i++)
            robotList[i].Walk();
    }
}
