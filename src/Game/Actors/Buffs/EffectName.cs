namespace Vexa.Game.Actors;

/// <summary>Rows of the actor framework write "0" or "-1" where there is no effect.</summary>
internal static class EffectName
{
    public static bool IsSet(string name) => name is not ("" or "0" or "-1");
}
