using GameConfig;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Battle.Services;
using Vexa.Game.Tests.UI;

namespace Vexa.Game.Tests.Battle;

public sealed class DropTests : UIFixture
{
    /// <summary>Eight of a hundred, and what is dealt for one fight comes round and round.</summary>
    [Fact]
    public void No_fight_is_without_coins()
    {
        const int Common = 1, Coin = 1005011, Dealt = 32;
        TableManager.Instance.Active();
        for (var seed = 1u; seed <= 100; seed++)
        {
            MathCommonFunction.random.Seed(seed * 7919);
            var drops = new DropUnit([Common], Attrs.New()).MakePool(Dealt);
            var coins = Enumerable.Range(0, Dealt).Sum(_ => drops.GetPool().Count(static drop => drop.id == Coin));
            Assert.InRange(coins, 2, 3);
        }
    }

    /// <summary>It always held the least that a chest can hold.</summary>
    [Fact]
    public void The_first_chest_after_a_fight_can_hold_anything()
    {
        var first = new HashSet<int>();
        for (var i = 0; i < 200; i++)
        {
            GameBattleManager.Instance.Release();
            first.Add(MathCommonFunction.RandWeight([1, 1, 1, 1]));
        }
        Assert.Equal(4, first.Count);
    }
}
