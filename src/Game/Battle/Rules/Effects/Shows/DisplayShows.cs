/*
 * Shows and plays things that go with a unit: art, size, colour, after-images and sound. One-off
 * effects do their work in OnInit and exit there. The lasting ones change something in OnInit and
 * take it back in OnExit, so the two must stay a pair. Most of them first check that the caster
 * still has the component they touch, since he can be gone before the effect ends.
 */
using Vexa.Engine.Drawing;

namespace Vexa.Game.Battle.Rules;

/// <summary>Shows a piece of art once where the owner is.</summary>
[Effect(EffectType.DISPLAY)]
public sealed class DisplayShow : BaseShow
{
    public override void OnInit()
    {
        Battle.CreateDisplay(Id, Battle.PlaceOf(ownerEntity));
        Exit();
    }
}

/// <summary>A piece of art that stays with its caster as long as the effect lasts.</summary>
public abstract class CompanionArtShow : BaseShow
{
    /// <summary>
    /// The art that this effect owns, or -1 for none; OnExit deletes it and sets -1, so a second
    /// call deletes nothing.
    /// </summary>
    private int entity;

    protected abstract string Art { get; }

    public override void OnInit()
    {
        entity = -1;
        if (!Battle.EcsCache.TransformCache.Has(Caster))
            return;
        entity = Battle.CreateResContent(ResourceType.TEMPLATE, Art, ResPath.Effect, Battle.PlaceOf(Caster), out _);
        Battle.Attach(entity, Caster, Vector2.Zero);
    }

    public override void OnExit()
    {
        if (entity >= 0)
            Battle.Delete(entity);
        entity = -1;
    }
}

/// <summary>A mark over somebody who has noticed the hero.</summary>
[Effect(EffectType.ALARM)]
public sealed class AlarmShow : CompanionArtShow
{
    private const float Seconds = 2;

    private float time;

    protected override string Art => "jinrao";

    public override void OnUpdate(float dt)
    {
        // Held at 0 until isBegin is true, so the two seconds count from the beginning proper.
        time = isBegin ? time + dt : 0;
        base.OnUpdate(dt);
        if (time > Seconds)
            Exit();
    }
}

/// <summary>Dust at the feet.</summary>
[Effect(EffectType.FOOTSMOKE)]
public sealed class FootSmokeShow : CompanionArtShow
{
    /// <summary>
    /// The Id is part of the name: 3 asks for FootSmokeVFX_3.
    /// </summary>
    protected override string Art => $"FootSmokeVFX_{Id}";
}

/// <summary>Half as large again.</summary>
[Effect(EffectType.BIG)]
public sealed class BigShow : BaseShow
{
    private const float Factor = 1.5f;

    public override void OnInit() => Scale(Factor);

    public override void OnExit() => Scale(1 / Factor);

    /// <summary>
    /// Multiplies instead of setting, so other changes of size survive: 2 grows to 3, and the exit
    /// brings it back to 2.
    /// </summary>
    private void Scale(float factor)
    {
        if (!Battle.EcsCache.TransformCache.Has(Caster))
            return;
        Battle.EcsCache.TransformCache.Get(Caster).scale *= factor;
        // A squash gives back the size that it has found.
        if (Battle.EcsCache.ExtrustionToCache.Has(Caster))
            Battle.EcsCache.ExtrustionToCache.Get(Caster).scale *= factor;
    }
}

/// <summary>Leaves images of its caster behind him.</summary>
[Effect(EffectType.GHOSTING)]
public sealed class GhostingShow : BaseShow
{
    private const float Usual = 0.3f;

    private AfterImages? images;
    private float duration;

    public override void OnInit()
    {
        TryGetValue(out duration, Usual);
        // Null when the caster has no node or no figure below it; the first update then ends the
        // effect.
        images = Battle.NodeOf(Caster)?.GetBelow<Figure>()?.Node.GetOrAdd<AfterImages>();
        Leave(true);
    }

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        duration -= dt;
        if (duration <= 0 || !images.Exists())
            Exit();
    }

    public override void OnExit()
    {
        // Must come before the reference is dropped. The component stays on the node, only
        // switched off, and GetOrAdd finds it again next time.
        Leave(false);
        images = null;
    }

    private void Leave(bool isLeaving)
    {
        if (images.Exists())
            images.IsLeaving = isLeaving;
    }
}

/// <summary>Looks like a ghost.</summary>
[Effect(EffectType.GHOST)]
public sealed class GhostShow : BaseShow
{
    private const float Share = 0.5f;

    public override void OnInit() => Blend(Share);

    public override void OnExit() => Blend(0);

    /// <summary>
    /// Writes through a reference into the colour component, so both values change in place; 0
    /// turns the look off.
    /// </summary>
    private void Blend(float share)
    {
        if (!Battle.EcsCache.ColorCache.Has(Caster))
            return;
        ref var colour = ref Battle.EcsCache.ColorCache.Get(Caster);
        colour._GhostBlend = colour._ChromAberrAmount = share;
    }
}

/// <summary>Plays a sound.</summary>
[Effect(EffectType.PLAY_SOUND)]
public sealed class PlaySoundClipShow : BaseShow
{
    public override void OnInit()
    {
        // The Id picks a row, and the row names the sound.
        Battle.PlaySound(Rows.InEffectPlaySound.Get(Id).SoundName);
        Exit();
    }
}
