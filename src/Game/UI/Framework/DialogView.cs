namespace Vexa.Game.UI;

/// <summary>Base of the lobby's dialogs: each lies over all screens, closes at a tap beside it, and is heard when it comes and goes.</summary>
public abstract class DialogView : UIWindow
{
    public override string UIPath => "Lobby/View/";

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalHaveClose;

    protected override void OnVisible() => PlaySound("Lobby/Sound_Pop_Open");

    protected override void OnDestroy()
    {
        PlaySound("Lobby/Sound_Pop_Close");
        base.OnDestroy();
    }
}
