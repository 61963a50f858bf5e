using Vexa.Engine;
using Vexa.Engine.UI;

namespace Vexa.Framework;

/// <summary>The panel behind a node or a component of a window.</summary>
public static class SceneObjectExt
{
    /// <summary>The node as a panel; none when it lies in the scene.</summary>
    public static Panel? rectTransform(this Node obj) => obj as Panel;

    public static Panel? rectTransform(this Component obj) => obj.Node as Panel;
}
