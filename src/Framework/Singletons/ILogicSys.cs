namespace Vexa.Framework;

/// <summary>A part of the framework that hears the calls of the frame from <see cref="VexaAOTCore"/>.</summary>
public interface ILogicSys
{
    bool OnInit();
    void OnDestroy();
    void OnStart();
    void OnUpdate();
    void OnLateUpdate();
    void OnFixedUpdate();
    void OnPause();
    void OnResume();
    void OnDrawGizmos();
}
