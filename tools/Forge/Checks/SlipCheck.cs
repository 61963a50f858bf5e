/*
 * Measures numbers against their neighbours instead of against fixed limits. Run gathers columns
 * of cells from the records and from the clips of the levels and gives each to FindStray; a cell
 * brings its own Tell, so FindStray need not know where a finding belongs. FindDip then reads
 * single fields in the order of the rows, and FindCircles follows the links between effects and
 * bullets, depth first.
 */
using System.Globalization;
using System.Reflection;
using System.Xml.Linq;
using GameConfig;
using GameConfig.Declaring;
using GameConfig.Internal;
using GameConfig.Struct;
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>
/// Finds what every rule allows and nobody can have meant: a number far from all of its like, one that breaks a rising column, and an
/// effect that leads back to itself.
/// </summary>
internal static class SlipCheck
{
    /// <summary>So many numbers make a habit.</summary>
    private const int Enough = 8;
    /// <summary>
    /// Both factors must be met: a stray is at least 15 times the size of the middle number and 5
    /// times that of its nearest neighbour, or smaller by as much.
    /// </summary>
    private const double FarFromMost = 15;
    private const double FarFromNext = 5;

    private static readonly Type[] Numbers = [typeof(int), typeof(float), typeof(double)];

    public static void Run(Inspection on)
    {
        foreach (var column in Fields(on).Concat(Clips(on)))
            FindStray(column);
        foreach (var table in on.Content.Tables.Where(static table => !table.RowType.IsDefined(typeof(UnusedAttribute))))
        {
            // IsMeasure looks at the content of the field, the second test at the field's own
            // type, since FindDip turns the whole value into one double.
            foreach (var field in DeclaredField.Of(table.RowType).Where(static field => IsMeasure(field) && Numbers.Contains(field.Field.Type)))
                FindDip(on, table, field.Field);
        }
        FindCircles(on);
    }

    /// <summary>Whether the numbers say how much, not which one.</summary>
    private static bool IsMeasure(DeclaredField field) => Numbers.Contains(field.Content) && !field.IsUnused && field.Rows.Length == 0
        && field.Sprite is null && field.Assets.Length == 0 && !field.Field.Property.IsDefined(typeof(KeyAttribute));

    /// <summary>The numbers of each field, over all rows of its table.</summary>
    private static IEnumerable<IReadOnlyList<Cell>> Fields(Inspection content) =>
        from at in content.Records
        where at.Record is not EffetInfo
        from field in DeclaredField.Of(at.Record.GetType())
        where IsMeasure(field)
        let path = at.PathTo(field.Field) + KindOf(at)
        where !field.Rules.OfType<AnySizeAttribute>().Any()
        from value in Inspection.Flatten(field.Field.Get(at.Record))
        let cell = new Cell(path, Convert.ToDouble(value, CultureInfo.InvariantCulture), advice => content.Note(at.Row, false, advice))
        group cell by (at.Row.Record.GetType(), path) into column
        select column.ToArray();

    /// <summary>Health counts in hundreds and speed in ones: what says in a row of which kind it is has its like among these.</summary>
    private static string KindOf(PlacedRecord at) =>
        string.Concat(at.Path.Length == 0 ? [] : RecordField.Of(at.Record.GetType()).Select(field => field.Get(at.Record)).OfType<System.Enum>().Select(static kind => $" {kind}"));

    /// <summary>The numbers of each setting, over the clips of all levels.</summary>
    private static IEnumerable<IReadOnlyList<Cell>> Clips(Inspection content) =>
        from level in content.All<MapCfg>().SelectMany(static map => map.TimeLineResourceID).Distinct()
        from clip in content.Assets.Xml($"TimeLine/{level}")?.Descendants("data") ?? []
        from setting in clip.Attributes()
        where double.TryParse(setting.Value, CultureInfo.InvariantCulture, out _)
        let cell = new Cell(setting.Name.LocalName, double.Parse(setting.Value, CultureInfo.InvariantCulture), advice => content.Found.Add($"{TemplateText.PlaceOf(clip)}: {advice}."))
        group cell by (clip.Parent!.Name, setting.Name) into column
        select column.ToArray();

