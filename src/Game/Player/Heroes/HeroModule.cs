namespace Vexa.Game.Player;

/// <summary>The heroes who have joined the player, and the one who fights.</summary>
[Module(28)]
public sealed partial class HeroModule : ModuleBase<HeroData>
{
    internal const int FirstHero = 1001;

    public override void Init()
    {
        AtEnd(GameEventMgr.Instance.Listen(LobbyEventDefine.PropChange, OnPropChange));
        AtEnd(GameEventMgr.Instance.Listen(LobbyEventDefine.UnlcokChapterAddEvent, SetDirty));
        AtEnd(GameEventMgr.Instance.Listen(LoginPayDefine.OnIAPBuySuccess, OnPaySuccess));
    }

    public override void InitData()
    {
        base.InitData();
        if (data.HeroList.Count == 0)
            UnlockHero(FirstHero);
        foreach (var hero in data.HeroList)
        {
            var row = Rows.TbHeroInfo[hero.ID];
            hero.Convert(row);
            GiveOwnSkin(row);
            // An update may have taken away the only one that he knew.
            if (hero.activeSkillDic.Count == 0)
                TeachFirstSkill(hero);
        }
        data.CurrentID = GetCurrentHeroInfo().ID;
    }

    /// <summary>An update may have taken away the one for whom his weapon was made.</summary>
    public override void StartLogic()
    {
        var bag = GameDataManager.Instance.EquipmentAndBagModule;
        if (bag.WornWeapon is { } weapon && !EquipmentModule.FitsHero(weapon))
            bag.TakeOffEquipment(BackpackType.Weapons, false);
        SetDirty();
    }

    public override void UpdateValue() => RedotMgr.Instance.SetRedNodeState(RedotMgr.RedPathType.Hero, GetHeroUpGradeEnableNum());

    /// <summary>In the order in which they joined.</summary>
    public IReadOnlyList<OneHeroData> HeroList => data.HeroList;

    public bool HasHero(int ID) => GetHeroInfo(ID) is not null;

    public OneHeroData? GetHeroInfo(int ID) => data.HeroList.Find(hero => hero.ID == ID);

    public OneHeroData GetCurrentHeroInfo()
    {
        data.CurrentIndex = Math.Clamp(data.CurrentIndex, 0, data.HeroList.Count - 1);
        return data.HeroList[data.CurrentIndex];
    }

    public Job GetCurrentJob() => TableManager.Instance.Config.TbHeroInfo[GetCurrentHeroInfo().ID].JobType;

    /// <summary>Sends another hero into battle. The weapon of the one before may not suit him, so it goes into the bag until that one comes back.</summary>
    public void InviteHero(int ID)
    {
        var place = data.HeroList.FindIndex(hero => hero.ID == ID);
        if (place >= 0)
        {
            var bag = GameDataManager.Instance.EquipmentAndBagModule;
            GetCurrentHeroInfo().Weapon = bag.WearEquipmentDic.GetValueOrDefault(BackpackType.Weapons);
            (data.CurrentIndex, data.CurrentID) = (place, ID);
            bag.TakeOffEquipment(BackpackType.Weapons, false);
            bag.WearEquipment(data.HeroList[place].Weapon, BackpackType.Weapons);
            bag.SetDirty();
            SetDirty();
            TAMgr.Track(TAEventName.hero_select, (TAPropertyName.hero_id, ID));
        }
        if (GetCurrentHeroInfo().equipActiveSkills.Count == 0)
            ResetHeroActiveSkill(ID);
        GameEventMgr.Instance.Send(LobbyEventDefine.Hero.OnHeroChange);
    }

    /// <summary>Whether a piece waits in the bag for a hero who takes it up again when he comes back.</summary>
    public bool IsWeaponAtRest(int uid)
    {
        var current = GetCurrentHeroInfo();
        return data.HeroList.Exists(hero => hero != current && hero.Weapon == uid);
    }

    /// <summary>The weapon that waited for a hero has gone into another one, which waits for him now.</summary>
    public void ReplaceWeapon(int before, int now)
    {
        foreach (var hero in data.HeroList.Where(hero => hero.Weapon == before))
            hero.Weapon = now;
        SetDirty();
    }

