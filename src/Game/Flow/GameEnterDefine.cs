namespace Vexa.Game.Flow;

/// <summary>The modes of the application, one of which is current.</summary>
public enum GameEnterDefine { Lobby, Battle, Ceremony, ActionRPGBattleEntry }
