namespace Vexa.Game.Player;

/// <summary>The saved calendar.</summary>
public sealed class SingInData : IModuleData
{
    /// <summary>Days collected in a whole life.</summary>
    public int SingInDay { get; set; }

    /// <summary>Days of the present thirty whose big reward was taken.</summary>
    public List<int> BigRewardDayList { get; set; } = [];

    /// <summary>Today's reward was collected.</summary>
    public bool IsSignIn { get; set; }
}
