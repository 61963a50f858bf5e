namespace Vexa.Framework;

/// <summary>Counts how many samples are open inside each other, and how many of them lie within a limit.</summary>
public static class TProfiler
{
    private static readonly Action Forget = static () => (m_profileLevel, CurrLevel, SampleLevel) = (-1, 0, 0);

    private static int m_profileLevel = -1;

    /// <summary>Samples that are open.</summary>
    public static int CurrLevel { get; private set; }

    /// <summary>Those of them that lie within the limit.</summary>
    public static int SampleLevel { get; private set; }

    /// <summary>Limits the depth of samples; below 0 there is no limit.</summary>
    public static void SetProfileLevel(int level)
    {
        AutoResetHandler.AddAction(Forget);
        m_profileLevel = level;
    }

    public static void BeginFirstSample(string name) => BeginSample(name);

    public static void EndFirstSample() => EndSample();

    public static void BeginSample(string name)
    {
        AutoResetHandler.AddAction(Forget);
        CurrLevel++;
        if (m_profileLevel < 0 || CurrLevel <= m_profileLevel)
            SampleLevel++;
    }

    public static void EndSample()
    {
        if (SampleLevel >= CurrLevel)
            SampleLevel--;
        CurrLevel--;
    }
}
