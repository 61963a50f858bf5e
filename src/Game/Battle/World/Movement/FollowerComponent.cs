namespace Vexa.Game.Battle;

/// <summary>Walks behind somebody, half a unit away, and catches up at once when left too far behind.</summary>
public sealed class FollowerComponent : Component
{
    private const float Nearness = 0.5f;
    private const float TooFar = 8;

    /// <summary>Units a second.</summary>
    [Setting] public float speed { get; set; } = 1;

    public void Follow(Node? target)
    {
        if (!target.Exists())
            return;
        var place = Node.Position.AsVector2();
        var away = place - target.Position.AsVector2();
        var goal = place - away + MathCommonFunction.Normalize(away) * Nearness;
        if (away.Length() > TooFar)
            Node.Position = Node.Position with { X = goal.X, Y = goal.Y };
        Node.Scale = new Vector2(goal.X > Node.Position.X ? -1 : 1, 1);
        Tween.StopAll(Node);
        Tween.Of(this).MoveInWorld(Node, goal, Vector2.Distance(place, goal) / speed);
    }
}
