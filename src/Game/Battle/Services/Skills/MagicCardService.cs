using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle.Services;

/// <summary>Keeps the magic cards that are awake, and wakes further ones.</summary>
public sealed class MagicCardService : ServiceBase
{
    private Dictionary<int, int> woken = [];
    private Dictionary<int, int> activeCardList = [];

    /// <summary>Cards that are awake, with their stars.</summary>
    public IReadOnlyDictionary<int, int> ActiveCardList => activeCardList;

    /// <summary>Those that levels have woken, each by one. The others came for nothing, and for this battle only.</summary>
    public IReadOnlyDictionary<int, int> Woken => woken;

    /// <summary>Cards that levels have earned and the player has not woken yet.</summary>
    public int PointsLeft => Math.Clamp(Services.HeroService.Level - 1 - woken.Count, 0, Sleepers);

    /// <summary>Cards of the carried group that still sleep. Who defends something stands there as he came: none wakes.</summary>
    private int Sleepers => GameBattleSetting.Instance.IsDefenceMode ? 0
        : GameDataManager.Instance.MagicCardModule.CarriedCards.Count(id => !activeCardList.ContainsKey(id));

    private static ServiceCenter Services => GameBattleManager.Instance.SceService;

    public override void OnInit() => Begin(Services.OutSideAttributeInfo.activeMagicCard);

    public override void OnLoad(string text) => Begin(Utility.Json.ToObject<Dictionary<int, int>>(text) ?? []);

    public override string OnSave() => Utility.Json.ToJson(woken);

    /// <summary>Which card throws it; a card's bullet has the card's number, with a nought behind. 0 for all others.</summary>
    public static int CardOfBullet(int bullet) => bullet % 10 == 0 && TableManager.Instance.Config.TbMagicCardList.GetOrDefault(bullet / 10) is { ID: var card } ? card : 0;

    /// <summary>Wakes a card; false when it was awake.</summary>
    public bool ActiveOneCard(int cardId, int star)
    {
        if (!activeCardList.TryAdd(cardId, star))
            return false;
        woken.Add(cardId, star);
        Tell();
        return true;
    }

    /// <summary>Wakes cards for nothing, carried or not.</summary>
    public void ActiveOneCard(IEnumerable<int> cardIds, int star)
    {
        var before = activeCardList.Count;
        foreach (var id in cardIds)
            activeCardList.TryAdd(id, StarsOf(id, star));
        if (activeCardList.Count > before)
            Tell();
    }

    private void Begin(Dictionary<int, int> cards)
    {
        woken = cards.ToDictionary(static card => card.Key, static card => StarsOf(card.Key, card.Value));
        activeCardList = new(woken);
    }

    /// <summary>A card is awake as the player has it by now, with so many stars at least.</summary>
    private static int StarsOf(int card, int least) => Math.Max(least, GameDataManager.Instance.MagicCardModule.GetMagicCardStar(card));

    private static void Tell()
    {
        var hero = Services.HeroService;
        hero.TellCards(isOnlyExpOrLvChange: false);
        Services.EffectService.TrackCondition(EffectConditionType.MAGIC_CARD_ACTIVE,
            EffectParmas.DamageDonditionInfo.Of(hero.heroEntity), hero.heroEntity);
    }
}
