namespace Vexa.Game.Battle.Rules;

/// <summary>The base of all ways of flying. The numbers of a row shape each of them.</summary>
public abstract class Flight : BulletMoveActionInterface
{
    protected static SharedRandom Random => MathCommonFunction.random;

    public virtual void OnInit(BulletNormal bullet) { }

    public abstract void OnUpdate(float dt, ref TransformComponent transform, BulletNormal bullet);

    public void Release() => MemoryPool.Release(this);

    public virtual void Clear() { }

    /// <summary>A number of the row's list, or what it stands for when it is left out.</summary>
    protected static float Param(BulletNormal bullet, int index, float usual) =>
        MathCommonFunction.GetArrayValue(bullet.Attrs.MoveParams, index, usual);

    /// <summary>Goes to a point and looks where it came along.</summary>
    protected static void GoTo(ref TransformComponent transform, Vector2 place)
    {
        if (place != transform.position)
            transform.rotation = MathCommonFunction.Angle(place, transform.position);
        transform.position = place;
    }
}
