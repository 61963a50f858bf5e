namespace Vexa.Game.Player;

/// <summary>What of a player's progress has changed.</summary>
public enum PlayerFiled { Chapter, UnLockChapter }
