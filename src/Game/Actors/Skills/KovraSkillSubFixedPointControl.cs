using CManager;

namespace Vexa.Game.Actors;

/// <summary>Stands still and works at its moments, until the animation is over.</summary>
public sealed class KovraSkillSubFixedPointControl : KovraSkillSubControl
{
    private const float AtOnce = 0.001f;

    protected override void Cast()
    {
        ShowCast(0);
        var length = Player.Player2DAnimControl.GetAnimationClipLenByClipName(Animation);
        if (length <= AtOnce)
            OutLogManager.Instance.LogError("动画为空，无法正常播放动画，技能受此影响 skillShowCfg.castring_anim_enum：" + Show.CastringAnimEnum);
        After(length, Finish);
        foreach (var delay in CastPoints)
        {
            if (delay > AtOnce)
                After(delay, Work);
            else if (IsActivity)
                Work();
        }
    }

    private void Work()
    {
        if (!Summon())
            HitAround(Player.Place);
    }
}
