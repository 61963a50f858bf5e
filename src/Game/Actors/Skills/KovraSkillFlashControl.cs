using CManager;

namespace Vexa.Game.Actors;

/// <summary>Shoots up into the air and comes down in the middle of the stage.</summary>
public sealed class KovraSkillFlashControl : KovraSkillSubControl
{
    private const float Height = 1000, Rise = 0.5f;

    /// <summary>Only the figure rises: the caster's place is on the ground, where the camera looks.</summary>
    private Node? Figure => Player.PlayerModelRoot.OrNone();

    public override void RecoverManager()
    {
        if (Figure is { } figure)
        {
            Tween.StopAll(figure);
            figure.LocalPosition = Vector3.Zero;
        }
        base.RecoverManager();
    }

    internal override void Pause(bool isPaused)
    {
        base.Pause(isPaused);
        if (Figure is { } figure)
            Tween.PauseAll(figure, isPaused);
    }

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
        if (Figure is { } figure)
            Tween.Of(figure).Move(figure, new Vector2(0, Height), Rise);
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
