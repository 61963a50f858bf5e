namespace Vexa.Game.Battle.Screens;

/// <summary>The pause on an upright screen, where a thumb soon hits the way home: it asks first.</summary>
public sealed class PauseView : LandscapePauseView
{
    protected override void OnClickHome() => AskToLeave();
}
