namespace Vexa.Game.Battle.Rules;

public sealed partial class BulletNormal
{
    /// <summary>Whether it is there already. Hidden, it touches nobody, and its time stands still.</summary>
    public bool IsVisible
    {
        get => visible;
        set
        {
            visible = value;
            if (!value)
                RemoveRigbody();
            else if (collitionDelayTime == 0)
                AddBody();
            if (value && IsHeros && !Battle.ShowHeroBullet)
                return;
            Battle.SetVisable(value, Entity);
        }
    }

    /// <summary>From now on it only shows.</summary>
    public void RemoveRigbody()
    {
        Battle.EcsCache.RigbodyCache.Remove(Entity);
        Battle.EcsCache.BroadphaseCache.Remove(Entity);
        GameCollision.RemoveEntity(Entity);
    }

    private void AddBody()
    {
        if (!Battle.EcsCache.RigbodyCache.Has(Entity) && Battle.EcsCache.ColliderCache.Has(Entity))
            Battle.EcsCache.RigbodyCache.Add(Entity).Mass = Config.Mass;
    }

    /// <summary>Some strike only after a while, some only for a moment.</summary>
    private void TimeBody(float dt)
    {
        if (collitionDelayTime > 0)
        {
            collitionDelayTime -= dt;
            if (collitionDelayTime > 0)
                return;
            AddBody();
            framesWithBody = 0;
        }
        else if (Config.Moment && !isMonmentDelete && framesWithBody >= MomentFrames)
        {
            RemoveRigbody();
            isMonmentDelete = true;
        }
    }
}