    private static void FindStray(IReadOnlyList<Cell> column)
    {
        // Zeros are left out, since no factor can tell how far a number is from zero. Signs do not
        // count: -200 is as large as 200.
        Cell[] bySize = [.. column.Where(static cell => cell.Number != 0).OrderBy(static cell => Math.Abs(cell.Number))];
        if (bySize.Length < Enough)
            return;
        var usual = Size(bySize.Length / 2);
        // Beside seven tens, 200 is told and 100 is not: it reaches 5 times 10, but not 15 times
        // 10. Two strays of like size hide each other, as each is the other's neighbour.
        if (Size(^1) >= FarFromNext * Size(^2) && Size(^1) >= FarFromMost * usual)
            Tell(bySize[^1], Size(0), Size(^2));
        if (FarFromNext * Size(0) <= Size(1) && FarFromMost * Size(0) <= usual)
            Tell(bySize[0], Size(1), Size(^1));

        double Size(Index place) => Math.Abs(bySize[place].Number);

        static void Tell(Cell stray, double least, double most) => stray.Tell(FormattableString.Invariant(
            $"\"{stray.Path}\" is {stray.Number:0.#####}, and all others are {(least == most ? "" : $"{least:0.###} to ")}{most:0.###}"));
    }

    /// <summary>Where a column rises from row to row, and may begin anew for each group, a single row that falls out of it is a slip.</summary>
    private static void FindDip(Inspection on, AuthoredTable table, RecordField field)
    {
        double[] numbers = [.. table.Rows.Select(row => Convert.ToDouble(field.Get(row.Record), CultureInfo.InvariantCulture))];
        var (rises, groups) = (0, 0);
        var slips = new List<int>();
        for (var i = 1; i < numbers.Length; i++)
        {
            // On a fall, the numbers around it decide. In 10, 20, 5, 30 the column goes on past
            // 20, so 5 is the slip; in 10, 20, 90, 30, 40 it does not reach 90 again, but 30 fits
            // after 20, so 90 is. Otherwise a fall to the first number or below begins a new
            // group, and one that stops above it ends the search without a finding.
            if (numbers[i] > numbers[i - 1])
                rises++;
            else if (numbers[i] == numbers[i - 1])
                continue;
            else if (i + 1 == numbers.Length || numbers[i + 1] >= numbers[i - 1])
                slips.Add(i);
            else if (i == 1 || numbers[i] >= numbers[i - 2])
                slips.Add(i - 1);
            else if (numbers[i] > numbers[0])
                return;
            else
                groups++;
        }
        // More groups ask for more rises: up to two new groups need 8, four need 16. With two or
        // more slips nothing is told.
        if (rises >= Math.Max(Enough, Enough * groups / 2) && slips is [var slip])
            on.Note(table.Rows[slip], false, FormattableString.Invariant($"\"{field.Name}\" is {numbers[slip]:0.#####} and falls out of a column that rises everywhere else"));
    }

    private static void FindCircles(Inspection on)
    {
        var names = on.Content.Tables.ToDictionary(static table => table.RowType, static table => table.Name);
        // Other tables are not looked into: a link to them finds an empty sequence in the lookup,
        // and the walk ends there.
        var next = on.Records.Where(at => names[at.Row.Record.GetType()] is var name && (name.StartsWith("InEffect", StringComparison.Ordinal) || name == nameof(Tables.InBullet)))
            .ToLookup(at => new Link(names[at.Row.Record.GetType()], at.Row.Key), static at => (at.Row, To: LinksOf(at.Record)));
        var known = new HashSet<Link>();
        var path = new List<Link>();
        foreach (var start in next.Select(static links => links.Key).ToArray())
            Visit(start);

        void Visit(Link here)
        {
            // Each link is opened once, so shared branches are not walked again and the recursion
            // comes to an end.
            if (!known.Add(here))
                return;
            path.Add(here);
            foreach (var (row, to) in next[here].SelectMany(static links => links.To.Select(to => (links.Row, to))))
            {
                // The path must be asked before Visit, since known already holds the links on it
                // and Visit would return without a word. With A, B, C on the path and C leading to
                // B, the circle told is B, C, B.
                if (path.IndexOf(to) is >= 0 and var first)
                    on.Note(row, false, $"it leads back to itself and never ends: {string.Join(", ", path.Skip(first).Append(to).Select(static link => $"{link.Table} {link.Key}"))}");
                else
                    Visit(to);
            }
            path.RemoveAt(path.Count - 1);
        }
    }

    /// <summary>
    /// The table an effect points to stands in the RowAttribute on the enum member of its Type;
    /// without one it leads nowhere. Other records take the tables from the Rows of their fields
    /// and the keys from the values.
    /// </summary>
    private static IEnumerable<Link> LinksOf(BeanBase record) =>
        record is EffetInfo effect ? effect.Type.GetType().GetField($"{effect.Type}")?.GetCustomAttribute<RowAttribute>() is { } kind ? [new Link(kind.Table, effect.ID)] : []
        : from field in DeclaredField.Of(record.GetType())
          from link in field.Rows
          from value in Inspection.Flatten(field.Field.Get(record))
          select new Link(link.Table, value);

    private readonly record struct Link(string Table, object Key);

    private sealed record Cell(string Path, double Number, Action<string> Tell);
}
