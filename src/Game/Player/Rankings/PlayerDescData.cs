/*
 * Turns another player's saved JSON records into typed data that can be asked for his hero, weapon
 * and gems. The static Read takes five module records one by one, so that a bad one doesn't spoil
 * the rest, and runs Complete before it hands the object out. Hero depends on that last step, as
 * it needs at least one hero in the list.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Vexa.Game.Player;

/// <summary>The records of another player. They come from elsewhere: what this version of the game doesn't know is left out.</summary>
public sealed class PlayerDescData
{
    public PlayerData playerBaseDt { get; private init; } = new();
    public BagData bagData { get; private init; } = new();
    public EquipGemData equipGemData { get; private init; } = new();
    public TalentDataNew talentData { get; private init; } = new();
    public HeroData heroData { get; private init; } = new();

    /// <summary>The hero he plays.</summary>
    public OneHeroData Hero => heroData.HeroList[Math.Clamp(heroData.CurrentIndex, 0, heroData.HeroList.Count - 1)];

    /// <summary>The weapon that he wears, if any.</summary>
    public int? Weapon => bagData.WearEquipmentDic.TryGetValue(GameConfig.Enum.BackpackType.Weapons, out var uid) ? bagData.EquipmentInfoDic[uid].ID : null;

    /// <summary>The gem in one of his sockets.</summary>
    public EquipmentStructInfo? GetGemByPos(int pos) => bagData.gemDic.TryGetValue(equipGemData.gemList.Find(gem => gem.pos == pos).uid, out var gem) ? gem : null;

    public static PlayerDescData Read(JObject records)
    {
        var known = new PlayerDescData
        {
            playerBaseDt = Read<PlayerData>(records, nameof(PlayerModule)),
            bagData = Read<BagData>(records, nameof(EquipmentModule)),
            equipGemData = Read<EquipGemData>(records, nameof(EquipmentGemModule)),
            talentData = Read<TalentDataNew>(records, nameof(TalentNewModule)),
            heroData = Read<HeroData>(records, nameof(HeroModule)),
        };
        known.Complete();
        return known;
    }

    /// <summary>
    /// A record is text under "ModuleData_" and the module's name, such as ModuleData_HeroModule. A
    /// missing one is read as {} and leaves T with its defaults.
    /// </summary>
    private static T Read<T>(JObject records, string module) where T : class, new()
    {
        try
        {
            var record = Utility.Json.ToTree((string?)records["ModuleData_" + module] ?? "{}");
            // A null in an object goes with its whole property, so that T keeps its default there;
            // one in a list goes alone. {"a":null,"b":[1,null]} becomes {"b":[1]}. ToArray comes
            // first because removing parts during the walk would upset it.
            foreach (var nothing in record.Descendants().Where(static part => part.Type == JTokenType.Null).ToArray())
                (nothing.Parent as JProperty ?? nothing).Remove();
            LostRows.TakeFrom(record, typeof(T));
            return Utility.Json.ToObject<T>(record.ToString()) ?? new T();
        }
        catch (Exception error) when (error is FrameworkException or JsonException or ArgumentException)
        {
            // A record that can't be read counts as an empty one; other kinds of exception still
            // reach the caller.
            return new T();
        }
    }

    private void Complete()
    {
        bagData.OnInit();
        heroData.OnInit();
        // Hero limits its index to Count - 1, and Math.Clamp throws when that is -1, so the list
        // must not stay empty.
        if (heroData.HeroList.Count == 0)
            heroData.HeroList.Add(new OneHeroData { ID = HeroModule.FirstHero });
        // Runs last, so that a first hero added just above is converted too.
        foreach (var hero in heroData.HeroList)
            hero.Convert(TableManager.Instance.Config.TbHeroInfo[hero.ID]);
    }
}
