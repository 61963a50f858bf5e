namespace Vexa.Game.Actors;

/// <summary>Tells a bullet what touches this part of its look.</summary>
public sealed class ColliderHelper : Component
{
    /// <summary>Who is told; a look that arrives after its bullet finds it by itself.</summary>
    [field: NotCopied]
    public Func<Box, bool>? fun { get; set; }

    protected override void OnCreated() => Node.GetOrAdd<TriggerBox>().Entered += Tell;

    private void Tell(Box body)
    {
        if (fun is not null)
            fun(body);
        else
            Node.GetAbove<BulletBase>().OrNone()?.OnTriggerEnterEx(body);
    }
}
