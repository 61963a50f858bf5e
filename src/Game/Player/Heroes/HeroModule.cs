using GameConfig;
using GameConfig.Enum;

namespace Vexa.Game.Player;

/// <summary>The heroes who have joined the player, and the one who fights.</summary>
[Module(28)]
public sealed partial class HeroModule : ModuleBase<HeroData>
{
    private const int FirstHero = 1001;

    public override void InitData()
    {
        base.InitData();
        if (data.HeroList.Count == 0)
            UnlockHero(FirstHero);
    }

    public bool HasHero(int ID) => GetHeroInfo(ID) is not null;

    public OneHeroData? GetHeroInfo(int ID) => data.HeroList.Find(hero => hero.ID == ID);

    public OneHeroData GetCurrentHeroInfo()
    {
        data.CurrentIndex = Math.Clamp(data.CurrentIndex, 0, data.HeroList.Count - 1);
        return data.HeroList[data.CurrentIndex];
    }

    public Job GetCurrentJob() => TableManager.Instance.Config.TbHeroInfo[GetCurrentHeroInfo().ID].JobType;

    /// <summary>Lets a hero join, with his own skin and first skill; false when he is there already.</summary>
    public bool UnlockHero(int ID)
    {
        if (HasHero(ID))
            return false;
        var tables = TableManager.Instance.Config;
        var row = tables.TbHeroInfo[ID];
        var hero = new OneHeroData { ID = ID, HeroStar = row.DefaultStar, HeroLevel = row.DefaultLevel, CurrentSkinId = row.SkinGroup[0] };
        if (tables.TbHeroActiveSkill.DataList.FirstOrDefault(skill => skill is { Active: true, Pos.Length: > 0 } && skill.HeroId == ID) is { } first)
        {
            hero.activeSkillDic[first.ID] = 1;
            hero.equipActiveSkills[1] = first.ID;
        }
        data.HeroList.Add(hero);
        if (tables.TbHeroSkin[hero.CurrentSkinId].AutoUnlock)
            UnLockSkin(hero.CurrentSkinId);
        SetDirty();
        return true;
    }

    public bool HasSkin(int ID) => data.SkinList.Contains(ID);

    public void UnLockSkin(int ID)
    {
        if (HasSkin(ID))
            return;
        data.SkinList.Add(ID);
        SetDirty();
    }
}
