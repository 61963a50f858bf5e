using Vexa.Engine.Drawing;

namespace Vexa.Engine;

/// <summary>The body of a unit, which triggers notice while it is switched on; switched off, plain data.</summary>
public sealed class Box : BoxShape
{
    /// <summary>Which showing this is: a body that was hidden in between is another visitor.</summary>
    [field: NotCopied]
    internal int Visit { get; private set; }

    [field: NotCopied]
    internal bool IsListed { get; set; }

    /// <summary>Where it stands in this round of contacts.</summary>
    internal Rect Bounds { get; set; }

    protected override void OnShown()
    {
        Visit++;
        Scene.System<Contacts>().Add(this);
    }
}
