namespace Vexa.Game.Battle.Rules;

/// <summary>A field on the ground that works on its caster for as long as he stands in it.</summary>
[Effect(EffectType.AREA_CHECK)]
public sealed class AreaCheckShow : BaseShow
{
    /// <summary>A unit's place is between its feet, its middle that much higher.</summary>
    private static readonly Vector2 middle = new(0, 0.5f);

    private EffectAreaCheckCfg config = null!;
    private ContentBorder border;
    private int vfxEntity;
    private float time;
    private float triggerTime;

    public override void OnInit()
    {
        config = Rows.InEffectAreaCheck.Get(Id);
        (time, triggerTime) = (0, 0);
        vfxEntity = Battle.CreateResContent(Rows.InEffectResource.Get(config.EffectRes).Res, ResPath.Effect, Battle.PlaceOf(ownerEntity), out var content);
        border = content.GetBorder();
    }

    public override void OnUpdate(float dt)
    {
        time += dt;
        triggerTime += dt;
        if (triggerTime > config.Interval)
        {
            triggerTime = 0;
            if (IsCasterInside())
                CreateEffects(config.TriggerEffect, Caster, Caster, Caster, 1);
        }
        if (time > config.Time)
            Exit();
    }

    public override void OnExit()
    {
        if (vfxEntity >= 0)
            Battle.Delete(vfxEntity);
        vfxEntity = -1;
    }

    private bool IsCasterInside()
    {
        var away = Vector2.Abs(Battle.PlaceOf(Caster) - Battle.PlaceOf(vfxEntity) - middle);
        var reach = border.Size + border.Offset;
        return away.X < reach.X && away.Y < reach.Y;
    }
}
