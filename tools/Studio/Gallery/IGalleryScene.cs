using Vexa.Engine;

namespace Vexa.Studio;

/// <summary>One control or drawing feature on a stage of its own, for a person to play with and for tests to drive.</summary>
public interface IGalleryScene
{
    string Name { get; }

    void Build(Scene scene);
}
