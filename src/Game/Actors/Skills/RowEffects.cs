namespace Vexa.Game.Actors;

/// <summary>Shows the effects that rows name. They write "0", "-1" or nothing where there is none.</summary>
internal static class RowEffects
{
    public static bool IsSet(string name) => name is not ("" or "0" or "-1");

    /// <summary>Answers the effect's number, 0 for none.</summary>
    public static int ShowEffect(
        this KovraPlayerControl actor, string name, Node? parent, Vector2 place = default, Vector3 angles = default, float delay = 0) =>
        IsSet(name) ? actor.PlayerEffectControl.PlayEffect(name + AssetEndings.Template, parent, new Vector3(place, DepthOf(parent, place)), angles, delay) : 0;

    /// <summary>Out in the world, effects lie among the figures: over those who stand higher up, under those who stand lower.</summary>
    private static float DepthOf(Node? parent, Vector2 place) => parent is null ? FieldDepth.OfHeight(place.Y) : 0;
}
