using Vexa.Framework;
using Vexa.Game.Flow;

namespace Vexa.Game.Battle.Screens;

/// <summary>Opens what a place of the map has to offer, by the name that the place calls it. The fight waits meanwhile.</summary>
internal static class PlaceWindows
{
    /// <summary>The next pick of a skill is a pact.</summary>
    private static bool isContract;

    /// <param name="isAsked">The player pressed the talk button; otherwise he has just walked in.</param>
    public static void Open(string window, bool isAsked)
    {
        switch (window)
        {
            case nameof(LandscapeSelectSkillView) when isAsked:
                isContract = true;
                GameEventMgr.Instance.Send(BattleEvent.PushProcedure, GameProcedureDefine.LevelUp);
                break;
        }
    }

    /// <summary>Tells the pick that now begins, once.</summary>
    public static bool TakeContract() => isContract && !(isContract = false);
}
