using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>What stands in the scene when the game starts: the framework's components with their settings.</summary>
public static class LaunchScene
{
    public static void Open()
    {
        var template = BuiltInResources.Load<Template>("Loading/Launch") ?? throw new FrameworkException("The launch scene is missing.");
        foreach (var part in template.Make(GameRun.Scene).Children.ToArray())
            part.SetParent(null);
    }
}
