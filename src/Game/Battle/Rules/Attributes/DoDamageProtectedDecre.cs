/*
 * Takes the frame's seconds off the protection interval while it is above zero; the last step may
 * end slightly below zero.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Lets the protection after a hit run out.</summary>
public sealed class DoDamageProtectedDecre : IFormula
{
    public static readonly DoDamageProtectedDecre Shared = new();

    public void InvokeFormula(Attrs attributies, float dt)
    {
        var left = attributies.GetValue(AttrType.DAMAGE_PROTECTED_INTERVAL);
        if (left > 0)
            attributies.SetValue(AttrType.DAMAGE_PROTECTED_INTERVAL, left - dt);
    }
}
