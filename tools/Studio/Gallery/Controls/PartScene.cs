/*
 * Starts all the animated parts at once through the local Play, which runs when the scene opens
 * and again on each click. The clock is started only once, outside Play.
 */
using Vexa.Engine;
using Vexa.Engine.Text;
using Vexa.Engine.UI;
using Vexa.Game.UI;

namespace Vexa.Studio;

/// <summary>What makes screens lively: numbers that roll, bars that fill, texts that write themselves.</summary>
internal sealed class PartScene : ControlScene
{
    public override string Name => "parts";

    protected override string Template => "Parts";

    protected override void Start(Node top)
    {
        var round = 0;
        Part<Button>(top, "Window/Numbers/Again").Clicked.Add(Play);
        Play();
        Part<UITimerChange>(top, "Window/Numbers/Clock").StartTimer();

        void Play()
        {
            round++;
            var gold = round * 123456;
            // The last argument is the total of the round before: 0 in round one, 123456 in round
            // two.
            NumberRoll.NumberAnimation(Part<Label>(top, "Window/Numbers/Roll"), gold, 1, gold - 123456);
            Part<TextNumberChange>(top, "Window/Numbers/Coins").NumberChangeToTarget("x {0}", gold / 10, 1);
            // The target alternates between 0.8 and 0.3, so the bars have a way to go in every
            // round.
            foreach (var bar in top.GetAll<UISliderChange>())
                bar.NumberChangeToTarget(round % 2 == 1 ? 0.8f : 0.3f, 1);
            Part<UITextScrollChange>(top, "Window/Texts/Bubble/Typed").StartTypewriter();
        }
    }
}
