namespace Vexa.Game.Battle;

/// <summary>What the curves of the battle are for.</summary>
public enum BattleCurve
{
    TEXT_SCALE = 0,
    DAMAGE_COLOR_LERP = 1,
    DAMAGE_EXTRUSION = 2,
    ITEM_DROP_EFFECT_OFFSET = 3,
    CAMERA_SHAKE = 4,
}
