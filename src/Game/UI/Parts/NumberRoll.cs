using Vexa.Engine.Text;

namespace Vexa.Game.UI;

/// <summary>Rolls the number of a text to a new value. It runs in real time, so hit-stops don't hold it up.</summary>
public sealed class NumberRoll : Component
{
    private double m_startNum;
    private double m_endNum;
    private float m_durtion;
    private float m_repeatRate;
    private double m_startTime;
    private double m_recordTime;
    private Action<double>? m_customCall;
    private bool start;

    /// <summary>What the text shows now.</summary>
    public double CurNum { get; private set; }

    /// <summary>The first value that a text gets stands there at once; all later ones are rolled to.</summary>
    public static NumberRoll NumberAnimation(
        Component target, double endNum, float duration, double startNum = 0, Action<double>? customCall = null)
    {
        var roll = target.Node.GetOrAdd<NumberRoll>();
        roll.m_customCall = customCall;
        roll.StarRoll(endNum, duration, startNum);
        return roll;
    }

    public void StarRoll(double endNum, float duration, double startNum)
    {
        if (!start)
        {
            start = true;
            m_endNum = endNum;
            Show(endNum);
            return;
        }
        (m_startNum, m_endNum, m_durtion) = (startNum, endNum, duration);
        m_startTime = Scene.Clocks.Real.Now;
        (m_recordTime, m_repeatRate) = (0, 0);
        On = duration > 0;
        Show(duration > 0 ? startNum : endNum);
    }

    /// <summary>Lets the number change only so often.</summary>
    public NumberRoll SetRepeatRate(float seconds)
    {
        m_repeatRate = seconds;
        return this;
    }

    public void Stop() => On = false;

    protected override void OnFrame()
    {
        if (CurNum == m_endNum || !IsDue())
            return;
        var share = m_durtion > 0 ? Math.Max(0, (Scene.Clocks.Real.Now - m_startTime) / m_durtion) : 1;
        Show(share >= 1 ? m_endNum : m_startNum + (m_endNum - m_startNum) * share);
    }

    private bool IsDue()
    {
        if (m_repeatRate <= 0)
            return true;
        m_recordTime += Scene.Clocks.Real.Delta;
        if (m_recordTime < m_repeatRate)
            return false;
        m_recordTime -= m_repeatRate;
        return true;
    }

    private void Show(double value)
    {
        CurNum = value;
        if (Get<Label>() is { } text)
            text.Text = $"{value:N0}";
        if (value == m_endNum)
            On = false;
        m_customCall?.Invoke(Math.Truncate(value));
    }
}
