namespace Vexa.Game.Battle;

/// <summary>Which monsters a clip makes, how fast, and where.</summary>
public sealed class GenMonsterData
{
    /// <summary>A name out of the map's monster groups, or the id of a monster.</summary>
    [Setting] public string name { get; init; } = "";

    [Setting] public PositionType positionType { get; init; }

    /// <summary>Nobody new comes while <see cref="amountLimit"/> monsters are alive.</summary>
    [Setting] public bool checkAmount { get; init; }

    /// <summary>Those who die are replaced, at most <see cref="amountLimit"/> a frame.</summary>
    [Setting] public bool autoFill { get; init; }

    [Setting] public int amountLimit { get; init; }

    /// <summary>Seconds between two monsters; 0 makes them all at once.</summary>
    [Setting] public float interval { get; init; }

    /// <summary>Seconds after the last one until it all starts over.</summary>
    [Setting] public float loopInterval { get; init; }

    [Setting] public int count { get; init; }

    [Setting] public Shape shape { get; init; }

    /// <summary>For a circle, with the next three; angles are degrees from the top.</summary>
    [Setting] public float radius { get; init; }
    [Setting] public float startAngle { get; init; }
    [Setting] public float endAngle { get; init; }
    [Setting] public bool clockwise { get; init; }

    /// <summary>Both ends of a line.</summary>
    [Setting] public Vector2 startPoint { get; init; }
    [Setting] public Vector2 endPoint { get; init; }

    /// <summary>For a random place round the centre, with the next three.</summary>
    [Setting] public float minAngle { get; init; }
    [Setting] public float maxAngle { get; init; }
    [Setting] public float minRadius { get; init; }
    [Setting] public float maxRadius { get; init; }

    /// <summary>For the edge of a rectangle.</summary>
    [Setting] public float rectWidth { get; init; }
    [Setting] public float rectHeight { get; init; }

    /// <summary>For a random place in a rectangle.</summary>
    [Setting] public Vector2 leftTopPoint { get; init; }
    [Setting] public Vector2 rightBottomPoint { get; init; }

    /// <summary>They look where <see cref="rotation"/> says.</summary>
    [Setting] public bool setRotation { get; init; }
    [Setting] public float rotation { get; init; }

    [Setting] public List<AttrRatio> attrRatio { get; init; } = [];

    /// <summary>Where the monster of that number appears, seen from the centre.</summary>
    public Vector2 Offset(int number, SharedRandom random)
    {
        var share = number / (float)count;
        return shape switch
        {
            Shape.Circle => OnCircle(radius, float.Lerp(startAngle, endAngle, share) * (clockwise ? 1 : -1)),
            Shape.RadomCircle => OnCircle(random.NextFloat(minRadius, maxRadius), random.NextFloat(minAngle, maxAngle)),
            Shape.Line => Vector2.Lerp(startPoint, endPoint, share),
            Shape.Rect => OnRectangle(share, new Vector2(rectWidth, rectHeight)),
            Shape.RandomRect => new Vector2(random.NextFloat(leftTopPoint.X, rightBottomPoint.X), random.NextFloat(rightBottomPoint.Y, leftTopPoint.Y)),
            _ => Vector2.Zero,
        };
    }

    /// <summary>A point of a circle; degrees count clockwise from the top.</summary>
    public static Vector2 OnCircle(float radius, float degrees)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        return radius * new Vector2(sin, cos);
    }

    /// <summary>A point on the edge of a rectangle, clockwise from its upper left corner; each side takes a quarter of the way.</summary>
    public static Vector2 OnRectangle(float share, Vector2 size) => size * (share switch
    {
        < 0.25f => new Vector2(4 * share - 0.5f, 0.5f),
        < 0.5f => new Vector2(0.5f, 1.5f - 4 * share),
        < 0.75f => new Vector2(2.5f - 4 * share, -0.5f),
        _ => new Vector2(-0.5f, 4 * share - 3.5f),
    });
}
