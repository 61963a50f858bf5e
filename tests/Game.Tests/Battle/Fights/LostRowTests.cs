/*
 * Puts a number that no table knows into a player's save and checks that the game loads, shows its
 * windows, enters a chapter and saves again. The first test edits the stored records of the
 * modules as JSON: TakeAway changes each path listed in Kept and Replaced, then GameStart.LoadAll
 * reads the result. What Kept lists must still be in the save afterwards, while Replaced lists
 * what may give way to something else. The second test does the same to a skill in the save of a
 * fight.
 */
using System.Text.RegularExpressions;
using GameConfig;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Online;
using Vexa.Game.Player;
using Vexa.Samples;

namespace Vexa.Game.Tests.Battle;

/// <summary>An update may take away any row that a player's save names.</summary>
public sealed class LostRowTests : EntryFixture
{
    /// <summary>No table has such a row, and no task so many steps.</summary>
    private const int Gone = 989;

    /// <summary>One of each kind, and what the player uses now; with a ~ the key names the row.</summary>
    private static readonly Dictionary<string, string[]> Kept = new()
    {
        [nameof(EquipmentModule)] = ["EquipmentInfoDic.101.ID", "EquipmentInfoDic.155.ID", "gemDic.301.ID", "gemDic.355.ID", "EquipmentPropDic.2002001~"],
        [nameof(HeroModule)] = ["HeroList[2].ID", "SkinList[1]"],
        [nameof(MagicCardModule)] = ["group.0.group[0]", "cardDt.1[0].id"],
        [nameof(PetModule)] = ["equipPet.1", "unlockStar.1"],
        [nameof(WingModule)] = ["equipWing.1", "unlockStar.1"],
        [nameof(ArtifactModule)] = ["equipArtifact.2", "unlockStar.1"],
        [nameof(TitleModule)] = ["unlockDt[0]", "equipTitle"],
        [nameof(LimitedTimeGiftModule)] = ["ItemData.3~"],
        [nameof(RoadModule)] = ["unlockDt.1~"],
        [nameof(MonsterCardModule)] = ["unlockList[0]", "killDic.1~"],
        [nameof(TalentNewModule)] = ["ExtraLalentDic.1~"],
        [nameof(PlayerModule)] = ["Level"],
        [nameof(TaskModule)] = ["GroupDataDic.3.TaskList[0].Nodes[0].NodeIndex", "GroupDataDic.3.TaskList[3].TaskId"],
    };

    /// <summary>Something else takes their place: another skin, free skill points.</summary>
    private static readonly Dictionary<string, string[]> Replaced = new()
    {
        [nameof(HeroModule)] = ["HeroList[0].CurrentSkinId", "HeroList[0].activeSkillDic.1~"],
    };

    [Fact]
    public void Who_has_what_an_update_took_away_plays_on_and_keeps_it_in_his_save()
    {
        Restart("en");
        SavedPlayers.Enter(SavedPlayers.Rich, ServerTimeMgr.Instance.GetNowTime());
        // The records are changed after the rich player has been entered and before LoadAll;
        // otherwise the load would not see the lost rows.
        foreach (var (module, names) in Kept.Concat(Replaced))
        {
            var record = Read(module);
            Array.ForEach(names, name => TakeAway(record, name));
            SettingComponent.Instance.SetString($"ModuleData_{module}", record.ToString(Formatting.None));
        }
        GameStart.LoadAll();
        foreach (var open in new Action[]
        {
            () => Open<LandscapeMainLobbyView>(), () => Open<LandscapeEquipmentView>(), () => Open<LandscapeHeroView>(), () => Open<LandscapeSkillView>(), () => Open<LandscapeMagicCardView>(),
            () => Open<LandscapePetView>(), () => Open<LandscapeWingView>(), () => Open<LandscapeArtifactView>(), () => Open<LandscapeMainTaskView>(), () => Open<LandscapeUserInfoView>(),
        })
        {
            open();
            Host.StepSeconds(0.3);
            Manager.CloseAllWindows();
        }
        EnterChapter(5);
        // The windows and the chapter may not have left a complaint on the way.
        Assert.Empty(Complaints());
        Player.SaveModuleData();
        // Saved first, then read back and counted. A module with five paths, such as the
        // EquipmentModule, must hold the number five times: fewer means that a row was dropped,
        // more that it was copied elsewhere. The word boundaries keep longer numbers that contain
        // it out of the count.
        Assert.All(Kept, static kept => Assert.Equal(kept.Value.Length, Regex.Count(Read(kept.Key).ToString(), $@"\b{Gone}\b")));

        var diamonds = Player.GetPropCount((int)PropDefine.Diamonds);
        // The unknown prop comes first in the same call, and the diamonds after it must still
        // arrive.
        Player.AddProp(new Dictionary<int, int> { [Gone] = 1, [(int)PropDefine.Diamonds] = 5 });
        Assert.Equal(diamonds + 5, Player.GetPropCount((int)PropDefine.Diamonds));
    }

    /// <summary>The save of a fight names all skills, also those that he has not learned.</summary>
    [Fact]
    public void Who_goes_on_with_his_fight_after_an_update_took_away_a_skill_chooses_among_the_others()
    {
        EnterChapter(1);
        // The last skill in the pool loses its row. The save and Reenter carry it into the fight
        // that goes on, where a choice of skills must still be possible.
        Services.SkillGroupService.SkillGroupPool[^1].GroupID = Gone;
        Services.Save();
        Reenter();
        GameEventMgr.Instance.Send(BattleEvent.PushProcedure, GameProcedureDefine.LevelUp);
        TakeSkills();
    }

    private static JObject Read(string module) => Utility.Json.ToTree(SettingComponent.Instance.GetString($"ModuleData_{module}")!);

    private static void TakeAway(JObject record, string name)
    {
        // The mark is no part of the path, so it is cut off before the search.
        var value = record.SelectToken(name.TrimEnd('~'))!;
        // With the mark the property gets a new name and keeps its value: "ItemData.3~" turns the
        // key 3 into 989. Without it the value itself becomes 989.
        if (name.EndsWith('~'))
            value.Parent!.Replace(new JProperty($"{Gone}", value));
        else
            value.Replace(Gone);
    }
}
