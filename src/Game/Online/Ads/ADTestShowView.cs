namespace Vexa.Game.Online;

/// <summary>An advert of the kingdom's own trades. Who looks at it to its end has earned his reward.</summary>
public sealed partial class ADTestShowView : UIWindow
{
    private const int Seconds = 5;

    private Action<bool>? over;
    private int left = Seconds;

    public override string UIPath => "Lobby/View/";

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    /// <summary>Runs the card; tells once whether it was watched.</summary>
    public void Play(Action<bool> over) => this.over = over;

    protected override void OnRegisterEvent() => m_btn_Close.Clicked.Add(Close);

    protected override void OnCreate()
    {
        base.OnCreate();
        var chosen = Chance.Shared.Below(m_go_Cards.Children.Count);
        for (var i = 0; i < m_go_Cards.Children.Count; i++)
            m_go_Cards.Children[i].Active = i == chosen;
        ShowTime();
        AddUITimer(1, OnSecond, isLoop: true, isUnscaled: true);
    }

    protected override void OnDestroy()
    {
        var told = over;
        over = null;
        if (GameRun.IsRunning)
            told?.Invoke(left <= 0);
        base.OnDestroy();
    }

    private void OnSecond()
    {
        left--;
        ShowTime();
        if (left <= 0)
            Close();
    }

    private void ShowTime() => m_text_Time.SetLocalTextFormat("{0}秒后领取奖励", TextSheet.UI, left);
}
