using Vexa.Engine;

namespace Vexa.Studio;

/// <summary>One control or drawing feature on a stage of its own, for a person to play with and for tests to drive.</summary>
public interface IGalleryScene
{
    string Name { get; }

    /// <summary>How long the scene runs before its picture is taken.</summary>
    int StepsBeforePicture => Clocks.StepsPerSecond;

    void Build(Scene scene);
}
