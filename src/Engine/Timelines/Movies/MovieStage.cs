using System.Numerics;
using Vexa.Engine.Sound;
using Vexa.Engine.UI;

namespace Vexa.Engine;

/// <summary>Where a film's clips put their things: a world that the camera looks at, and a front that stands still.</summary>
internal sealed class MovieStage : Component
{
    /// <summary>What the camera sees before it moves, from the middle of the stage.</summary>
    public static readonly Vector2 Size = new(1440, 720);

    public Panel World { get; private set; } = null!;

    public Panel Front { get; private set; } = null!;

    /// <summary>Builds a stage that covers a panel, whatever shape it has.</summary>
    public static MovieStage Build(Panel screen)
    {
        var frame = new Panel("Film", screen);
        frame.FillParent();
        frame.Add<Mask>();
        var stage = new Panel("Stage", frame) { Size = Size }.Add<MovieStage>();
        stage.Fit();
        stage.World = new Panel("World", stage.Node) { Size = Size };
        stage.Front = new Panel("Front", stage.Node) { Size = Size };
        return stage;
    }

    /// <summary>Looks at a place; 2 shows everything twice as large.</summary>
    public void Look(Vector2 place, float zoom)
    {
        World.Scale = new Vector2(zoom);
        World.AnchoredPosition = -place * zoom;
    }

    /// <summary>Has figures and sounds stand still with a paused film, or go on with it.</summary>
    public void Hold(bool still)
    {
        foreach (var figure in Node.GetAll<Figure>())
            figure.Player.Speed = still ? 0 : 1;
        foreach (var sound in Node.GetAll<SoundSource>())
        {
            if (still)
                sound.Pause();
            else
                sound.Resume();
        }
    }

    /// <summary>Takes the film off the screen.</summary>
    public void Strike() => Node.Parent!.Destroy();

    /// <summary>The window may change its shape while the film runs.</summary>
    protected override void OnFrame() => Fit();

    private void Fit()
    {
        var room = ((Panel)Node.Parent!).Size;
        Node.Scale = new Vector2(Math.Max(room.X / Size.X, room.Y / Size.Y));
    }
}
