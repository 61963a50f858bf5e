namespace Vexa.Forge;

/// <summary>Knows which fields a class gets from all of its templates, and shares with the classes derived from it.</summary>
internal sealed class ClassFields
{
    private readonly Dictionary<string, GameClass> classes;
    private readonly ILookup<string, BoundTemplate> looks;

    public ClassFields(Dictionary<string, GameClass> classes, ILookup<string, BoundTemplate> looks, List<string> mistakes)
    {
        (this.classes, this.looks) = (classes, looks);
        foreach (var type in classes.Values)
            FindContradictions(type, mistakes);
    }

    public bool HasHeirs(GameClass type) => classes.Values.Any(other => other.Base == type.Name);

    /// <summary>The fields that no class above has declared already.</summary>
    public IEnumerable<BoundField> DeclaredIn(GameClass type)
    {
        var inherited = new HashSet<string>();
        for (var above = type; classes.TryGetValue(above.Base, out var next) && next != type; above = next)
            inherited.UnionWith(FieldsOf(next.Name).Select(static field => field.Name));
        return FieldsOf(type.Name).Where(field => !inherited.Contains(field.Name));
    }

    /// <summary>All fields of the class's own templates, with the places of their nodes and whether each template has one.</summary>
    public IEnumerable<(BoundField Field, string[] Paths, bool IsEverywhere)> BoundIn(GameClass type) =>
        looks[type.Name].SelectMany(static look => look.Fields).GroupBy(static field => field.Name).Select(twins =>
            (twins.First(), twins.Select(static twin => twin.Path).Distinct().ToArray(), twins.Count() == looks[type.Name].Count()));

    /// <summary>A template of the class, or of one derived from it, in which the field has no node.</summary>
    public string? TemplateWithout(GameClass type, string field) =>
        AllLooks(type).FirstOrDefault(look => look.Fields.All(known => known.Name != field))?.Path;

    private IEnumerable<BoundField> FieldsOf(string type) =>
        looks[type].SelectMany(static look => look.Fields).DistinctBy(static field => field.Name);

    private IEnumerable<BoundTemplate> AllLooks(GameClass type) =>
        looks[type.Name].Concat(classes.Values.Where(heir => heir.Base == type.Name && heir != type).SelectMany(AllLooks));

    private void FindContradictions(GameClass type, List<string> mistakes)
    {
        foreach (var twins in AllLooks(type).SelectMany(static look => look.Fields).GroupBy(static field => field.Name))
        {
            var first = twins.First();
            if (twins.FirstOrDefault(twin => twin.Type != first.Type) is { } other)
                mistakes.Add($"{other.Place}: {other.Name} is of the kind {other.Type} here, but {first.Type} at {first.Place}; both fill one field of {type.Name}.");
        }
    }
}
