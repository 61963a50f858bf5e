/*
 * Checks that Admits wants every flag of the map to be in the set: MAIN alone turns away MAIN |
 * CHALLENGE, because one shared flag is not enough.
 */
using GameConfig.Enum;

namespace GameConfig.Tests;

public class ChapterFlagTests
{
    [Theory]
    [InlineData(ChapterFlag.ALL, ChapterFlag.AREA_CHAPTER, true)]
    [InlineData(ChapterFlag.MAIN, ChapterFlag.AREA_CHAPTER, false)]
    [InlineData(ChapterFlag.MAIN | ChapterFlag.AREA_CHAPTER, ChapterFlag.AREA_CHAPTER, true)]
    [InlineData(ChapterFlag.MAIN, ChapterFlag.MAIN | ChapterFlag.CHALLENGE, false)]
    public void A_set_of_battles_admits_a_map(ChapterFlag set, ChapterFlag map, bool admits) => Assert.Equal(admits, set.Admits(map));
}
