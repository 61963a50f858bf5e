using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle.Rules;

/// <summary>Drops what a row of drops says.</summary>
[Effect(EffectType.DROP_ITEM)]
public sealed class DropItemShow : BaseShow
{
    protected override void OnStart()
    {
        if (GetUserParmas(out EffectParmas.TransformInfo place))
        {
            TryGetValue(out var aside, 0);
            var spot = place.position + aside * MathCommonFunction.Direction(MathCommonFunction.General.Between(0, MathF.Tau));
            Services.MapService.DropItems(spot.X, spot.Y, Id);
        }
        Exit();
    }
}

/// <summary>Things for the player's bag, and a word about them.</summary>
public abstract class BagShow : BaseShow
{
    protected void Reward(int id, int count, PropQuality quality)
    {
        Services.StatisticsService.RewardItem(id, count, quality);
        // What lay on the field is told at the edge of the screen, where nobody's view is blocked.
        if (!GetUserParmas(out EffectParmas.RandomEquipGetInfo _) && !StatisticsService.IsCounted(id))
            GameDataManager.ShowDropItemGetMessageTip(new SettlePropInfo(id, count, quality));
    }
}

/// <summary>An item for the player's bag.</summary>
[Effect(EffectType.ITEM)]
public sealed class RewardItemShow : BagShow
{
    public override void OnInit()
    {
        TryGetValue(out var count, 1);
        TryGetValue2(out var quality, 1);
        Reward(Id, (int)count, (PropQuality)(int)MathF.Round(quality));
        Exit();
    }
}

/// <summary>The piece of equipment that lay there.</summary>
[Effect(EffectType.RANDOM_ITEM)]
public sealed class RewardRandomItemShow : BagShow
{
    public override void OnInit()
    {
        if (GetUserParmas(out EffectParmas.RandomEquipGetInfo found) && found.equpmentGet is { } piece)
            Reward(piece.ID, 1, piece.Quality);
        Exit();
    }
}

/// <summary>The chapter's gold of a rank.</summary>
[Effect(EffectType.LUCKY_GOLD)]
public sealed class RewardLuckyCoinShow : BaseShow
{
    public override void OnInit()
    {
        Services.StatisticsService.RewardCoinOrExpOrSeasonCoin(Services.MapService.GetChapterCoin(Id), (int)PropDefine.GoldCoin);
        Exit();
    }
}

/// <summary>Gold.</summary>
[Effect(EffectType.COIN)]
public sealed class RewardCoinShow : BaseShow
{
    public override void OnInit()
    {
        if (TryGetValue(out var amount, 0))
            Services.StatisticsService.RewardCoinOrExpOrSeasonCoin((int)amount, (int)PropDefine.GoldCoin);
        Exit();
    }
}

/// <summary>An item for every gold coin that an hour on patrol brings.</summary>
[Effect(EffectType.REWARD_PATROL_COIN)]
public sealed class RewardPatrolCoinShow : BaseShow
{
    public override void OnInit()
    {
        TryGetValue(out var factor, 1);
        Services.StatisticsService.RewardItem(Id, (int)(GameDataManager.Instance.GetGoldCoinAmount(1) * factor), PropQuality.White);
        Exit();
    }
}

/// <summary>Opens a window of the battle, once the hero stands and no other window asks something.</summary>
public abstract class BoxShow(GameProcedureDefine window) : BaseShow
{
    public override void OnUpdate(float dt)
    {
        if (!Hero.IsLive || !GameState.IsRunning)
            return;
        GameEventMgr.Instance.Send(BattleEvent.PushProcedure, window);
        Exit();
    }
}

/// <summary>The wheel of skills.</summary>
[Effect(EffectType.LUCKY)]
public sealed class RewardLuckyBoxShow() : BoxShow(GameProcedureDefine.RewardSkill);

/// <summary>The wheel of coins.</summary>
[Effect(EffectType.LUCKY_MONEY)]
public sealed class RewardLuckyCoinBoxShow() : BoxShow(GameProcedureDefine.RewardCoin);

/// <summary>The merchant.</summary>
[Effect(EffectType.MYSTERY_BOX)]
public sealed class MysteryBoxShow() : BoxShow(GameProcedureDefine.Shop);

/// <summary>Draws what lies on the field to the hero.</summary>
public abstract class MagnetShow(InItemType kinds) : BaseShow
{
    public override void OnUpdate(float dt)
    {
        Battle.AttributesOf(Caster)!.SetValue(AttrType.MAGNET, (float)(int)kinds);
        Exit();
    }
}

/// <summary>All experience.</summary>
[Effect(EffectType.MAGNET)]
public sealed class NormalMagnetShow() : MagnetShow(InItemType.EXP);

/// <summary>All experience and coins.</summary>
[Effect(EffectType.GOLD_MAGNET)]
public sealed class EffectGoldMagnet() : MagnetShow(InItemType.EXP | InItemType.COIN);
