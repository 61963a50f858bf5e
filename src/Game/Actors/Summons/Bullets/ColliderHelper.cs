using Vexa.Engine;

namespace Vexa.Game.Actors;

/// <summary>Tells a bullet what touches this part of its look.</summary>
public sealed class ColliderHelper : Component
{
    [field: NotCopied]
    public Func<Box, bool>? fun { get; set; }

    protected override void OnCreated()
    {
        if (Get<TriggerBox>() is { } trigger)
            trigger.Entered += body => fun?.Invoke(body);
    }

    /// <summary>A look may arrive after the bullet that it belongs to.</summary>
    protected override void OnShown()
    {
        if (fun is null && Node.GetAbove<BulletBase>() is { } bullet)
            fun = bullet.OnTriggerEnterEx;
    }
}
