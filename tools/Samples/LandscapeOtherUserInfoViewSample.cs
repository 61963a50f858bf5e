/*
 * Fills the window about another player with ID 900003 and a made-up record, which
 * PlayerDescData.Read turns into the description to show.
 */
using Newtonsoft.Json.Linq;
using Vexa.Game.Lobby;
using Vexa.Game.Player;

namespace Vexa.Samples;

internal sealed class LandscapeOtherUserInfoViewSample : Sample<LandscapeOtherUserInfoView>
{
    /// <summary>
    /// Each module is JSON inside a string, not a nested object. Worn slots point to pieces by UID,
    /// so Weapons 1 leads to entry "1", which is item 3001003 at level 61; a new slot needs its
    /// entry too.
    /// </summary>
    protected override void Fill(LandscapeOtherUserInfoView window) => window.RefreshUI(900_003, PlayerDescData.Read(new JObject
    {
        ["ModuleData_PlayerModule"] = """{ "Name": "Captain Plum", "Icon": "5", "Frame": 2, "Level": 54 }""",
        ["ModuleData_HeroModule"] = """{ "HeroList": [{ "ID": 1003, "CurrentSkinId": 1031, "HeroStar": 4, "HeroLevel": 53 }], "SkinList": [1031] }""",
        ["ModuleData_EquipmentModule"] = """
            { "WearEquipmentDic": { "Weapons": 1, "Clothes": 2, "Belt": 3, "Shose": 4 }, "EquipmentInfoDic": { "1": { "UID": 1, "ID": 3001003, "Level": 61, "Quality": 6 },
              "2": { "UID": 2, "ID": 3001018, "Level": 58, "Quality": 5 }, "3": { "UID": 3, "ID": 3001028, "Level": 49, "Quality": 5 }, "4": { "UID": 4, "ID": 3001037, "Level": 40, "Quality": 3 } } }
            """,
    }));
}
