namespace Vexa.Game.Player;

/// <summary>What the patrol's window shows. Times are minutes, gold and experience come by the hour.</summary>
public readonly record struct PatrolViewInfo(DateTime StartTime, int RefreshInterval, int PatrolMaxTime, int CollectLimitTime, int GoldGoin, int Exp);

/// <summary>What is left of the day's fast patrols, and the price of the next.</summary>
public readonly record struct PatrolFastViewInfo(int EngryCostCount, int EnegryLeftTimes, int ADLeftTimes);

/// <summary>What energy can still be had today, and for how much.</summary>
public readonly record struct EngryBuyViewInfo(int DiamondsGetEngryCount, int DiamondsCostCount, int DiamondsLeftTimes, int ADGetEngryCount, int ADLeftTimes);
