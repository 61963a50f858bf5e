using System.Collections;

namespace Vexa.Game.UI;

/// <summary>Keeps fingers off while an answer from outside is awaited, and shows after a second that the game is busy.</summary>
public sealed partial class WaitHint : UIWindow
{
    private const float LongestWait = 30;
    private const float waitTime = 1;

    /// <summary>Requests that take themselves back after their time.</summary>
    private static readonly List<Tween> delays = [];

    private static int tagCount;
    private static int waitTimer = -1;
    private static double lastHandTime;

    private Routine? openCor;
    private Routine? circleCor;

    public override string UIPath => "Lobby/View/";

    public override bool IsFullScreen => false;

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.TransparentType;

    /// <summary>One more answer is awaited, for so many seconds at most; 0 waits for as long as it takes.</summary>
    public static void Show(int time)
    {
        if (tagCount < 1 || UIManager.Instance.GetWindow<WaitHint>() is null)
            UIManager.Instance.ShowWindow<WaitHint>();
        tagCount++;
        lastHandTime = GameRun.Scene.Clocks.Real.Now;
        if (waitTimer == -1)
        {
            waitTimer = TimerMgr.Instance.AddTimer(static _ => Watch(), 1, isLoop: true);
            AutoResetHandler.AddAction(Forget);
        }
        if (time >= 1)
            delays.Add(TweenMgr.Delay(time, Hide));
    }

    /// <summary>One answer has come.</summary>
    public static void Hide()
    {
        if (--tagCount > 0)
            return;
        tagCount = 0;
        lastHandTime = -LongestWait;
    }

    protected override void OnVisible()
    {
        m_go_Circle.Active = false;
        if (openCor is not { IsOver: false })
            openCor = StartStepRoutine(Appear());
        if (circleCor is not { IsOver: false })
            circleCor = StartStepRoutine(Turn());
    }

    /// <summary>Nobody's answer is awaited any more in the part of the game that comes next.</summary>
    protected override void OnDestroy()
    {
        ForgetRequests();
        base.OnDestroy();
    }

    private static void Watch()
    {
        delays.RemoveAll(static delay => delay.IsOver);
        if (GameRun.Scene.Clocks.Real.Now >= lastHandTime + LongestWait && tagCount <= 0)
            UIManager.Instance.CloseWindow<WaitHint>();
    }

    private static void ForgetRequests()
    {
        foreach (var delay in delays)
            delay.Stop();
        delays.Clear();
        tagCount = 0;
    }

    private static void Forget()
    {
        ForgetRequests();
        waitTimer = -1;
        lastHandTime = 0;
    }

    private IEnumerator Appear()
    {
        yield return Wait.Seconds(waitTime);
        m_go_Circle.Active = true;
    }

    private IEnumerator Turn()
    {
        while (true)
        {
            m_img_Circle.Node.Turn -= 30;
            yield return Wait.Seconds(0.1);
        }
    }
}
