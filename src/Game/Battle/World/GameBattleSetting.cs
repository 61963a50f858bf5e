namespace Vexa.Game.Battle;

/// <summary>What kind of battle the chosen map makes it.</summary>
public sealed class GameBattleSetting : VexaSingleton<GameBattleSetting>
{
    private static readonly Vector2 DefenceView = new(0, 2);
    private static readonly Vector2 BeforeDefended = new(0, 1.2f);

    /// <summary>The map's row.</summary>
    public MapCfg SceneCfg { get; private set; } = new();

    /// <summary>Makes all draws of the next battles the same; without it each battle has its own.</summary>
    public int? Seed { get; set; }

    /// <summary>From whom the camera follows to what it shows the middle of.</summary>
    public Vector2 CameraOffset => IsDefenceMode ? DefenceView : Vector2.Zero;

    /// <summary>Where the hero starts, or stands what he defends.</summary>
    public Vector2 PlayerFirstPosition => new(SceneCfg.BornPosX, SceneCfg.BornPosY);

    /// <summary>Where the hero himself comes down: who defends something stands between it and his enemies.</summary>
    public Vector2 HeroFirstPosition => IsDefenceMode ? PlayerFirstPosition + BeforeDefended : PlayerFirstPosition;

    /// <summary>Whether the level runs on a timeline, or by waves alone.</summary>
    public SceneTimeLineType type => SceneCfg.MapFlag == ChapterFlag.DAILY_CHALLENGE ? SceneTimeLineType.Wave : SceneTimeLineType.Time;

    public bool IsDefenceMode => SceneCfg.MapFlag == ChapterFlag.DEFENCE_PLAY;

    public bool PlayerHasActiveSkill => !IsDefenceMode;

    public override void Active() => Active(AttributeBridgeManager.Instance.GetAllOutSideAttributeInfo(false).EchoInfo.MapID);

    public void Active(int mapId) => SceneCfg = TableManager.Instance.Config.InMap.Get(mapId);
}
