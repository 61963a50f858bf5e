namespace Vexa.Game.Player;

public sealed partial class MonthlyCardModule
{
    private const string TipSetting = "TipPermanentPrivilege";

    private IEnumerable<MonthlyCardCfg> ActiveCards => CardsOn(Today);

    /// <summary>Share by which a patrol brings more that set out then: a card that ends meanwhile still counts for it.</summary>
    public float GetPatrolAddtionReward(DateTime start) => CardsOn(start).Sum(static card => card.PatrolAddtionReward);

    public int GetPatrolExtraHours(DateTime start) => CardsOn(start).Sum(static card => card.PatrolExtraHours);

    public int GetFastPatrolTimes() => ActiveCards.Sum(static card => card.FastPatrolTimes);

    /// <summary>Energy that comes back beyond the usual limit.</summary>
    public int GetAddtionStength() => GetAddtionStength(Today);

    public int GetAddtionStength(DateTime day) => CardsOn(day).Sum(static card => card.AddtionStength);

    public int GetExtraMysteriousTimes() => ActiveCards.Sum(static card => card.ExtraMysteriousTimes);

    /// <summary>Factor on the distance from which the hero picks things up.</summary>
    public float GetPickRange() => 1 + ActiveCards.Sum(static card => card.PickRange);

    public bool CheckPrivilege(Privilege privilege) => ActiveCards.Any(card => card.Privilege.HasFlag(privilege));

    public bool IsAnyCard() => !IsOverdue(MonthlyCardType.Norm) || IsProCard();

    public bool IsProCard() => !IsOverdue(MonthlyCardType.Pro);

    /// <summary>Whether the third card may be offered today.</summary>
    public bool CanTipPermanentPrivilege()
    {
        try
        {
            return !SettingComponent.Instance.HasSetting(TipSetting) || !ServerTimeMgr.Instance.IsSameDay(SettingComponent.Instance.GetObject<DateTime>(TipSetting));
        }
        catch (FrameworkException)
        {
            return true;
        }
    }

    /// <summary>The player doesn't want to see that offer again today, or does after all.</summary>
    public void SetTipPermanentPrivilege(bool isSilent)
    {
        if (isSilent)
            SettingComponent.Instance.SetObject(TipSetting, ServerTimeMgr.Instance.GetNowTime());
        else
            SettingComponent.Instance.RemoveSetting(TipSetting);
    }

    private IEnumerable<MonthlyCardCfg> CardsOn(DateTime day) => CardList.Where(card => LastsUntil(card, day)).Select(GetCfg);

    private bool LastsUntil(MonthlyCardType card, DateTime day) => data.EndTime.TryGetValue(card, out var end) && end.Date >= day.Date;
}
