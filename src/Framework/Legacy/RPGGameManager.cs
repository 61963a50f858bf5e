using Vexa.Engine;
using static Common.CoreCommonEnum;

namespace CManager;

/// <summary>The start of scenes that run on the older managers: first those, then the tables, then what the scene itself wants.</summary>
public sealed class RPGGameManager : Singleton<RPGGameManager>
{
    private static readonly string[] StateTexts =
    [
        "connect downloading server...", "downloading lua...", "downloading lua finish...", "decompile lua...", "decompile lua finish...",
        "downloading source...", "downloading source finish...", "unzip source...", "unzip source finish...", "version finish...",
    ];

    private Action? gameMgrInitFinishAction;
    private Action? gameTabelInitCallAction;
    private VERSION_STATE currSt;

    /// <summary>Whether <see cref="ABLoadManager"/> has packs of its own.</summary>
    public SOURCE_TYPE SourceType { get; private set; }

    public CLIENT_MODE ClientMode { get; private set; }
    public VersionStruct? VersionInfo { get; private set; }
    public Node? AppSplash { get; private set; }

    public void InitManager(SOURCE_TYPE sourceTp, Node? splash, VersionStruct? versionInfo, Action? _gameTabelInitCallAction, Action finishCallBack)
    {
        (SourceType, AppSplash, VersionInfo) = (sourceTp, splash, versionInfo);
        (gameTabelInitCallAction, gameMgrInitFinishAction) = (_gameTabelInitCallAction, finishCallBack);
        KovGameManager.Instance.InitManager();
        VersionStateCallBack(VERSION_STATE.VERSION_FINISH);
    }

    /// <summary>Takes note of how far the version is. The game starts once it is finished, and anew after new code.</summary>
    public void VersionStateCallBack(VERSION_STATE state)
    {
        if (Enum.IsDefined(state))
            OutLogManager.Instance.Log(StateTexts[(int)state]);
        var isNewCode = state == VERSION_STATE.DECOMPILE_LUA_FINISH && currSt == VERSION_STATE.VERSION_FINISH && SourceType == SOURCE_TYPE.BUNDLE;
        if (state == VERSION_STATE.VERSION_FINISH || isNewCode)
            StartGame();
        currSt = state;
    }

    /// <summary>The packs are ready: starts a game whose version has been so for longer.</summary>
    public void AssetBundleInitFinishCallBack()
    {
        if (currSt == VERSION_STATE.VERSION_FINISH && SourceType == SOURCE_TYPE.BUNDLE)
            StartGame();
    }

    public override void RecoverManager() { }

    /// <summary>Every frame.</summary>
    public void Update() => KovGameManager.Instance.Update();

    /// <summary>Every frame, after all others.</summary>
    public void LateUpdate() => KovGameManager.Instance.LateUpdate();

    private void StartGame()
    {
        SourceManager.Instance.InitManager();
        try
        {
            gameTabelInitCallAction?.Invoke();
            OutLogManager.Instance.Log("开始游戏");
            gameMgrInitFinishAction?.Invoke();
            gameMgrInitFinishAction = null;
        }
        catch (Exception failure)
        {
            OutLogManager.Instance.LogError("", failure);
        }
    }
}
