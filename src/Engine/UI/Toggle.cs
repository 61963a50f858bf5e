namespace Vexa.Engine.UI;

/// <summary>Something that is on or off; in a group only one is on.</summary>
public sealed class Toggle : Control
{
    [Setting("value")] private bool isOn;
    private ToggleGroup? group;
    [Setting("changed")] private BoundCall? Bound { get; set; }

    /// <summary>Every real change calls the listeners, be it by finger or by code.</summary>
    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value || Refuses())
                return;
            if (value && group.Exists())
                group.SwitchOthersOff(this);
            SetQuietly(value);
            Bound?.Invoke();
            Changed.Raise(value);
        }
    }

    [Setting]
    public ToggleGroup? Group
    {
        get => group;
        set
        {
            group = value;
            if (group.Exists())
                group.Join(this);
        }
    }

    /// <summary>Nodes that are active while the toggle is on.</summary>
    [Setting] public List<Node> Marks { get; private set; } = [];

    /// <summary>Nodes that are active while the toggle is off.</summary>
    [Setting] public List<Node> OffMarks { get; private set; } = [];

    public Signal<bool> Changed { get; } = new();

    /// <summary>Switches without calling anybody.</summary>
    public void SetQuietly(bool value)
    {
        isOn = value;
        ShowMarks();
    }

    public override bool Handles(PointerKind kind) => kind == PointerKind.Click || base.Handles(kind);

    protected override void Answer(PointerKind kind, PointerEvent news)
    {
        if (kind == PointerKind.Click && !(isOn && group.Exists() && !group.AllowsNone))
            IsOn = !isOn;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (group.Exists())
            group.Join(this);
        ShowMarks();
    }

    private void ShowMarks()
    {
        foreach (var mark in Marks)
            mark.Active = isOn;
        foreach (var mark in OffMarks)
            mark.Active = !isOn;
    }
}
