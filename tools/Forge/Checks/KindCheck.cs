namespace Vexa.Forge;

/// <summary>Names rows whose kind of effect, skill, condition … no class of the game carries out.</summary>
internal static class KindCheck
{
    /// <param name="known">The kinds that have a class. A family of which none has one is passed over.</param>
    public static void Run(Inspection on, IReadOnlySet<System.Enum> known)
    {
        var families = known.Select(static kind => kind.GetType()).ToHashSet();
        foreach (var at in on.Records)
        {
            foreach (var field in DeclaredField.Of(at.Record.GetType()).Where(field => !field.IsUnused && families.Contains(field.Content)))
            {
                foreach (var kind in Inspection.Flatten(field.Field.Get(at.Record)).Cast<System.Enum>())
                    on.Note(at.Row, known.Contains(kind) || $"{kind}" == "NONE", $"\"{at.PathTo(field.Field)}\": no class of the game does {kind}");
            }
        }
    }
}
