namespace Vexa.Framework;

/// <summary>What has to be put back to its first state when a run of the game ends.</summary>
public static class AutoResetHandler
{
    private static readonly List<Action> ActionList = [];

    public static void AddAction(Action action)
    {
        if (!ActionList.Contains(action))
            ActionList.Add(action);
    }

    /// <summary>Runs all actions once, in order, and forgets them.</summary>
    public static void AutoResetAction()
    {
        for (var i = 0; i < ActionList.Count; i++)
            ActionList[i]();
        ActionList.Clear();
    }
}
