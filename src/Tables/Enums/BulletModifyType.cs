namespace GameConfig.Enum;

/// <summary>What can be changed about a bullet.</summary>
public enum BulletModifyType
{
    BULLET_MODIFY_SIZE = 1,
}
