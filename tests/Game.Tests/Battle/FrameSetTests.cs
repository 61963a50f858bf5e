using Vexa.Game.Battle;
using Vexa.Game.Battle.Services;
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
        // An unknown name yields the set at index 0 and leaves a complaint, so a caller gets
        // something to draw instead of null.
        Assert.Same(sets.GetFrameConent(0), sets.GetFrameConent("Monster/Nobody", out index));
        Assert.Equal(0, index);
        Assert.Contains(Complaints(), text => text.Contains("Monster/Nobody需要加载!"));
    }

    [Theory]
    [InlineData(10000, new[] { 10, 0, 1 })]
    [InlineData(9999, new[] { 9, 9, 9, 9 })]
    public void A_number_that_was_shortened_is_not_taken_for_a_short_one(float value, int[] glyphs)
    {
        SpriteFrameManager.Instance.Active();
        var texts = new TextService();
        // Asking twice shows that a repeated number gives the same glyphs. The last digit comes
        // first: 10000 gives 10, 0, 1, which ends like the 0, 1 of a plain 10 and must not be
        // mixed up with it.
        for (var i = 0; i < 2; i++)
            Assert.Equal(glyphs, texts.Calculate(value, 0).Select(static glyph => glyph.num));
        Assert.Equal([0, 1], texts.Calculate(10, 0).Select(static glyph => glyph.num));
    }
}
