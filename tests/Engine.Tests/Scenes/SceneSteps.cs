namespace Vexa.Engine.Tests;

/// <summary>Lets a scene run on by hand, as a headless host does.</summary>
internal static class SceneSteps
{
    public static void Steps(this Scene scene, int count)
    {
        for (var i = 0; i < count; i++)
            scene.Step();
    }

    public static void StepSeconds(this Scene scene, double seconds) => scene.Steps((int)Math.Round(seconds * Clocks.StepsPerSecond));
}
