namespace Vexa.Engine;

/// <summary>The nodes below an animator that the clips of its template move; "." is the node itself.</summary>
internal sealed class NodeStage(Node top, ClipSet clips, Figure? figure) : Stage
{
    private readonly List<NodeTarget> targets = [];
    private TargetPose[] pose = [];
    private TargetPose[]? spare;
    private bool isSettled = true;

    public override BoundTrack[] Bind(Clip clip) => clips.Clips.Contains(clip) ? base.Bind(clip) : [];

    /// <summary>Places the nodes as the player has them now. Once all clips stand still, others may move the nodes.</summary>
    public void Show(ClipPlayer player)
    {
        if (player.IsStill && isSettled)
            return;
        isSettled = player.IsStill;
        player.BindAll(this);
        if (pose.Length != targets.Count)
            (pose, spare) = (new TargetPose[targets.Count], null);
        Array.Fill(pose, TargetPose.Rest);
        player.Pose(this, pose, ref spare);
        for (var i = 0; i < pose.Length; i++)
            targets[i].Show(pose[i]);
    }

    /// <summary>Puts everything back as it was without a clip.</summary>
    public void Rest()
    {
        isSettled = true;
        foreach (var target in targets)
            target.Show(TargetPose.Rest);
    }

    protected override int Find(string path, ClipProperty property)
    {
        if (figure?.Rig?.Knows(path) == true)
            return -1;
        var node = path == "." ? top : top.Find(path);
        if (!node.Exists())
            return -1;
        var index = targets.FindIndex(target => ReferenceEquals(target.Node, node));
        if (index < 0)
        {
            index = targets.Count;
            targets.Add(new NodeTarget(node));
        }
        targets[index].Use(property);
        return index;
    }
}
