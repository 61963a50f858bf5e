using Vexa.Framework;
using Vexa.Game.Lobby;
using Vexa.Game.Player;

namespace Vexa.Game.Flow;

/// <summary>The opening for a new player, and then his first battle.</summary>
[GameEntry(GameEnterDefine.Ceremony)]
public sealed class SplashEnter : IAppEnter
{
    public void OnEnter()
    {
        AttributeBridgeManager.ClearAttributeInfo();
        GameDataManager.Instance.StartAreaChapterBattle(0, BattleType.Task, BattleDiff.Dif1);
    }

    public void OnLeave() { }
}
