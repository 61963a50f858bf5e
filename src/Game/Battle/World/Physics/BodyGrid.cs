namespace Vexa.Game.Battle;

/// <summary>
/// Files bodies into cells of one unit, anew each frame, and finds those whose boxes overlap. The cells count from
/// the middle of the active area, so there are never more of them than it covers.
/// </summary>
internal sealed class BodyGrid
{
    /// <summary>Whoever comes later touches nobody there, since the work grows with the square. The densest fights stay well below.</summary>
    private const int MostInCell = 256;

    private Body[] bodies = new Body[1024];
    private BodyShape[] shapes = new BodyShape[1024];
    private int[] starts = [];
    private int[] ends = [];
    private int[] members = new int[4096];

    /// <summary>The layers of whoever is in the cell that is looked at: most of a crowd are shots, which don't meet each other.</summary>
    private readonly int[] layersInCell = new int[MostInCell];
    private int bodyCount;
    private int columns;
    private int rows;
    private int firstColumn;
    private int firstRow;
    private Vector2 centre;
    private Vector2 min;
    private Vector2 max;
    private bool knowsAll;
    private bool hasSaidFull;

    /// <summary>Pairs of bodies whose boxes overlap and whose layers meet, each once; valid after <see cref="FindPairs"/>.</summary>
    public List<(int A, int B)> Pairs { get; } = new(4096);

    public void Begin(AABB area)
    {
        (centre, min, max, knowsAll) = (area.Centre, area.Min, area.Max, false);
        firstColumn = (int)MathF.Floor(area.Min.X - centre.X);
        firstRow = (int)MathF.Floor(area.Min.Y - centre.Y);
        columns = (int)MathF.Floor(area.Max.X - centre.X) - firstColumn + 1;
        rows = (int)MathF.Floor(area.Max.Y - centre.Y) - firstRow + 1;
        var cells = columns * rows + 1;
        if (starts.Length < cells)
            (starts, ends) = (new int[cells], new int[cells]);
        Array.Clear(starts, 0, cells);
        bodyCount = 0;
        Pairs.Clear();
    }

    /// <summary>Takes in a body that lies at least partly in the area.</summary>
    public void Add(int entity, AABB box, in BodyShape shape, int layer, int meets, bool isStatic)
    {
        if (bodyCount == bodies.Length)
        {
            Array.Resize(ref bodies, bodyCount * 2);
            Array.Resize(ref shapes, bodyCount * 2);
        }
        shapes[bodyCount] = shape;
        ref var body = ref bodies[bodyCount++];
        body.Min = box.Min;
        body.Max = box.Max;
        body.Entity = entity;
        body.Layer = 1 << layer;
        body.Meets = meets;
        body.IsStatic = isStatic;
        body.Left = ColumnAt(box.Min.X);
        body.Right = ColumnAt(box.Max.X);
        body.Bottom = RowAt(box.Min.Y);
        body.Top = RowAt(box.Max.Y);
        for (var row = body.Bottom; row <= body.Top; row++)
        {
            for (var column = body.Left; column <= body.Right; column++)
                starts[row * columns + column]++;
        }
    }

    public void FindPairs()
    {
        knowsAll = true;
        FillCells();
        for (var row = 0; row < rows; row++)
        {
            for (var column = 0; column < columns; column++)
            {
                var cell = row * columns + column;
                FindPairs(members.AsSpan(starts[cell], starts[cell + 1] - starts[cell]), column, row);
            }
        }
    }

    /// <summary>Bodies in the cell at a point of the world, as they were filed last.</summary>
    public ReadOnlySpan<int> BodiesAt(Vector2 point)
    {
        var cell = RowAt(point.Y) * columns + ColumnAt(point.X);
        return members.AsSpan(starts[cell], starts[cell + 1] - starts[cell]);
    }

