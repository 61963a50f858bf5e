namespace Vexa.Game.Actors;

/// <summary>Named values that the parts of a mind share.</summary>
public sealed class Blackboard : Component
{
    private readonly Dictionary<string, object> variables = [];

    /// <summary>The variable of that name, made when first asked for.</summary>
    public T GetVariable<T>(string name) where T : class, new()
    {
        if (!variables.TryGetValue(name, out var variable))
            variables.Add(name, variable = new T());
        return (T)variable;
    }
}
