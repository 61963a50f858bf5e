using CManager;
using Vexa.Engine;

namespace Vexa.Game.Actors;

/// <summary>Makes the figures of actors from their models, and takes them back.</summary>
public sealed class KovAvatarManager : Singleton<KovAvatarManager>
{
    public void RemoveAvatar(ref Node? avatar)
    {
        avatar.OrNone()?.Destroy();
        avatar = null;
    }
}
