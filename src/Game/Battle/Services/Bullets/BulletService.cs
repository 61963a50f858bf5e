using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle.Services;

/// <summary>Makes bullets' behaviours, and keeps what the run has changed about bullets.</summary>
public sealed class BulletService : ServiceBase
{
    private readonly MemoryClassFactory<BulletType, BulletBehaviourInterface> bulletFactory = new();
    private readonly MemoryClassFactory<BulletMoveType, BulletMoveActionInterface> bulletNormalMoveFactory = new();
    private readonly Dictionary<int, BulletModData> bulletModDic = [];
    private readonly List<EffectModifyBulletCfg> changes = [];

    public BulletService()
    {
        bulletFactory.RegisterMarked<BulletAttribute>();
        bulletNormalMoveFactory.RegisterMarked<FlightAttribute>();
    }

    /// <summary>For one pass, all bullets that can be stopped are.</summary>
    public bool IsBomb { get; set; }

    /// <summary>The figures with which a new bullet of that row starts.</summary>
    public BulletAttr NewAttributes(int id) => new()
    {
        Config = TableManager.Instance.Config.InBullet.Get(id), modData = bulletModDic.GetValueOrDefault(id),
    };

    public BulletBehaviourInterface? GetBehaviour(BulletType type) => bulletFactory.Create(type);

    public BulletMoveActionInterface? GetNormalMoveAction(BulletMoveType type) => bulletNormalMoveFactory.Create(type);

    /// <summary>Changes all later bullets of some rows.</summary>
    public void AddModData(EffectModifyBulletCfg change)
    {
        changes.Add(change);
        Renew(change.Group);
    }

    /// <summary>Takes such a change back.</summary>
    public void RemoveModData(EffectModifyBulletCfg change)
    {
        changes.Remove(change);
        Renew(change.Group);
    }

    public override void OnDestroy()
    {
        bulletFactory.Clear();
        bulletNormalMoveFactory.Clear();
        bulletModDic.Clear();
        changes.Clear();
    }

    /// <summary>Bullets that fly already keep what they began with.</summary>
    private void Renew(int[] bullets)
    {
        foreach (var id in bullets)
        {
            bulletModDic.Remove(id);
            foreach (var change in changes.Where(change => change.Group.Contains(id)))
            {
                if (!bulletModDic.TryGetValue(id, out var all))
                    bulletModDic.Add(id, all = new BulletModData());
                all.Penetrate(change);
            }
        }
    }
}
