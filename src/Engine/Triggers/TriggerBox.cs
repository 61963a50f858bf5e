namespace Vexa.Engine;

/// <summary>
/// Tells which bodies come and go. Switched off or hidden it takes nobody in, but still tells when somebody leaves; on
/// again, it lets those inside enter anew. It sees neither layer 2 nor the boxes of nodes above it.
/// </summary>
public sealed class TriggerBox : BoxShape
{
    [NotCopied] private readonly Dictionary<Box, int> inside = [];
    [NotCopied] private readonly List<Box> leaving = [];

    public event Action<Box>? Entered;

    public event Action<Box>? Left;

    [field: NotCopied]
    internal bool IsListed { get; set; }

    /// <summary>Neither takes anybody in nor has anybody to let go.</summary>
    internal bool IsIdle => !IsShown && inside.Count == 0;

    internal void Look(List<Box> bodies)
    {
        var corners = WorldCorners;
        var bounds = corners.Bounds;
        foreach (var (body, visit) in inside)
        {
            if (!body.IsShown || body.Visit != visit || !Sees(body) || !BoxShape.Overlap(corners, body.WorldCorners))
                leaving.Add(body);
        }
        foreach (var body in leaving)
            inside.Remove(body);
        for (var i = 0; i < leaving.Count && !Gone; i++)
            Left.Raise(leaving[i]);
        leaving.Clear();
        for (var i = 0; i < bodies.Count && IsShown; i++)
        {
            var body = bodies[i];
            if (!bounds.Overlaps(body.Bounds) || !body.IsShown || inside.ContainsKey(body)
                || !Sees(body) || !BoxShape.Overlap(corners, body.WorldCorners))
                continue;
            inside.Add(body, body.Visit);
            Entered.Raise(body);
        }
    }

    protected override void OnShown()
    {
        inside.Clear();
        Scene.System<Contacts>().Add(this);
    }

    private bool Sees(Box body)
    {
        if (body.Node.Layer == Node.UnseenLayer)
            return false;
        for (var node = Node; node is not null; node = node.Parent)
        {
            if (ReferenceEquals(node, body.Node))
                return false;
        }
        return true;
    }
}
