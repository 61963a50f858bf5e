namespace Vexa.Game.Lobby;

/// <summary>The older calendar: it shows the seven days of this week alone.</summary>
public sealed class MainSignInView : LandscapeMainNewSignInView
{
    private const int Week = 7;

    protected override IEnumerable<int> Days => Enumerable.Range((Day - 1) / Week * Week + 1, Week).Where(static day => day <= MainSignInModule.DayRewardCountLimit);
}
