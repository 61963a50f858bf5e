namespace Vexa.Game.Battle.Screens;

/// <summary>The pause on an upright screen, where a thumb soon hits the way home: it asks first.</summary>
public sealed class PauseView : LandscapePauseView
{
    protected override void OnClickHome() => UIManager.Instance.ShowWindow<MessageBoxView>(static box => box.Display(new MessageBoxView.Setting
    {
        titleStr = "返回小镇", contentStr = "你确定要返回小镇吗？", continueStr = "继续游戏", exitStr = "退出游戏", ExitAction = ReturnHome,
    }));
}