    /// <summary>Lets a hero join, with his own skin and first skill; false when he is there already.</summary>
    public bool UnlockHero(int ID)
    {
        if (HasHero(ID))
            return false;
        var row = Rows.TbHeroInfo[ID];
        var hero = new OneHeroData { ID = ID, HeroStar = row.DefaultStar, HeroLevel = row.DefaultLevel, CurrentSkinId = row.SkinGroup[0] };
        TeachFirstSkill(hero);
        data.HeroList.Add(hero);
        GiveOwnSkin(row);
        SetDirty();
        TAMgr.Track(TAEventName.hero_unlock, (TAPropertyName.hero_id, ID));
        return true;
    }

    /// <summary>Lets a hero join who brings something along; nobody joins twice.</summary>
    public void Welcome(HeroInfoCfg hero)
    {
        if (UnlockHero(hero.ID))
            GameDataManager.Instance.AddProp(hero.UnlockPack);
    }

    public bool HasSkin(int ID) => data.SkinList.Contains(ID);

    public void UnLockSkin(int ID)
    {
        if (HasSkin(ID))
            return;
        data.SkinList.Add(ID);
        SetDirty();
        TAMgr.Track(TAEventName.hero_skin_unlock, (TAPropertyName.hero_skin_id, ID));
    }

    public void ChoiceSkin(int ID, int skin)
    {
        if (GetHeroInfo(ID) is { } hero && HasSkin(skin))
        {
            hero.CurrentSkinId = skin;
            SetDirty();
        }
        GameEventMgr.Instance.Send(LobbyEventDefine.Hero.OnHeroSkinChange);
    }

    /// <summary>What can be done for the heroes now: levels, stars, skills, and heroes within reach that the player hasn't seen yet.</summary>
    public int GetHeroUpGradeEnableNum() => data.HeroList.Count(EnabledUpgradeStar) + data.HeroList.Count(EnabledUpgradeLevel) + data.HeroList.Count(HasSkillPoint)
        + Rows.TbHeroInfo.DataList.Count(hero => IsLocalHeroUnlock(hero.ID));

    /// <summary>A hero is within reach, and the player hasn't been shown it.</summary>
    public bool IsLocalHeroUnlock(int ID) => !HasHero(ID) && IsReached(Rows.TbHeroInfo[ID]) && GameRun.Host.Preferences.GetInt(SeenKey(ID)) == 0;

    public void SetLocalHeroUnlock(int ID)
    {
        GameRun.Host.Preferences.Set(SeenKey(ID), 1);
        SetDirty();
    }

    /// <summary>The heroes that the player's way over the map has brought within reach.</summary>
    public List<int> GetUnlockList() => [.. from hero in Rows.TbHeroInfo.DataList where !HasHero(hero.ID) && hero.ActivateChapter > 0 && IsReached(hero) select hero.ID];

    /// <summary>Lets everybody join who asks for nothing but the way that the player has come; says how many did.</summary>
    public int UnLockChapterHero() =>
        Rows.TbHeroInfo.DataList.Count(hero => hero.ActivateProduct <= 0 && hero.ActivateProp.Length == 0 && IsReached(hero) && UnlockHero(hero.ID));

    private static bool IsReached(HeroInfoCfg hero) => hero.ActivateChapter < GameDataManager.Instance.AreaChapterModule.GetUnLockChapterId();

    private static string SeenKey(int ID) => $"__HERO_UNLOCK_{ID}__";

    /// <summary>It comes with him, also when an update gives him another one.</summary>
    private void GiveOwnSkin(HeroInfoCfg hero)
    {
        if (Rows.TbHeroSkin[hero.SkinGroup[0]].AutoUnlock)
            UnLockSkin(hero.SkinGroup[0]);
    }

    /// <summary>A hero or a skin comes also when the window that sold it is closed, or only in the next run.</summary>
    private void OnPaySuccess(int shopId)
    {
        if (Rows.TbHeroInfo.DataList.FirstOrDefault(hero => hero.ActivateProduct == shopId) is { } bought)
            Welcome(bought);
        foreach (var skin in Rows.TbHeroSkin.DataList.Where(skin => skin.ActivateProduct == shopId))
            UnLockSkin(skin.ID);
    }

    /// <summary>Much of what the player gets makes a hero stronger.</summary>
    private void OnPropChange(int ID, int count, int change) => SetDirty();
}
