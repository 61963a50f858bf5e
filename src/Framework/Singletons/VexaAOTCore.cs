using Common;
using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>The one component through which the engine's calls reach the framework.</summary>
[FrameOrder(-300)]
public class VexaAOTCore : SceneSingleton<VexaAOTCore>
{
    private const int DefaultDpi = 96;

    private readonly List<ILogicSys> m_LogicMgrList = [];

    /// <summary>Adds a system once; false when it is there already or does not want to start.</summary>
    public bool AddLogicSys(ILogicSys system)
    {
        if (m_LogicMgrList.Contains(system) || !system.OnInit())
            return false;
        m_LogicMgrList.Add(system);
        return true;
    }

    public void RemoveLogicSys(ILogicSys system)
    {
        if (!m_LogicMgrList.Contains(system))
            return;
        system.OnDestroy();
        m_LogicMgrList.Remove(system);
    }

    public bool ContainLogicSys(ILogicSys system) => m_LogicMgrList.Contains(system);

    /// <summary>The frame rate that the game wishes for.</summary>
    public void SetTargetFrameRate(int frames) => GameRun.Host.FrameRate = frames;

    public void OnPause()
    {
        for (var i = 0; i < m_LogicMgrList.Count; i++)
            m_LogicMgrList[i].OnPause();
    }

    public void OnResume()
    {
        for (var i = 0; i < m_LogicMgrList.Count; i++)
            m_LogicMgrList[i].OnResume();
    }

    protected virtual void InitLibImp() { }

    protected virtual void RegisterAllSystem() { }

    protected override void OnLoad()
    {
        InitLibImp();
        RegisterAllSystem();
        var density = GameRun.Host.Density;
        Utility.Converter.ScreenDpi = density > 0 ? density : DefaultDpi;
    }

    /// <summary>The host stands outside the tree of singletons that it drives; it only installs the key of the back end.</summary>
    protected override void OnCreated()
    {
        if (GameRun.EnvelopeKey.Length > 0)
            CommonFun.SetAesKey(GameRun.EnvelopeKey);
    }

    protected override void OnStarted()
    {
        var count = m_LogicMgrList.Count;
        for (var i = 0; i < count; i++)
            m_LogicMgrList[i].OnStart();
    }

    protected override void OnFrame()
    {
        var count = m_LogicMgrList.Count;
        for (var i = 0; i < count; i++)
            m_LogicMgrList[i].OnUpdate();
    }

    protected override void OnLate()
    {
        var count = m_LogicMgrList.Count;
        for (var i = 0; i < count; i++)
            m_LogicMgrList[i].OnLateUpdate();
    }

    protected override void OnFixed()
    {
        var count = m_LogicMgrList.Count;
        for (var i = 0; i < count; i++)
            m_LogicMgrList[i].OnFixedUpdate();
    }

    protected override void OnDestroyed()
    {
        for (var i = 0; i < m_LogicMgrList.Count; i++)
            m_LogicMgrList[i].OnDestroy();
        base.OnDestroyed();
    }
}
