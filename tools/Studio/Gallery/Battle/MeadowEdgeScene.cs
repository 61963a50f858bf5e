using System.Collections;
using System.Numerics;
using Vexa.Engine;

namespace Vexa.Studio;

/// <summary>The corner of the meadow in which its king lives, with the chest that a level opens there.</summary>
internal sealed class MeadowEdgeScene : IGalleryScene
{
    public string Name => "meadow-edge";

    public void Build(Scene scene)
    {
        scene.Add("Meadow").Add<BattlefieldVisit>().From = new Vector2(-5, 7);
        scene.Start(OpenChest(scene));
    }

    private static IEnumerator OpenChest(Scene scene)
    {
        yield return null;
        scene.Roots[0].FindDeep("chest")!.Active = true;
    }
}