    /// <summary>
    /// Adds all bodies whose boxes overlap this one, as they were filed last. False when the grid can't tell, because the box
    /// reaches beyond the active area or a cell is too full.
    /// </summary>
    public bool TryFind(Vector2 from, Vector2 to, List<int> found)
    {
        if (!knowsAll || from.X < min.X || from.Y < min.Y || to.X > max.X || to.Y > max.Y)
            return false;
        var (left, bottom, right, top) = (ColumnAt(from.X), RowAt(from.Y), ColumnAt(to.X), RowAt(to.Y));
        for (var row = bottom; row <= top; row++)
        {
            for (var column = left; column <= right; column++)
            {
                var cell = row * columns + column;
                for (var i = starts[cell]; i < starts[cell + 1]; i++)
                {
                    ref readonly var body = ref bodies[members[i]];
                    if (body.Max.X >= from.X && body.Min.X <= to.X && body.Max.Y >= from.Y && body.Min.Y <= to.Y
                        && Math.Max(body.Left, left) == column && Math.Max(body.Bottom, bottom) == row)
                        found.Add(body.Entity);
                }
            }
        }
        return true;
    }

    public int EntityOf(int body) => bodies[body].Entity;

    /// <summary>The index of its layer.</summary>
    public int LayerOf(int body) => BitOperations.Log2((uint)bodies[body].Layer);

    /// <summary>The shape with which a body was filed.</summary>
    public ref readonly BodyShape ShapeOf(int body) => ref shapes[body];

    private int ColumnAt(float x) => Math.Clamp((int)MathF.Floor(x - centre.X) - firstColumn, 0, columns - 1);

    private int RowAt(float y) => Math.Clamp((int)MathF.Floor(y - centre.Y) - firstRow, 0, rows - 1);

    /// <summary>Lays the cells out in one list, as long as each has bodies, and fills them.</summary>
    private void FillCells()
    {
        var sum = 0;
        var cells = columns * rows;
        for (var cell = 0; cell < cells; cell++)
        {
            var count = starts[cell];
            if (count > MostInCell)
                SayFull();
            starts[cell] = ends[cell] = sum;
            sum += Math.Min(count, MostInCell);
        }
        starts[cells] = sum;
        if (members.Length < sum)
            members = new int[sum * 2];
        for (var index = 0; index < bodyCount; index++)
        {
            ref readonly var body = ref bodies[index];
            for (var row = body.Bottom; row <= body.Top; row++)
            {
                for (var cell = row * columns + body.Left; cell <= row * columns + body.Right; cell++)
                {
                    if (ends[cell] < starts[cell + 1])
                        members[ends[cell]++] = index;
                }
            }
        }
    }

    private void FindPairs(ReadOnlySpan<int> cell, int column, int row)
    {
        var layers = 0;
        for (var i = 0; i < cell.Length; i++)
            layers |= layersInCell[i] = bodies[cell[i]].Layer;
        for (var i = 0; i < cell.Length - 1; i++)
        {
            ref readonly var a = ref bodies[cell[i]];
            if ((a.Meets & layers) == 0)
                continue;
            for (var j = i + 1; j < cell.Length; j++)
            {
                if ((a.Meets & layersInCell[j]) == 0)
                    continue;
                ref readonly var b = ref bodies[cell[j]];
                if ((b.Meets & a.Layer) != 0
                    && a.Max.X >= b.Min.X && a.Min.X <= b.Max.X && a.Max.Y >= b.Min.Y && a.Min.Y <= b.Max.Y
                    && Math.Max(a.Left, b.Left) == column && Math.Max(a.Bottom, b.Bottom) == row
                    && !(a.IsStatic && b.IsStatic))
                    Pairs.Add((cell[i], cell[j]));
            }
        }
    }

    private void SayFull()
    {
        if (!hasSaidFull)
            Log.Error("超过了检测个数，不再进行检测");
        (hasSaidFull, knowsAll) = (true, false);
    }

    /// <summary>What finding pairs needs to know of a body, side by side in memory.</summary>
    private struct Body
    {
        public Vector2 Min;
        public Vector2 Max;
        public int Entity;
        public int Layer;
        public int Meets;
        public int Left;
        public int Right;
        public int Bottom;
        public int Top;
        public bool IsStatic;
    }
}
