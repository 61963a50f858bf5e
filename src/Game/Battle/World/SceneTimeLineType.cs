namespace Vexa.Game.Battle;

/// <summary>What drives a level.</summary>
public enum SceneTimeLineType { Time, Wave }
