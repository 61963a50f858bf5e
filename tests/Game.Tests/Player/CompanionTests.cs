/*
 * Pays for pets, wings and artifacts with star points and checks what that changes. Stars are
 * bought through the module's star request, and a companion adds to what AttributeBridgeManager
 * hands over to battle only once it has been equipped. HandOver reads that result anew at each
 * call, so a test can compare strength before and after a step. The modules are shared through the
 * fixture's Player, which Restart rebuilds from a save.
 */
using GameConfig.Enum;
using Vexa.Game.Flow;
using Vexa.Game.Player;
using static Common.CommonEnum;
using Attribute = GameConfig.Enum.Attribute;

namespace Vexa.Game.Tests.Player;

public sealed class CompanionTests : PlayerFixture
{
    private const int Points = 1001010;
    private const int Yolk = 3;

    private static PetModule Pets => Player.PetModule;

    [Fact]
    public void Stars_are_paid_in_full_or_not_at_all_until_there_is_none_left()
    {
        Player.AddProp(Points, 19);
        Assert.Equal(CommonRet.ItemNotEnough, Pets.RequestStarUp(Yolk));
        Assert.Equal(CommonRet.NotUnLockArtifact, Pets.RequestEquipPet(true, Yolk, 1));
        Assert.Equal(19, Player.GetPropCount(Points));

        // The refused request took nothing, so 619 points are there now. The five stars together
        // cost 600, and the 19 left at the end show that the sixth request was free of charge as
        // well.
        Player.AddProp(Points, 600);
        for (var star = 1; star <= 5; star++)
        {
            Assert.Equal(CommonRet.Sccuss, Pets.RequestStarUp(Yolk));
            Assert.Equal(star, Pets.Stars[Yolk]);
        }
        Assert.Equal(CommonRet.ArtifactFullStar, Pets.RequestStarUp(Yolk));
        Assert.Equal(19, Player.GetPropCount(Points));
    }

    [Fact]
    public void Who_goes_along_acts_in_battle_and_gives_what_its_stars_say_also_after_a_restart()
    {
        var (before, _) = HandOver();
        Player.AddProp(Points, 120);
        Pets.RequestStarUp(Yolk);
        Pets.RequestStarUp(Yolk);
        Player.WingModule.RequestStarUp(1);
        Player.ArtifactModule.RequestStarUp(2);
        // Stars alone add nothing: the strength is unchanged until the three are equipped below.
        Assert.Equal(before, HandOver().Strength);

        Pets.RequestEquipPet(true, Yolk, 1);
        Player.WingModule.RequestEquipWing(true, 1, 1);
        Player.ArtifactModule.RequestArtifactOn(true, 2, 3);
        Restart(Save());
        var (after, info) = HandOver();
        Assert.Equal(before + 0.016f + 0.008f + 0.008f, after, 4);
        Assert.Contains(70032, info.ModuleAttr.EntryArr);
        Assert.Equal(1, info.WingID);

        Pets.RequestEquipPet(false, Yolk, 1);
        Assert.DoesNotContain(70032, HandOver().Info.ModuleAttr.EntryArr);
    }

    /// <summary>Nothing else is worth points while it waits to go along, except where there is room for more.</summary>
    [Theory]
    [InlineData(typeof(PetModule), 1)]
    [InlineData(typeof(WingModule), 1)]
    [InlineData(typeof(ArtifactModule), 8)]
    public void What_is_paid_for_is_marked_until_it_goes_along(Type module, int marked)
    {
        var all = Player.GetModules<ICompanions>().Single(module.IsInstanceOfType);
        Player.AddProp(Points, 40);
        all.RequestStarUp(Yolk);
        // The second number counts the whole module, so an artifact leaves others marked besides
        // the one paid for, 8 in all.
        Assert.Equal((true, marked), (all.CanHelp(Yolk), all.All.Count(one => all.CanHelp(one.ItemId))));
        all.Wear(true, Yolk, 1);
        Assert.False(all.CanHelp(Yolk));
    }

    private static (float Strength, OutSideAttributeInfo Info) HandOver()
    {
        var info = AttributeBridgeManager.Instance.GetNewAllOutSideAttributeInfo();
        return (info.ModuleAttr.AttrDic.GetValueOrDefault(Attribute.EXT_PRE_DAMAGE), info);
    }
}
