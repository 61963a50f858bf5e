namespace Vexa.Game.Actors;

/// <summary>A mind written as a template: its root runs again and again for as long as this is switched on.</summary>
public sealed class BehaviourTree : Component
{
    [Setting] public TreePart? Root { get; set; }

    protected override void OnFrame() => Root.OrNone()?.Run();

    protected override void OnHidden() => Root.OrNone()?.Leave();
}
