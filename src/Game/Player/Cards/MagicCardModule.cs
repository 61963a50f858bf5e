namespace Vexa.Game.Player;

/// <summary>The magic cards of the player, the groups that he makes of them, and those awake in the present run.</summary>
[Module(11)]
public sealed class MagicCardModule : ModuleBase<MagicCardData>
{
    public const int MostInGroup = 15;
    public const int MostStars = 3;

    private readonly List<int> activeCardList = [];
    private int tempExp;
    private int tempLevel = 1;
    private int tempHp = -1;
    private int[] filiterRecode = [0, 0, 0, 1];

    /// <summary>The group that goes into battle.</summary>
    public IReadOnlyList<int> CarriedCards => data.group.GetValueOrDefault(data.select)?.group ?? [];

    public IReadOnlyDictionary<int, MagicCardGroupSubInfo> Groups => data.group;

    public int Selected => data.select;

    public bool NotAutoShow => data.notAutoShow;

    public override void Init()
    {
        AtEnd(GameEventMgr.Instance.Listen(BattleEvent.OnBattleMagicCardChange, UpdateActiveCardList));
        AtEnd(GameEventMgr.Instance.Listen(LobbyEventDefine.UpdateRedStateEvent, UpdateValue));
    }

    public override void UpdateValue() =>
        RedotMgr.Instance.SetRedNodeState(RedotMgr.RedPathType.MagicCardPage, data.cardDt.Values.Sum(cards => cards.Count(card => CanRise(card.id))));

    /// <summary>Whether the player has what a card's next star takes.</summary>
    public bool CanRise(int id) => Find(id) is { star: < MostStars } card
        && Rows.TbMagicCardList.GetOrDefault(id)?.UpStarMaterial[card.star] is { } price && GameDataManager.Instance.EnoughProp(price.PropID, price.Count);

    /// <summary>Adds a card to the collection; false when it is there already or doesn't exist.</summary>
    public bool UnLockMagicCard(int id, int star)
    {
        if (Rows.TbMagicCardList.GetOrDefault(id) is not { } row || Find(id) is not null)
            return false;
        if (!data.cardDt.TryGetValue((int)row.Type, out var cards))
            data.cardDt.Add((int)row.Type, cards = []);
        cards.Add(new MagicCardInfo { id = id, star = star });
        if (!data.group.ContainsKey(0))
            CreateMagicCardGroup(0);
        // A new player doesn't know yet how groups are made, even if he has looked into an empty one.
        if (!data.isEdited && data.group.All(static group => group.Key == 0 || group.Value.group.Count == 0))
            EnterToCardGroup(0, id, silent: true);
        SetDirty();
        return true;
    }

    public bool CheckCardIsUnlock(int id) => Find(id) is not null;

    public int GetMagicCardStar(int id) => Find(id)?.star ?? 0;

    public bool MagicCardUpStar(int id)
    {
        if (Find(id) is not { } card)
            return false;
        if (card.star >= MostStars)
        {
            GameDataManager.ShowMessageTip("该魔法卡已经满星");
            return false;
        }
        var price = Rows.TbMagicCardList[id].UpStarMaterial[card.star];
        if (!GameDataManager.Instance.CostProp(price.PropID, price.Count))
        {
            GameDataManager.ShowMessageTip("材料不足");
            return false;
        }
        card.star++;
        SetDirty();
        return true;
    }

    public void CreateMagicCardGroup(int index)
    {
        data.group[index] = new MagicCardGroupSubInfo();
        SetDirty();
    }

    public void EnterToCardGroup(int index, int id, bool silent = false)
    {
        var cards = data.group[index].group;
        if (cards.Contains(id) || cards.Count >= MostInGroup)
        {
            if (!silent)
                GameDataManager.ShowMessageTip("卡组已经满了！");
            return;
        }
        cards.Add(id);
        // From now on he knows best what belongs into it.
        data.isEdited |= !silent;
        TellOfGroups();
    }

    public void RemoveByCardGroup(int index, int id)
    {
        data.group[index].group.Remove(id);
        data.isEdited = true;
        TellOfGroups();
    }

    /// <summary>Carries another group into battle.</summary>
    public bool SelectGroup(int index)
    {
        if (index == data.select)
        {
            GameDataManager.ShowMessageTip(LocalizationMgr.Instance.GetText("此卡组携带中!", TextSheet.UI));
            return false;
        }
        if (data.group.GetValueOrDefault(index) is not { group.Count: > 0 })
        {
            GameDataManager.ShowMessageTip("卡组中至少拥有一张卡才能使用此卡组!");
            return false;
        }
        data.select = index;
        SetDirty();
        return true;
    }

    public void CardGroupReName(int index, string name)
    {
        data.group[index].name = name;
        SetDirty();
        GameEventMgr.Instance.Send(LobbyEventDefine.MagicCardRenameFinish);
    }

    /// <summary>The sign of the kind that most cards of a group belong to.</summary>
    public static string GetGroupIcon(IEnumerable<int> cards) =>
        cards.GroupBy(static id => Rows.TbMagicCardList[id].Type).MaxBy(static kind => kind.Count())?.Key switch
        {
            MagicGroup.FIRE => "ele_fire",
            MagicGroup.ICE => "ele_ice",
            MagicGroup.POISON => "ele_poison",
            MagicGroup.FLASH => "ele_flash",
            _ => "job1",
        };

    public void RecodeFilter(int[] filter) => filiterRecode = filter;

    public int[] GetFilter() => filiterRecode;

    public void SetAutoShow(bool isOff)
    {
        data.notAutoShow = isOff;
        SetDirty();
    }

    /// <summary>A new run begins without cards.</summary>
    public void ClearActiveCardList()
    {
        activeCardList.Clear();
        (tempExp, tempLevel, tempHp) = (0, 1, -1);
    }

    /// <summary>What one battle of a run hands on to the next.</summary>
    public IReadOnlyList<int> GetActiveCardList(out int exp, out int level, out int hp)
    {
        (exp, level, hp) = (tempExp, tempLevel, tempHp);
        return activeCardList;
    }

    private static Tables Rows => TableManager.Instance.Config;

    /// <summary>Wherever it lies: an update may have given it another kind.</summary>
    private MagicCardInfo? Find(int id) => data.cardDt.Values.SelectMany(static cards => cards).FirstOrDefault(card => card.id == id);

    private void TellOfGroups()
    {
        SetDirty();
        GameEventMgr.Instance.Send(LobbyEventDefine.MagicCardRCardGroupChange);
    }

    private void UpdateActiveCardList(IReadOnlyDictionary<int, int> cards, int level, int exp, int hp, bool isOnlyExpOrLvChange)
    {
        if (!isOnlyExpOrLvChange || activeCardList.Count != cards.Count)
        {
            activeCardList.Clear();
            activeCardList.AddRange(cards.Keys);
        }
        (tempLevel, tempExp, tempHp) = (level, exp, hp);
    }
}
