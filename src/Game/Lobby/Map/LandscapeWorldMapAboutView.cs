namespace Vexa.Game.Lobby;

/// <summary>Explains how the way through the areas works.</summary>
public sealed partial class LandscapeWorldMapAboutView : DialogView
{
    protected override void OnRegisterEvent() => m_btn_Close.Clicked.Add(() => Show(false));
}
