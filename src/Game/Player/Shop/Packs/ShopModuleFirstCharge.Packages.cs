namespace Vexa.Game.Player;

/// <summary>Packages for beginners, each to be had once: pyjamas, one weapon of four, all four, a hero.</summary>
public sealed partial class ShopModuleFirstCharge
{
    public const int ProductID_1 = 4001001;
    public const int ProductID_2 = 4001002;
    public const int ProductID_3 = 4001003;
    public const int ProductID_4 = 4001004;

    public const int PackageHero = 1004;

    public static PropQualityInfo Pyjamas { get; } = new(3001017, PropQuality.Purple);

    /// <summary>The weapons of which the player picks one.</summary>
    public static IReadOnlyList<PropQualityInfo> PickItems { get; } =
        [new(3001001, PropQuality.Purple), new(3001002, PropQuality.Purple), new(3001003, PropQuality.Purple), new(3001004, PropQuality.Purple)];

    /// <summary>Which one. It is saved, since the shop's answer may only come in the next run.</summary>
    public int PickIndex
    {
        get => data.FirstChargePick;
        set
        {
            data.FirstChargePick = value;
            SetDirty();
        }
    }

    public bool IsPackageOpen(int product) =>
        !data.FirstChargePackage.Contains(product) && (product != ProductID_4 || !Player.HeroModule.HasHero(PackageHero));

    /// <summary>The store grants what stands in the product's row; this is the rest of it.</summary>
    private void GivePackage(int product)
    {
        if (product is < ProductID_1 or > ProductID_4)
            return;
        IReadOnlyList<PropQualityInfo> pieces = product switch
        {
            ProductID_1 => [Pyjamas],
            ProductID_2 => [PickItems[PickIndex]],
            ProductID_3 => PickItems,
            _ => [],
        };
        foreach (var piece in pieces)
            Player.AddProp(piece.PropID, 1, piece.Quality);
        if (product == ProductID_4)
            Player.HeroModule.UnlockHero(PackageHero);
        data.FirstChargePackage.Add(product);
        SetDirty();
    }
}
