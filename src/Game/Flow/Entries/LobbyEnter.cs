using System.Collections;
using Vexa.Engine;
using Vexa.Framework;
using Vexa.Game.Lobby;
using Vexa.Game.UI;

namespace Vexa.Game.Flow;

/// <summary>The town between the battles.</summary>
[GameEntry(GameEnterDefine.Lobby)]
public sealed class LobbyEnter : IAppEnter, ILoadingTask, ILoadingListener
{
    private const string Music = "Sound/Lobby/bgm_lobby.ogg";

    public void OnEnter()
    {
        LiteServiceMgr.Instance.RegistService<EquipAutoWearSerivce>();
        LiteServiceMgr.Instance.StartUp();
        var handler = new LoadingHandler();
        handler.CollectTask(this);
        handler.AddListener(this);
        handler.Start();
    }

    public void OnLeave()
    {
        LiteServiceMgr.Instance.Dispose();
        UIManager.Instance.CloseWindow<LandscapeMainLobbyView>();
    }

    public IEnumerator[] CollectTask() => [LoadUI(), WaitStart()];

    public void OnTaskStart() { }

    public void OnTaskLoading(float progress) { }

    public void OnTaskFinish() { }

    private static IEnumerator LoadUI()
    {
        VexaResourcesLoader.PreLoad($"Prefab/UI/Lobby/View/{nameof(LandscapeMainLobbyView)}{AssetEndings.Template}");
        yield return null;
    }

    private static IEnumerator WaitStart()
    {
        yield return null;
        UIManager.Instance.ShowWindow<LandscapeMainLobbyView>();
        AudioMgr.Instance.Play(AudioType.Music, Music, true);
    }
}
