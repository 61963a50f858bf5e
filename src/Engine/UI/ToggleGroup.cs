namespace Vexa.Engine.UI;

/// <summary>Lets at most one of its toggles be on.</summary>
public sealed class ToggleGroup : Component
{
    [NotCopied] private readonly List<Toggle> members = [];

    /// <summary>A tap on the toggle that is on switches it off.</summary>
    [Setting] public bool AllowsNone { get; set; }

    /// <summary>The first toggle that is on and shown; none when there is none.</summary>
    public Toggle? FirstOn
    {
        get
        {
            Gather();
            return members.Find(static toggle => toggle.IsOn && toggle.IsShown);
        }
    }

    internal void Join(Toggle toggle)
    {
        if (!members.Contains(toggle))
            members.Add(toggle);
    }

    internal void SwitchOthersOff(Toggle chosen)
    {
        Gather();
        foreach (var toggle in members.ToArray())
        {
            if (!ReferenceEquals(toggle, chosen) && toggle.Exists())
                toggle.IsOn = false;
        }
    }

    /// <summary>Toggles join when they are created; those in hidden places are found below the group.</summary>
    private void Gather()
    {
        foreach (var toggle in Node.GetAll<Toggle>())
        {
            if (ReferenceEquals(toggle.Group, this))
                Join(toggle);
        }
        members.RemoveAll(toggle => !toggle.Exists() || !ReferenceEquals(toggle.Group, this));
    }
}
