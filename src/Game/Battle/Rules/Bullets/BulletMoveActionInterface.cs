namespace Vexa.Game.Battle.Rules;

/// <summary>A way of flying: moves one bullet and may end it.</summary>
public interface BulletMoveActionInterface : MemoryProgressInterface
{
    /// <summary>The bullet has its figures; it may tell the warning where it will strike.</summary>
    void OnInit(BulletNormal bullet);

    void OnUpdate(float dt, ref TransformComponent transform, BulletNormal bullet);
}
