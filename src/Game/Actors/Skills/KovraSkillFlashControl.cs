using System.Numerics;
using CManager;

namespace Vexa.Game.Actors;

/// <summary>Shoots up into the air and comes down in the middle of the stage.</summary>
public sealed class KovraSkillFlashControl : KovraSkillMoveControl
{
    private const float Height = 1000, Rise = 0.5f;

    protected override void Cast()
    {
        ShowCast(Show.CastringEffectPlayDelay);
        if (CastPoints.Any())
        {
            After(CastPoints.First(), Leave);
            return;
        }
        OutLogManager.Instance.LogError("闪现技能需要拥有get_cast_point");
        Finish();
    }

    private void Leave()
    {
        Move(Player.Place + new Vector2(0, Height), Rise);
        After(Rise, Arrive);
    }

    private void Arrive()
    {
        var place = RPG.SceneManager.SceneInitPos;
        Player.PlayerNavControl.SetRootPos(place);
        ShowArrival(place);
        HitAround(place);
        if (IsActivity)
            Finish();
    }
}
