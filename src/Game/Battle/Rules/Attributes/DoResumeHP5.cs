namespace Vexa.Game.Battle.Rules;

/// <summary>Gives the hero back a share of his health every five seconds.</summary>
public sealed class DoResumeHP5(Action<float> cure) : IFormula
{
    private const float Interval = 5;

    private float time;

    public void InvokeFormula(Attrs attributies, float dt)
    {
        time += dt;
        if (time < Interval)
            return;
        time = 0;
        cure(attributies.GetValue(AttrType.MAX_HP) * attributies.GetValue(AttrType.RESUME_HP1));
    }
}
