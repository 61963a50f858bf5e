/*
 * Finds scenes that leave nodes, textures or sounds behind. For each scene Run opens and closes it
 * a few times, counts, does so for many rounds more, and counts again; a higher count is reported
 * and makes the exit code 1. One window host serves all scenes, so each is compared with its own
 * count from just before, not with zero.
 */
using Vexa.Engine.Drawing;
using Vexa.Engine.Hosts;
using Vexa.Engine.Sound;

namespace Vexa.Studio;

/// <summary>Opens and closes every scene of the gallery again and again, and tells what stays behind.</summary>
internal sealed class LeftoversCommand : ICommand
{
    private const int Rounds = 50;
    private const int StepsOpen = 3;

    public string Name => "leftovers";

    public string Arguments => "[SCENE]";

    public string Help => "opens and closes each gallery scene fifty times, or that one, and counts what stays behind";

    public int Run(string[] arguments)
    {
        var scenes = Found.Chosen<IGalleryScene>(arguments, static scene => scene.Name);
        if (scenes.Count == 0)
            return 2;
        using var host = new WindowHost(new HostSettings { Title = "Vexa gallery" });
        var left = 0;
        foreach (var scene in scenes)
        {
            // These two rounds come before the first count, so that what a scene loads once and
            // then keeps is in both counts and isn't taken for a leftover.
            Open(host, scene, 2);
            var before = Count(host);
            Open(host, scene, Rounds);
            var after = Count(host);
            if (!after.IsMoreThan(before))
                continue;
            left++;
            Console.WriteLine($"{scene.Name}: {before} became {after}");
        }
        Console.WriteLine(left == 0 ? "Nothing stays behind." : $"{left} scenes leave something behind.");
        return left == 0 ? 0 : 1;
    }

    private static void Open(WindowHost host, IGalleryScene scene, int rounds)
    {
        for (var round = 0; round < rounds; round++)
        {
            scene.Build(host.Scene);
            Play(host, StepsOpen);
            host.Scene.Clear();
        }
        // Some more steps after the last Clear give whatever goes away late time to do so before
        // Count looks.
        Play(host, 12);
    }

    private static void Play(WindowHost host, int steps)
    {
        for (var end = host.Scene.StepNumber + steps; host.Scene.StepNumber < end;)
            host.Turn();
    }

    private static Leftovers Count(WindowHost host) => new(host.Scene.NodeCount, Texture.LiveCount, host.TextureCount, SoundClip.LiveCount);

    private readonly record struct Leftovers(int Nodes, int Textures, int TexturesOnTheCard, int Sounds)
    {
        /// <summary>
        /// One higher number is enough, and a lower one doesn't make up for it: 9 nodes and 5
        /// textures are more than 10 nodes and 4 textures.
        /// </summary>
        public bool IsMoreThan(Leftovers other) =>
            Nodes > other.Nodes || Textures > other.Textures || TexturesOnTheCard > other.TexturesOnTheCard || Sounds > other.Sounds;
    }
}
