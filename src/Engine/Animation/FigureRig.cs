/*
 * Finds a figure's bones, slots and clips by exact, case-sensitive name and gives clip tracks one
 * range of target numbers. Stage.Bind asks Find for each track of a clip, drops those that get -1
 * and keeps the rest for later calls. The tables are built once from the data, and a name used
 * twice within one table makes the constructor throw.
 */
namespace Vexa.Engine;

/// <summary>The bones and slots of a figure's data by number: bones first, then slots.</summary>
internal sealed class FigureRig(FigureData data) : Stage
{
    private readonly Dictionary<string, int> bones = Number(data.Bones.Select(static bone => bone.Name));
    private readonly Dictionary<string, int> slots = Number(data.Slots.Select(static slot => slot.Name));
    private readonly Dictionary<string, Clip> clips = data.Clips.ToDictionary(static clip => clip.Name, StringComparer.Ordinal);

    public int BoneCount => data.Bones.Length;

    public int TargetCount => data.Bones.Length + data.Slots.Length;

    public Clip? FindClip(string name) => clips.GetValueOrDefault(name);

    public int FindBone(string name) => bones.GetValueOrDefault(name, -1);

    public int FindSlot(string name) => slots.GetValueOrDefault(name, -1);

    public bool Knows(string target) => bones.ContainsKey(target) || slots.ContainsKey(target);

    /// <summary>Looks belong to slots, movements to bones, if both have the name.</summary>
    protected override int Find(string target, ClipProperty property)
    {
        var (bone, slot) = (FindBone(target), FindSlot(target));
        var wantsSlot = property is ClipProperty.Colour or ClipProperty.Order or ClipProperty.Part;
        // With 10 bones, slot 2 is target 12. A turn for a name that both have goes to the bone, a
        // colour to the slot.
        return slot >= 0 && (wantsSlot || bone < 0) ? BoneCount + slot : bone;
    }

    private static Dictionary<string, int> Number(IEnumerable<string> names) =>
        names.Select(static (name, index) => (name, index)).ToDictionary(static pair => pair.name, static pair => pair.index, StringComparer.Ordinal);
}
