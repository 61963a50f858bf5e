namespace Vexa.Game.Battle;

/// <summary>Numbers that the battle agrees on.</summary>
public static class BattleDefine
{
    /// <summary>What the curves of the battle are for.</summary>
    public enum Curve
    {
        TEXT_SCALE = 0,
        DAMAGE_COLOR_LERP = 1,
        DAMAGE_EXTRUSION = 2,
        ITEM_DROP_EFFECT_OFFSET = 3,
        CAMERA_SHAKE = 4,
    }
}
