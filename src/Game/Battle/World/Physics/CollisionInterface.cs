namespace Vexa.Game.Battle;

/// <summary>Hears of an entity's contacts.</summary>
public interface CollisionInterface
{
    /// <summary>The first frame of a contact.</summary>
    void OnEnterCollision(int other, string layerName, in ContactInfo contact);

    void OnExitCollision(int other, string layerName);

    /// <summary>Every later frame of the contact.</summary>
    void OnStatyCollision(int other, string layerName, in ContactInfo contact);
}
