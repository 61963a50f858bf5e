/*
 * Animates a label by moving one position forward each time enough clock time has gathered. The
 * position counts dots in DotAnimation mode and letters in the other modes, and OnFrame treats
 * both alike through Position and Length. SetText stores the text and rewinds, Play lets OnFrame
 * advance, and Write puts the result between prefix and suffix.
 */
using Vexa.Engine.Text;

namespace Vexa.Game.UI;

/// <summary>Keeps a text moving while the player waits: dots come and go behind it, or it is written over and over.</summary>
public sealed class DotAnimationHelper : Component
{
    private string fullText = "";
    private string currentText = "";
    private int currentIndex;
    private int dotCount;
    private float timer;

    public enum AnimationMode
    {
        CharacterByCharacter = 0,
        DotAnimation = 1,
        Custom = 2,
    }

    [Setting] public AnimationMode animationMode { get; set; }

    /// <summary>Seconds from one letter or dot to the next.</summary>
    [Setting] public float animationSpeed { get; set; } = 0.1f;

    [Setting] public bool loop { get; set; } = true;

    [Setting] public bool playOnStart { get; set; } = true;

    [Setting] public string prefix { get; set; } = "";

    [Setting] public string suffix { get; set; } = "";

    [Setting] public string dotCharacter { get; set; } = "。";

    [Setting] public int maxDots { get; set; } = 3;

    public bool isPlaying { get; private set; }

    private bool HasDots => animationMode == AnimationMode.DotAnimation;

    private int Length => HasDots ? maxDots : fullText.Length;

    /// <summary>
    /// Returns a reference, so that OnFrame and Complete can write to whichever counter the mode
    /// uses.
    /// </summary>
    private ref int Position => ref HasDots ? ref dotCount : ref currentIndex;

    /// <summary>Takes a new text and starts it from the beginning.</summary>
    public void SetText(string text)
    {
        fullText = text;
        Restart();
    }

    public void Play()
    {
        isPlaying = true;
        if (HasDots)
            Show();
    }

    public void Stop() => isPlaying = false;

    /// <summary>Shows everything; an animation that repeats goes on from there.</summary>
    public void Complete()
    {
        Position = Length;
        Show();
        isPlaying &= loop;
    }

    protected override void OnStarted()
    {
        if (Get<Label>() is not { } text)
        {
            Log.Error("TextAnimation requires a Text component!");
            On = false;
            return;
        }
        if (!playOnStart || text.Text.Length == 0)
            return;
        // The label's own text becomes the full text; it is read here before Restart blanks the
        // label.
        SetText(text.Text);
        Play();
    }

    protected override void OnFrame()
    {
        if (!isPlaying)
            return;
        timer += Clock.Step;
        if (timer < animationSpeed)
            return;
        // Time left over is dropped, so a long frame still advances by one position only.
        timer = 0;
        if (Position < Length)
        {
            Position++;
            Show();
        }
        else if (!loop)
        {
            isPlaying = false;
        }
        else
        {
            // The full state has stood for one interval by now. With maxDots 3 the dots run 0, 1,
            // 2, 3, then 0 again.
            Restart();
            if (HasDots)
                Show();
        }
    }

    private void Restart()
    {
        (currentIndex, dotCount, timer) = (0, 0, 0);
        Write("");
    }

    /// <summary>
    /// Slicing needs currentIndex within fullText, which is why SetText rewinds after changing the
    /// text.
    /// </summary>
    private void Show() => Write(HasDots ? fullText + new string(dotCharacter[0], dotCount) : fullText[..currentIndex]);

    private void Write(string text)
    {
        currentText = text;
        if (Get<Label>() is { } label)
            label.Text = prefix + currentText + suffix;
    }
}
