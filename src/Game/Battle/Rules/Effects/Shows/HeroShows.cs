namespace Vexa.Game.Battle.Rules;

/// <summary>The hero comes down in a flash of light.</summary>
[Effect(EffectType.HERO_BATTLE_SHOW)]
public sealed class HeroBattleShow : BaseShow
{
    private const float delayDuration = 0.6f;
    private const float Landing = 0.9f;
    private const string Art = "HeroBattleShow2";

    private float time;
    private int showVFXEntity;
    private Vector2 bornPos;

    public override void OnInit()
    {
        (time, showVFXEntity, bornPos) = (0, -1, Battle.PlaceOf(Caster));
        Battle.SetVisable(false, Caster);
    }

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        time += dt;
        // The view follows him already: it stays, too, whatever key is held.
        Battle.EcsCache.TransformCache.Get(Caster).position = bornPos;
        if (time < delayDuration)
            return;
        if (showVFXEntity < 0)
            showVFXEntity = Battle.CreateResContent(ResourceType.TEMPLATE, Art, ResPath.Effect, bornPos, out _);
        if (time > Landing)
            Exit();
    }

    public override void OnExit()
    {
        if (Battle.EcsCache.TransformCache.Has(Caster))
            Battle.SetVisable(true, Caster);
        if (showVFXEntity >= 0)
            Battle.Delete(showVFXEntity);
        showVFXEntity = -1;
    }
}

/// <summary>The hero takes the shape of a monster; the number is its row.</summary>
[Effect(EffectType.TRANSFORM)]
public sealed class TransformShow : BaseShow
{
    public override void OnInit() => Transform(Id);

    public override void OnExit()
    {
        // He may have turned into somebody else since.
        if (AttributeBridgeManager.Instance.transformId == Id)
            Transform(0);
    }

    private static void Transform(int shape)
    {
        AttributeBridgeManager.Instance.transformId = shape;
        GameEventMgr.Instance.Send(LobbyEventDefine.HeroTransformChange);
    }
}
