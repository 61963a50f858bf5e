using CManager;

namespace Vexa.Game.Actors;

/// <summary>Stands still and works at its moments, until the animation is over.</summary>
public sealed class KovraSkillSubFixedPointControl : KovraSkillSubControl
{
    protected override void Cast()
    {
        ShowCast(0);
        if (Player.Player2DAnimControl.GetAnimationClipLenByClipName(Animation) <= AtOnce)
            OutLogManager.Instance.LogError("动画为空，无法正常播放动画，技能受此影响 skillShowCfg.castring_anim_enum：" + Show.CastringAnimEnum);
        WorkAtCastPoints(Work);
    }

    private void Work()
    {
        if (!Summon())
            HitAround(Player.Place);
    }
}
