using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle;

/// <summary>Lets a figure lie over what stands higher up, and under what stands lower.</summary>
public sealed class RuntimePlayerOrderLayerToY : Component
{
    private const float Interval = 0.01f;

    private float timer;

    /// <summary>Only at each activation, not while it moves.</summary>
    [Setting] public bool OnlyAwake { get; set; }

    protected override void OnShown() => Sort();

    protected override void OnFrame()
    {
        timer += Clock.Step;
        if (OnlyAwake || timer < Interval)
            return;
        timer = 0;
        Sort();
    }

    private void Sort() => Node.Position = Node.Position with { Z = FieldDepth.OfHeight(Node.Position.Y) };
}
