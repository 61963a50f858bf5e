using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle.Services;

public sealed partial class StatisticsService
{
    /// <summary>The part of a gold coin that luck has brought so far.</summary>
    private float goldShare;

    /// <summary>It comes by the dozen, and the screen counts it.</summary>
    public static bool IsCounted(int id) => (PropDefine)id is PropDefine.GoldCoin or PropDefine.Exp or PropDefine.BattleCoin or PropDefine.SeasonCoin;

    /// <summary>Gives the player an item at once; gold grows with the hero's luck.</summary>
    public void RewardItem(int id, int count, PropQuality quality = PropQuality.White)
    {
        if (id == (int)PropDefine.BattleCoinHandful)
            id = (int)PropDefine.BattleCoin;
        if (id == (int)PropDefine.GoldCoin && count > 0)
        {
            // A little luck on a little gold would otherwise be nothing each time.
            goldShare += count * (1 + Services.HeroService.HeroAttributes.GetValue(AttrType.EXT_PRE_COIN));
            count = (int)goldShare;
            goldShare -= count;
        }
        Pay(id, count, quality);
    }

    /// <summary>Pays a currency of the battle as it stands.</summary>
    public void RewardCoinOrExpOrSeasonCoin(int count, int id) => Pay(id, count, PropQuality.White);

    /// <summary>Remembers a pick-up for the run's report.</summary>
    public void RewardTAItem(int id) => userData.rewardTAItems[id] = userData.rewardTAItems.GetValueOrDefault(id) + 1;

    private void Pay(int id, int count, PropQuality quality)
    {
        if (count <= 0)
            return;
        GameDataManager.Instance.AddProp(id, count, quality, ChangeReason.InBattleSettlement);
        var known = userData.rewardItems.GetValueOrDefault(id);
        userData.rewardItems[id] = new SettlePropInfo(id, known.PropCount + count, (PropQuality)Math.Max((int)known.Quality, (int)quality));
        switch ((PropDefine)id)
        {
            case PropDefine.GoldCoin:
                GameEventMgr.Instance.Send(BattleEvent.OnCoinChange, userData.rewardCoin += count);
                break;
            case PropDefine.Exp:
                GameEventMgr.Instance.Send(BattleEvent.OnExpChange, userData.rewardExp += count);
                break;
            case PropDefine.SeasonCoin:
                GameEventMgr.Instance.Send(BattleEvent.OnSeasonCoinChange, userData.rewardSeasonCoin += count);
                break;
            case PropDefine.BattleCoin:
                GameEventMgr.Instance.Send(BattleEvent.OnInCoinChange, InCoin);
                break;
        }
    }
}
