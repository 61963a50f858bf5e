namespace Vexa.Game.Flow;

/// <summary>Events of the application shell.</summary>
public static class GameEnterEvent
{
    /// <summary>Asks for another entry; takes the <see cref="GameEnterDefine"/>.</summary>
    public static readonly EventId<GameEnterDefine> OnChangeEnter = new("GameEnterEvent.OnChangeEntry");
}
