using System.Reflection;

namespace Vexa.Engine;

/// <summary>A call that a template binds by name: a component of the same tree and one of its methods without arguments.</summary>
public sealed class BoundCall
{
    private readonly MethodInfo method;
    private Action? call;

    internal BoundCall(Component target, MethodInfo method) => (Target, this.method) = (target, method);

    public Component Target { get; }

    /// <summary>Calls the method; when that fails, it is logged.</summary>
    public void Invoke()
    {
        if (Target.Exists())
            (call ??= method.CreateDelegate<Action>(Target)).Raise();
    }

    /// <summary>The same call to another component; answers with <paramref name="known"/> where that is the one.</summary>
    internal BoundCall With(Component target, BoundCall? known) =>
        known is not null && ReferenceEquals(known.Target, target) && known.method == method ? known : new BoundCall(target, method);
}
