namespace Vexa.Game.UI;

/// <summary>Shows and hides another node together with its own.</summary>
public sealed class ChildInitComponent : Component
{
    [Setting] public Node? child { get; set; }

    protected override void OnShown() => Show(true);

    protected override void OnHidden() => Show(false);

    private void Show(bool shown)
    {
        if (child.Exists())
            child.Active = shown;
    }
}
