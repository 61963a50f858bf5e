/*
 * Removes the bearer by uid when the buff takes effect, unless the base step ended it first.
 */
namespace Vexa.Game.Actors;

/// <summary>Takes its bearer off the stage.</summary>
public sealed class KovraBuffComputeSkillSelf : KovraBuffCompute
{
    public override void GenBuffInfo()
    {
        base.GenBuffInfo();
        if (IsActivity)
            RPG.PlayerManager.RemovePlayerByCharacterUid(Player.PlayerData.uid);
    }
}
