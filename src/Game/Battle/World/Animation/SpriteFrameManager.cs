namespace Vexa.Game.Battle;

/// <summary>The frame sets of a battle, by name and by the number that entities carry.</summary>
public sealed class SpriteFrameManager : VexaSingleton<SpriteFrameManager>
{
    private const string Default = "Default";

    private readonly Dictionary<string, int> _spriteContentKeyIndex = [];
    private readonly List<Frame> _collections = [];

    static SpriteFrameManager() => FrameFile.Register();

    /// <summary>Loads a frame set by its path; none when there is no such file.</summary>
    public Func<string, Frame?> Loader { get; set; } = static path => VexaResourcesLoader.Load<Frame>(path + AssetEndings.Frames);

    /// <summary>Starts with the set that stands in for missing ones.</summary>
    public override void Active()
    {
        _spriteContentKeyIndex.Clear();
        _collections.Clear();
        LoadSpriteContent(Default);
    }

    /// <summary>Loads a set ahead; a name without one shows the default set.</summary>
    public void LoadSpriteContent(string name)
    {
        if (_spriteContentKeyIndex.ContainsKey(name))
            return;
        var frame = Loader($"Frame/{name}");
        _spriteContentKeyIndex.Add(name, frame is null ? 0 : _collections.Count);
        if (frame is not null)
            _collections.Add(frame);
    }

    /// <summary>Takes in a set that has no file; answers with its number.</summary>
    public int Add(Frame frame)
    {
        _collections.Add(frame);
        return _collections.Count - 1;
    }

    public void LoadSpriteContent(IEnumerable<string> names)
    {
        foreach (var name in names)
            LoadSpriteContent(name);
    }

    public Frame GetFrameConent(string name, out int index)
    {
        if (!_spriteContentKeyIndex.TryGetValue(name, out index))
        {
            Log.Warning(name + "需要加载!");
            LoadSpriteContent(name);
            index = _spriteContentKeyIndex[name];
        }
        return _collections[index];
    }

    public Frame GetFrameConent(int index) => _collections[index];
}
