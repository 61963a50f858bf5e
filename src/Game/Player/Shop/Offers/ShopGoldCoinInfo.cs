namespace Vexa.Game.Player;

/// <summary>What was taken today of the gold offers, and which packs of diamonds have been doubled.</summary>
public sealed class ShopGoldCoinInfo
{
    /// <summary>Free and advert takes of all offers together.</summary>
    public int ADGetTimes { get; set; }
    public DateTime LastGetTimes { get; set; }
    public DateTime LastRefreshTimes { get; set; }

    /// <summary>Products whose first purchase of this period has been doubled.</summary>
    public List<int> DoubleDiamondList { get; set; } = [];

    /// <summary>The period, a row of TbDoubleDiamond.</summary>
    public int DoubleRefreshID { get; set; } = 1;
}

/// <summary>A gold offer as its card shows it.</summary>
public readonly record struct ShopGoldCoinItemInfo(int ID, int Icon, float Amount, int Hour, int Price, int ADGetLeftTimes, bool FreeGet);
