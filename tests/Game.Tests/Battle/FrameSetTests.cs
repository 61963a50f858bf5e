using Vexa.Game.Battle;
using Vexa.Game.Tests.UI;

namespace Vexa.Game.Tests.Battle;

public class FrameSetTests : UIFixture
{
    [Fact]
    public void Frame_sets_come_from_the_games_packs_and_one_stands_in_for_missing_ones()
    {
        var sets = SpriteFrameManager.Instance;
        sets.Active();
        sets.LoadSpriteContent("Monster/Slime");
        Assert.Empty(Complaints());
        var slime = sets.GetFrameConent("Monster/Slime", out var index);
        Assert.Equal((1, "move", "die"), (index, slime.clips[0].name, slime.clips[1].name));
        Assert.Same(sets.GetFrameConent(0), sets.GetFrameConent("Monster/Nobody", out index));
        Assert.Equal(0, index);
        Assert.Contains(Complaints(), text => text.Contains("Monster/Nobody需要加载!"));
    }
}
