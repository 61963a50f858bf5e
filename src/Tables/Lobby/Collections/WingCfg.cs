namespace GameConfig.External;

/// <summary>A star of one pair of wings; star 0 tells what they are.</summary>
public sealed class WingCfg : CollectionStar
{
    /// <summary>The wings.</summary>
    public int WingId { get; init; }

    public override int ItemId => WingId;

    [Unused]
    public string IconBg { get; init; } = "";

    /// <summary>Their figure; the last star with one is worn.</summary>
    [Asset("Prefab/Wing/{0}", OrNone = true)]
    public string Spine { get; init; } = "";

    [Unused]
    public float SceneScale { get; init; }
}
