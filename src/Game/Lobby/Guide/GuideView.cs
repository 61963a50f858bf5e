using System.Collections;
using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>Says a word, then points at the one control that can be tapped now.</summary>
public sealed partial class GuideView : UIWindow
{
    private const float SecondsToFrame = 0.44f;
    private const float LongestAway = 1;

    /// <summary>A slow machine may still be loading the screen that the control belongs to.</summary>
    private const float LongestWait = 3;
    private static readonly Vector2 Far = new(2000);

    private Panel? _target;
    private Action? _callBack;
    private Action? point;

    public override string UIPath => "Lobby/GuideView/";

    public override UIAnimation DefaultUIAnimation => UIAnimation.None;

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NoneType;

    /// <param name="offset">Where the words stand, as shares of the screen from its middle.</param>
    /// <param name="freezeSkip">The lesson cannot be skipped.</param>
    public void ShowTip(string tip, float totalTime, Vector2 offset, bool freezeSkip)
    {
        m_btn_close.Node.Active = tip.Length == 0 && !freezeSkip;
        m_go_tip.Active = tip.Length > 0;
        if (tip.Length == 0)
            return;
        var text = LocalizationMgr.Instance.GetText(tip, TextSheet.UI);
        m_go_tip.LocalPosition = new Vector3(offset * transform.Size, 0);
        var typing = m_text_tip1.Get<UITextScrollChange>()!;
        typing.SetSpeed(text.Length / MathF.Max(0.1f, totalTime));
        typing.SetText(text);
        AddUITimer(totalTime, () => m_btn_close.Node.Active = !freezeSkip);
    }

    /// <summary>Points once the words have been said, or as soon as the player taps.</summary>
    public void GuideAfter(float seconds, string[] path, Action callBack)
    {
        point = () => StartStepRoutine(PointWhenReady(path, callBack));
        m_go_Blocker.Get<MaskClickCheck>()!.Impatient = () =>
        {
            if (GuideTarget.Find(path) is { } control && CanBeTapped(control))
                Point();
        };
        AddUITimer(seconds, Point);
    }

    public void Guide(string[] path, Action callBack)
    {
        if (GuideTarget.Find(path) is { } control)
        {
            Guide(control, callBack);
            return;
        }
        Log.Error("引导弹窗找不到点击控件: " + string.Join('/', path));
        GiveUp(GuideModule.CurrenGuideGroupErrorEventID);
    }

    public void Guide(Panel target, Action callBack)
    {
        (_target, _callBack) = (target, callBack);
        if (!CanBeTapped(target))
        {
            Log.Error("屏幕内没有该控件 移除该引导组");
            GiveUp(GuideModule.CurrenGuideGroupErrorEventID);
            return;
        }
        var check = m_go_Blocker.Get<MaskClickCheck>()!;
        (check.Target, check.CallBack) = (target, Close);
        m_rect_mask.Active = true;
        Tween.Of(Node).Value(0, 1, SecondsToFrame, share => m_rect_mask.Size = Vector2.Lerp(Far, target.Size + new Vector2(12), share), Ease.OutCubic)
            .Then(() => m_tf_finger.Active = true);
    }

    /// <summary>The lesson goes on.</summary>
    public override void Close()
    {
        var done = _callBack;
        _callBack = null;
        base.Close();
        done?.Invoke();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        StartStepRoutine(StayOnTarget());
    }

    protected override void OnRegisterEvent() => m_btn_close.Clicked.Add(() => GiveUp(GuideModule.SkipCurrentGuideGroupEventID));

    /// <summary>Frame and finger stay on the control, wherever the screen beneath moves it. When it stays away, nobody may be left waiting for it.</summary>
    private IEnumerator StayOnTarget()
    {
        for (var away = 0d; away < LongestAway; away += Node.Clock.Delta)
        {
            if (!m_rect_mask.Active)
            {
                away = 0;
                LeaveRoomFor(null);
            }
            else if (_target.OrNone() is { } target && CanBeTapped(target))
            {
                away = 0;
                var place = transform.FromScreen(target.MiddleOnScreen());
                m_rect_mask.LocalPosition = m_tf_finger.LocalPosition = new Vector3(place, 0);
                LeaveRoomFor(target);
            }
            yield return null;
        }
        GiveUp(GuideModule.ReSetCurrentGuideEvent);
    }

    /// <summary>The way out goes to the other side of the screen when it would lie over the control there, or over the words.</summary>
    private void LeaveRoomFor(Panel? target)
    {
        var way = (Panel)m_btn_close.Node;
        var middle = transform.FromScreen(way.MiddleOnScreen());
        if (Hidden(middle with { X = -middle.X }) < Hidden(middle))
            way.LocalPosition -= new Vector3(2 * middle.X, 0, 0);

        // The control matters more.
        int Hidden(Vector2 place) => (target is not null && Covers(place, target) ? 2 : 0) + (m_go_tip.Active && Covers(place, (Panel)m_go_tip) ? 1 : 0);

        bool Covers(Vector2 place, Panel other) =>
            Vector2.Abs(place - transform.FromScreen(other.MiddleOnScreen())) is var away && (way.Size + other.Size) / 2 is var reach && away.X < reach.X && away.Y < reach.Y;
    }

    private IEnumerator PointWhenReady(string[] path, Action callBack)
    {
        for (var waited = 0d; waited < LongestWait && !(GuideTarget.Find(path) is { } control && CanBeTapped(control)); waited += Node.Clock.Delta)
            yield return null;
        Guide(path, callBack);
    }

    private void Point()
    {
        var due = point;
        point = null;
        due?.Invoke();
    }

    private bool CanBeTapped(Panel target) =>
        target.IsActiveInTree && transform.Area.Contains(transform.FromScreen(target.MiddleOnScreen()));

    private void GiveUp(int news)
    {
        _callBack = null;
        EventMgr.Send(news);
        Close();
    }
}
