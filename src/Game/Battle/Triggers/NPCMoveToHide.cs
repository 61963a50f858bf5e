namespace Vexa.Game.Battle;

/// <summary>Somebody who has no part in the fight: he walks off to the left as soon as he is seen, and fades.</summary>
public sealed class NPCMoveToHide : Component
{
    private const float SecondsToFade = 1;

    /// <summary>He starts a little below his place.</summary>
    private static readonly Vector3 Behind = new(0, -0.5f, 0);

    [NotCopied] private AnimatorEvent? animEvent;
    [NotCopied] private Figure? figure;
    [NotCopied] private Vector3 firstPos;
    [NotCopied] private float currTime;

    [Setting] public string moveAnimClipName { get; set; } = "move";
    [Setting] public string idleAnimClipName { get; set; } = "idle";

    /// <summary>Units in a second.</summary>
    [Setting] public float speed { get; set; } = 1;

    /// <summary>Seconds until he begins to fade.</summary>
    [Setting] public float hideTime { get; set; }

    protected override void OnCreated()
    {
        (firstPos, animEvent, figure) = (Node.LocalPosition, Node.GetOrAdd<AnimatorEvent>(), Node.GetBelow<Figure>());
    }

    protected override void OnShown()
    {
        Node.LocalPosition = firstPos + Behind;
        Begin(moveAnimClipName);
    }

    protected override void OnHidden() => Begin(idleAnimClipName);

    protected override void OnFrame()
    {
        currTime += Clock.Step;
        var faded = Math.Clamp((currTime - hideTime) / SecondsToFade, 0, 1);
        Node.LocalPosition = faded < 1 ? Node.LocalPosition - new Vector3(speed * Clock.Step, 0, 0) : firstPos;
        SetAlpha(1 - faded);
    }

    private void Begin(string clip)
    {
        animEvent!.PlaySkeleton(clip);
        currTime = 0;
        SetAlpha(1);
    }

    private void SetAlpha(float alpha)
    {
        if (figure.Exists())
            figure.Colour = figure.Colour with { A = (byte)(byte.MaxValue * alpha) };
    }
}
