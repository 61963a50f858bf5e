/*
 * Builds a grid with a row for each entry of Rows and nine columns. Each cell gets its own
 * animator, which starts the row's clip; all but the last column are then moved on by eighths of
 * the clip and frozen, so a row reads as a strip of stills beside one live figure.
 */
using System.Numerics;
using Vexa.Engine;

namespace Vexa.Studio;

/// <summary>Clips of the swordsman and his enemies, each at eight moments from left to right; the last column moves.</summary>
internal sealed class ClipScene : IGalleryScene
{
    private const int Moments = 8;

    private static readonly (string Figure, string Clip, float Scale)[] Rows =
    [
        ("Hero/Swordsman", "idle", 1), ("Hero/Swordsman", "move", 1), ("Hero/Swordsman", "attack", 1), ("Monster/Slime", "move", 1), ("Monster/ToadKing", "attack", 0.4f),
    ];

    public string Name => "clips";

    public void Build(Scene scene)
    {
        Stage.AddCamera(scene);
        for (var row = 0; row < Rows.Length; row++)
        {
            for (var column = 0; column <= Moments; column++)
            {
                var animator = Actors.Place(scene, Rows[row].Figure, new Vector2(-8.6f + column * 2.15f, 3.1f - row * 1.95f), Rows[row].Scale);
                animator.Player.Play(Rows[row].Clip, loops: true, mix: 0);
                if (column == Moments)
                    continue;
                // Play has to come first, as this moves the clip that it started. Column 0 stays
                // at the start, column 4 stands at half the length and column 7 at seven eighths.
                animator.Player.Advance(animator.Player.Find(Rows[row].Clip)!.Length * column / Moments);
                animator.Speed = 0;
            }
        }
    }
}
