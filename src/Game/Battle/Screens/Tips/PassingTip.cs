namespace Vexa.Game.Battle.Screens;

/// <summary>Words over a fight that goes on beneath them. They leave by themselves.</summary>
public abstract class PassingTip(float seconds) : UIWindow
{
    public override string UIPath => "Lobby/View/";

    public override bool IsFullScreen => false;

    public override MaskType GetModalType() => MaskType.NormalType;

    protected override void OnVisible() => AddUITimer(seconds, Leave);

    protected virtual void Leave() => Close();
}
