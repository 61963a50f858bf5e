using System.Numerics;
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>
/// Reads the text that makes a drawing a puppet: "ground", "bone", "slot", "mount", "skin", "clips" and "clip" lines,
/// with places as they stand in the drawing. "like" takes all of that from another puppet, and its drawing if there is none beside the text.
/// </summary>
public sealed class PuppetText
{
    private const int DeepestText = 8;

    private readonly List<FigureBone> bones = [];
    private readonly List<Vector2> joints = [];
    private readonly List<FigureSlot> slots = [];
    private readonly List<FigureMount> mounts = [];
    private readonly Dictionary<string, string> skins = [];
    private readonly Dictionary<string, Clip> clips = [];
    private readonly List<string> files = [];
    private Vector2 ground;
    private readonly Dictionary<string, string> colours = [];
    private readonly HashSet<string> ownColours = [];
    private readonly Dictionary<string, string> held = [];
    private ClipText? open;
    private string? drawing;
    private int depth;

    public PuppetText(string path)
    {
        Path = path;
        Read(path);
    }

    public string Path { get; }

    public string Name => System.IO.Path.GetFileNameWithoutExtension(Path);

    /// <summary>It lies among the monsters and has a body.</summary>
    public bool IsMonster => Body is not null && System.IO.Path.GetFileName(System.IO.Path.GetDirectoryName(System.IO.Path.GetDirectoryName(Path))) == "Monster";

    public IReadOnlyList<FigureBone> Bones => bones;
    public IReadOnlyList<FigureSlot> Slots => slots;
    public IReadOnlyList<FigureMount> Mounts => mounts;

    /// <summary>Drawings of the skins by name.</summary>
    public IReadOnlyDictionary<string, string> Skins => skins;

    public IEnumerable<Clip> Clips => clips.Values;

    public string Drawing => drawing ?? System.IO.Path.ChangeExtension(Path, ".svg");

    /// <summary>Looks of the palette, or colours, that the drawing wears in place of its own.</summary>
    public IReadOnlyDictionary<string, string> Colours => colours;

    /// <summary>Those that the text itself exchanges: its kin's may have been for another drawing.</summary>
    public IReadOnlySet<string> OwnColours => ownColours;

    /// <summary>What it usually holds, by slot.</summary>
    public IReadOnlyDictionary<string, string> Held => held;

    /// <summary>What can be hit, standing on the ground; none for a puppet that nobody fights.</summary>
    public Vector2? Body { get; private set; }

    /// <summary>How wide its shadow is.</summary>
    public float Shadow { get; private set; }

    /// <summary>How high the middle of its body is above the ground.</summary>
    public float BodyHeight { get; private set; }

    /// <summary>The clips that crowds show as frames.</summary>
    public IReadOnlyList<string> CrowdClips { get; private set; } = [];

    /// <summary>The text itself and all that it takes in.</summary>
    public IReadOnlyList<string> Files => files;

    /// <summary>Where a bone lies in the drawing.</summary>
    public Vector2 JointOf(int bone) => joints[bone];

    private void Read(string path)
    {
        if (++depth > DeepestText)
            throw new FormatException("this text takes in itself");
        files.Add(path);
        TextLine.ReadAll(path, (words, isIndented) =>
        {
            if (isIndented)
                AddTrack(words);
            else
                Take(words, path);
        });
        Close();
        depth--;
    }

    private void Take(string[] words, string path)
    {
        Close();
        switch (words[0])
        {
            case "ground":
                ground = Point(words[1], words[2]);
                break;
            case "bone":
                var joint = Point(words[2], words[3]);
                var parent = words.Length > 4 ? BoneOf(words[4]) : -1;
                var way = joint - (parent < 0 ? ground : joints[parent]);
                bones.Add(new FigureBone(words[1], parent, new Vector2(way.X, -way.Y)));
                joints.Add(joint);
                break;
            case "slot":
                slots.Add(new FigureSlot(words[1], BoneOf(words[2]), words.Length < 4 ? words[1] : words[3] == "-" ? null : words[3]));
                break;
            case "mount":
                mounts.Add(new FigureMount(words[1], BoneOf(words[2]), slots.Count));
                break;
            case "skin":
                skins[words[1]] = Beside(path, words[2]);
                break;
            case "like":
                var (kin, own) = (Beside(path, words[1]), System.IO.Path.ChangeExtension(path, ".svg"));
                Read(kin);
                drawing = File.Exists(own) ? own : drawing ?? System.IO.Path.ChangeExtension(kin, ".svg");
                break;
            case "colours":
                foreach (var pair in words[1..].Select(static word => word.Split('=')))
                {
                    colours[pair[0]] = pair.Length == 2 ? pair[1] : throw new FormatException($"write \"{pair[0]}=purple\"");
                    if (path == Path)
                        ownColours.Add(pair[0]);
                }
                break;
            case "holds":
                held[words[1]] = WeaponIn(words[2]);
                break;
            case "body":
                (Body, Shadow) = (Point(words[1], words[2]), AuthoredNumber.Read(words[3]));
                BodyHeight = words.Length > 4 ? AuthoredNumber.Read(words[4]) : Body.Value.Y / 2;
                break;
            case "crowd":
                CrowdClips = words[1..];
                break;
            case "clips":
                Read(Beside(path, words[1]));
                break;
            case "clip":
                open = ClipText.Begin(words);
                break;
            default:
                throw new FormatException($"\"{words[0]}\" is none of ground, bone, slot, mount, skin, clips, clip, body, crowd, holds, like, colours");
        }
    }

    private void Close()
    {
        if (open is not null)
            clips[open.Name] = open.ToClip();
        open = null;
    }

    private int BoneOf(string name) => bones.FindIndex(bone => bone.Name == name) is >= 0 and var index
        ? index
        : throw new FormatException($"there is no bone \"{name}\" above this line");

    private void AddTrack(string[] words)
    {
        if (open is null)
            throw new FormatException("a track must stand below its clip");
        foreach (var target in words[0] == "event" ? ["event"] : TargetsOf(words[0], words[1] is "move" or "turn" or "scale"))
            open.Add([target, .. words[1..]]);
    }

    /// <summary>Bones have a place, slots a look; "all" means every slot.</summary>
    private string[] TargetsOf(string target, bool isPlace)
    {
        string[] names = [.. isPlace ? bones.Select(bone => bone.Name) : slots.Select(slot => slot.Name)];
        if (target == "all" && !isPlace)
            return names;
        return names.Contains(target) ? [target] : throw new FormatException($"there is no {(isPlace ? "bone" : "slot")} \"{target}\"");
    }

    /// <summary>"Swords/Novice" is a sprite of the weapons' folder.</summary>
    private static string WeaponIn(string name) => name.Split('/') is [var atlas, var weapon]
        ? $"ArtRaw/Skeleton/Weapon/{atlas}/{atlas}/{weapon}"
        : throw new FormatException($"write a weapon as \"Swords/Novice\", not \"{name}\"");

    private static string Beside(string path, string name)
    {
        var other = System.IO.Path.Combine(System.IO.Path.GetDirectoryName(path)!, name);
        return File.Exists(other) ? other : throw new FormatException($"there is no file \"{name}\"");
    }

    private static Vector2 Point(string x, string y) => new(AuthoredNumber.Read(x), AuthoredNumber.Read(y));
}
