using Vexa.Engine.Text;

namespace Vexa.Game.UI;

/// <summary>Counts the number in a text up or down to a new one; large numbers show as thousands.</summary>
public sealed class TextNumberChange : Component
{
    private const float Thousands = 10000;

    private float old;
    private bool hasValue;
    [NotCopied] private Tween? change;

    /// <summary>The value that was shown last.</summary>
    public float GetOldText() => old;

    public void SetOldValue(float value) => old = value;

    /// <summary>Shows a number at once. The format must leave a plain number.</summary>
    public void NumberSetToTarget(string format, int target)
    {
        change?.Stop();
        var text = string.Format(format, target);
        if (!int.TryParse(text, out var value))
            Log.Error("Invalid value: {0}", text);
        old = value;
        Show(FormatNumberWithK(value));
    }

    /// <summary>Counts from the old number to a new one; a step of one needs no show.</summary>
    public void NumberChangeToTarget(string format, int target, float duration = 0.5f)
    {
        change?.Stop();
        var from = old;
        if (Math.Abs(target - from) <= 1 || duration <= 0)
        {
            Finish();
            return;
        }
        change = Tween.Of(this).Value(from, target, duration, Pass, Ease.Linear).Then(Finish);

        void Pass(float value)
        {
            old = value;
            Show(string.Format(format, FormatNumberWithK(value)));
        }

        void Finish()
        {
            old = target;
            Show(string.Format(format, FormatNumberWithK(target)));
        }
    }

    /// <summary>"9999" stays as it is, 15000 becomes "15.0k".</summary>
    public static string FormatNumberWithK(float value) =>
        value >= Thousands ? $"{value / 1000:0.0}k" : $"{value:0}";

    protected override void OnCreated()
    {
        if (!hasValue)
            Show("0");
    }

    private void Show(string number)
    {
        hasValue = true;
        if (Get<Label>() is { } text)
            text.Text = number;
    }
}
