/*
 * Judges the content by the attributes declared on its types. Run sends the fields of each placed
 * record through Judge, which tries their rules and passes enum values on to Choose; then Compare
 * looks for twin rows in tables whose row type carries DistinctAttribute. Findings are left with
 * the Inspection, where true as the second argument of Note means that nothing is wrong.
 */
using System.Reflection;
using GameConfig;
using GameConfig.Declaring;

namespace Vexa.Forge;

/// <summary>Asks the rules that stand beside the fields of each row type.</summary>
internal static class RuleCheck
{
    public static void Run(Inspection on)
    {
        foreach (var at in on.Records)
        {
            foreach (var field in DeclaredField.Of(at.Record.GetType()))
                Judge(on, at, field);
        }

        foreach (var table in on.Content.Tables)
        {
            if (table.RowType.GetCustomAttribute<DistinctAttribute>() is { } twins)
                Compare(on, table, twins.Fields);
        }
    }

    private static void Compare(Inspection on, AuthoredTable table, IReadOnlyList<string> fields)
    {
        var seen = new Dictionary<string, object>();
        foreach (var row in table.Rows)
        {
            var looks = string.Join('|', RecordField.Of(table.RowType).Where(field => fields.Contains(field.Name)).Select(field => field.Get(row.Record)));
            // The first row keeps its place in the dictionary, so a third twin is told of the
            // first, not of the second.
            if (!seen.TryAdd(looks, row.Key))
                on.Note(row, false, $"players cannot tell it from row {seen[looks]}: give it another {string.Join(" or ", fields.Select(static field => $"\"{field}\""))}");
        }
    }

    private static void Judge(Inspection on, PlacedRecord at, DeclaredField field)
    {
        if (field.IsUnused)
            on.Remark(at.Row, field.IsLeftOut(at.Record), $"nothing reads \"{at.PathTo(field.Field)}\"; leave it out");
        if (field.IsUnused || field.Field.Get(at.Record) is not { } value)
            return;

        foreach (var rule in field.Rules)
        {
            if (rule.Judge(value, at.Record) is { } fault)
                on.Note(at.Row, false, $"\"{at.PathTo(field.Field)}\" {fault}");
        }

        foreach (var choice in Inspection.Flatten(value).OfType<System.Enum>())
            Choose(on, at, field, choice);
    }

    private static void Choose(Inspection on, PlacedRecord at, DeclaredField field, System.Enum choice)
    {
        var kind = choice.GetType();
        // A number without a member prints as digits and combined flags as "A, B", so neither
        // finds a field; after that only types with FlagsAttribute pass.
        if (kind.GetField($"{choice}") is { } member)
            on.Note(at.Row, !member.IsDefined(typeof(UnusedAttribute)), $"\"{at.PathTo(field.Field)}\": {choice} does nothing; take another");
        else
            on.Note(at.Row, kind.IsDefined(typeof(FlagsAttribute)), $"\"{at.PathTo(field.Field)}\" must name one of {string.Join(", ", System.Enum.GetNames(kind))}");
    }
}
