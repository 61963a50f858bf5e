/*
 * Sets two rows of nine panels coming and going without end. The upper row is put together in code
 * and gets an animator without clips of its own; the lower one is made from the Bell template,
 * whose text brings its clips along. ComeAndGo drives both with the same delay in a column, so the
 * two motions can be compared side by side.
 */
using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Studio;

/// <summary>Panels come in and leave again, each a little later than the one before: one row with the usual motion, one with its own.</summary>
internal sealed class PanelMotionScene : IGalleryScene
{
    private const int Count = 9;
    /// <summary>
    /// The ninth panel starts 8/24, a third of a second, after the first.
    /// </summary>
    private const double Lag = 1.0 / 24;

    private static readonly TemplateReader Reader = new(Baked.Finder);

    /// <summary>
    /// The intro ends with the bell at turn 0, where the loop begins and also ends, so neither the
    /// change of clip nor the repeat makes it jump. Tracks called Bell go by the name of the inner
    /// panel; rename both together.
    /// </summary>
    private const string Bell = """
        <Panel size="130 130">
          <_Image sprite="UI/panel-card" shape="sliced"/>
          <_PanelGroup/>
          <_PanelAnimator>
            <clips>
              clip intro 0.4
                . move 0:0,90 0.4:0,0/OutBounce
                . fade 0:0/OutQuad 0.1:1
                Bell turn 0:-50 0.1:40 0.2:-25 0.3:12 0.4:0
              clip loop 1
                Bell turn 0:0 0.25:10 0.75:-10 1:0
              clip outro 0.3
                . move 0:0,0/InBack 0.3:0,-90
                . fade 0:1 0.3:0
            </clips>
          </_PanelAnimator>
          <Panel name="Bell" size="72 72"><_Image sprite="UI/bell"/></Panel>
        </Panel>
        """;

    public string Name => "panel-motion";

    public int StepsBeforePicture => 17;

    public void Build(Scene scene)
    {
        var page = new Page(scene);
        var template = Reader.Read("Bell", Bell);
        for (var i = 0; i < Count; i++)
        {
            var usual = page.Area(30 + i * 155, 130, 130, 130, Page.Amber);
            // Moves the pivot to the middle; adding half of 130 to the right and down then leaves
            // the panel where Area put it.
            usual.Pivot = new(0.5f);
            usual.AnchoredPosition += new Vector2(65, -65);
            usual.Add<PanelGroup>();
            Page.Write(usual, "Open", 30, TextAlign.Centre);
            ComeAndGo(usual.Add<PanelAnimator>(), i * Lag);

            var bell = (Panel)template.Make(page.Area(30 + i * 155, 420, 130, 130, Colour.Clear));
            ComeAndGo(bell.Get<PanelAnimator>()!, i * Lag);
        }
    }

    private static void ComeAndGo(PanelAnimator motion, double delay)
    {
        // The first entrance stands outside the tween, since each round begins with a wait and a
        // leave. A round lasts 3.5 seconds for all panels, so the lag between them stays the same.
        motion.Intro(delay);
        Tween.Of(motion).Wait(2).Call(() => motion.Outro(delay)).Wait(1.5).Call(() => motion.Intro(delay)).Repeat(-1);
    }
}
