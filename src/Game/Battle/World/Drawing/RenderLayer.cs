namespace Vexa.Game.Battle;

/// <summary>What lies over what on the battlefield, from the ground up.</summary>
public enum RenderLayer
{
    BackGroud,
    Item,
    BackGroudEffect,
    MoveBackGroudEffect,
    SpecialItem,
    Character,
    Weapon,
    Buff,
    Boss,
    Bullet,
    Follower,
    Effect,
    Text,
    State,
    Blood,
}
