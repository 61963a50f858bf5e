using System.Collections;
using Vexa.Engine.Text;

namespace Vexa.Game.UI;

/// <summary>Types a text out, letter by letter.</summary>
public sealed class UITextScrollChange : Component
{
    private string fullText = "";
    private string currentText = "";

    /// <summary>Typing was asked for while the node was hidden; it begins when the node shows.</summary>
    private bool isDue;

    [NotCopied] private Routine? typing;

    [Setting] public float charactersPerSecond { get; set; } = 20;

    /// <summary>Types what the template holds.</summary>
    [Setting] public bool playOnAwake { get; set; } = true;

    [Setting] public bool autoStartWithNewText { get; set; } = true;

    [Setting] public bool useCursor { get; set; }

    [Setting] public string cursorChar { get; set; } = "|";

    public Signal OnTypewriterStart { get; } = new();

    public Signal OnTypewriterComplete { get; } = new();

    public bool IsPlaying { get; private set; }

    private string Cursor => useCursor ? cursorChar : "";

    private string Shown
    {
        set
        {
            if (Get<Label>() is { } text)
                text.Text = value;
        }
    }

    /// <summary>Takes a new text, and types it unless the settings say otherwise.</summary>
    public void SetText(string text)
    {
        Halt();
        fullText = text;
        currentText = "";
        Shown = Cursor;
        if (autoStartWithNewText && text.Length > 0)
            StartTypewriter();
    }

    public void SetTextAndStart(string text)
    {
        SetText(text);
        StartTypewriter();
    }

    /// <summary>Always begins with the first letter.</summary>
    public void StartTypewriter()
    {
        if (fullText.Length == 0)
            return;
        Halt();
        currentText = "";
        Shown = Cursor;
        Begin();
    }

    /// <summary>Shows the whole text at once.</summary>
    public void CompleteTypewriter()
    {
        Halt();
        Shown = currentText = fullText;
        OnTypewriterComplete.Raise();
    }

    public void Skip() => CompleteTypewriter();

    public void PauseTypewriter() => Halt();

    /// <summary>Types the text anew, unless it was complete.</summary>
    public void ResumeTypewriter()
    {
        if (!IsPlaying && fullText.Length > currentText.Length)
            Begin();
    }

    public void SetSpeed(float speed)
    {
        charactersPerSecond = speed;
        if (!IsPlaying)
            return;
        PauseTypewriter();
        ResumeTypewriter();
    }

    protected override void OnCreated()
    {
        if (Get<Label>() is not { } text)
        {
            Log.Error("TypewriterEffect需要附加在带有Text组件的对象上");
            return;
        }
        if (playOnAwake && fullText.Length == 0)
        {
            fullText = text.Text;
            isDue = fullText.Length > 0;
        }
        text.Text = "";
    }

    protected override void OnShown()
    {
        if (isDue)
            StartTypewriter();
    }

    /// <summary>A text that is hidden half-way shows whole when it comes back.</summary>
    protected override void OnHidden()
    {
        if (!IsPlaying)
            return;
        Halt();
        Shown = currentText = fullText;
    }

    private void Halt()
    {
        typing?.Stop();
        typing = null;
        IsPlaying = isDue = false;
    }

    private void Begin()
    {
        isDue = !IsShown;
        if (isDue)
            return;
        IsPlaying = true;
        OnTypewriterStart.Raise();
        if (IsPlaying && typing is null)
            typing = Start(Type());
    }

    private IEnumerator Type()
    {
        var begin = Clock.Now;
        for (var i = 1; i <= fullText.Length; i++)
        {
            currentText = fullText[..i];
            Shown = currentText + Cursor;
            // Each letter comes a little late, at the next frame; that must not add up.
            yield return Wait.Seconds(begin + i / charactersPerSecond - Clock.Now);
        }
        Shown = fullText;
        IsPlaying = false;
        OnTypewriterComplete.Raise();
    }
}
