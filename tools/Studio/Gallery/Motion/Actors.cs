using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;

namespace Vexa.Studio;

/// <summary>Baked figures for the stage.</summary>
internal static class Actors
{
    /// <summary>A figure by its folder, such as "Hero/Swordsman"; heroes hold their weapons.</summary>
    public static Animator Place(Scene scene, string name, Vector2 place, float scale = 1)
    {
        var top = new Node(name) { LocalPosition = new Vector3(place, 0), Scale = new Vector2(scale) };
        var figure = new Node("Skeleton", top).Add<Figure>();
        figure.Data = Baked.Find<FigureData>($"ArtRaw/Skeleton/{name}/{name[(name.IndexOf('/') + 1)..]}_SkeletonData");
        Arm(figure);
        var animator = top.Add<Animator>();
        animator.Entry = "idle";
        scene.Add(top);
        return animator;
    }

    /// <summary>Gives a figure the weapons that it usually holds.</summary>
    public static void Arm(Figure figure)
    {
        foreach (var (slot, weapon) in figure.Data!.Held)
            figure.PutIn(slot, new FigurePart((Sprite)Baked.Finder.Find(typeof(Sprite), weapon)!, FigurePart.WeaponScale));
    }
}
