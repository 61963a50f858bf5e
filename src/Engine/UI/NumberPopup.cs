using System.Numerics;
using Vexa.Engine.Drawing;
using Vexa.Engine.Text;

namespace Vexa.Engine.UI;

/// <summary>Lets short texts pop up over the battlefield and float away. It stands on the hidden node that serves as their sample.</summary>
public sealed class NumberPopup : Component
{
    private readonly Stack<NumberPopup> spare = new();
    private NumberPopup? sample;
    private PanelGroup group = null!;
    private Vector2 place;
    private float aside;
    private float age;
    private int shown;
    private int made;

    /// <summary>How long a text lives.</summary>
    [Setting] public float Seconds { get; set; } = 0.8f;

    /// <summary>How far it rises, in canvas units.</summary>
    [Setting] public float Rise { get; set; } = 70;

    /// <summary>How far neighbours stand apart, so that quick ones stay readable.</summary>
    [Setting] public float Spread { get; set; } = 26;

    /// <summary>So many at once; nobody could read more, so further ones are left out.</summary>
    [Setting] public int Most { get; set; } = 120;

    /// <summary>Shows a text over a point of the battlefield, and keeps it there while the camera moves.</summary>
    public void Show(string text, Vector2 battlePlace)
    {
        if (made - spare.Count >= Most)
            return;
        var popup = spare.TryPop(out var known) && known.Exists() ? known : Make();
        popup.Start(text, battlePlace, (shown++ * 3 % 5 - 2) * Spread / 2);
    }

    protected override void OnFrame()
    {
        age += Clock.Step / MathF.Max(0.01f, Seconds);
        if (age < 1)
        {
            Follow();
            return;
        }
        Node.Active = false;
        if (sample.Exists())
            sample.spare.Push(this);
    }

    private NumberPopup Make()
    {
        made++;
        var copy = Node.Copy(Node.Parent);
        var popup = copy.Get<NumberPopup>()!;
        popup.sample = this;
        popup.group = copy.GetOrAdd<PanelGroup>();
        return popup;
    }

    private void Start(string text, Vector2 battlePlace, float aside)
    {
        (place, this.aside, age) = (battlePlace, aside, 0);
        if (Node.GetBelow<Label>() is { } label)
            label.Text = text;
        Node.MoveToLast();
        Node.Active = true;
        Follow();
    }

    /// <summary>Jumps out a little too large, slows down while it rises, and fades at the end.</summary>
    private void Follow()
    {
        var camera = Scene.System<SceneRenderer>().MainCamera;
        var above = (Panel)Node.Parent!;
        var ground = above.FromWorld(place, camera);
        var left = 1 - age;
        var pop = age < 0.12f ? 0.5f + age / 0.12f * 0.75f : 1 + 0.25f * MathF.Max(0, 1 - (age - 0.12f) / 0.12f);
        Node.LocalPosition = new Vector3(ground.X + aside, ground.Y + Rise * (1 - left * left * left), 0);
        Node.Scale = new Vector2(pop);
        group.Alpha = MathF.Min(1, left * 3);
    }
}
