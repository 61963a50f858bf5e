using CManager;
using Common;
using Vexa.Engine.Drawing;

namespace Vexa.Game.Actors;

/// <summary>Carries the map's camera after the player's hero, and shakes it.</summary>
public sealed class KovraCameraManager : KovraBase
{
    private const float ShakeTime = 0.3f;

    /// <summary>Each picture brings the camera nearer by this part of the way.</summary>
    private const float FollowPart = 1 / 5f;

    private Node? animationRoot;
    private Animator? animationRootAnimator;
    private TimerManager.TimerStateInfo? timer;
    private TimerManager.TimerStateInfo? vibratingScreenTimer;

    /// <summary>What follows the hero; below it a node for the shakes, and below that the camera.</summary>
    public Node? CameraRoot { get; private set; }

    /// <summary>The map's camera; the name is older than the plane on which all of this lies.</summary>
    public Camera? _3DCamera { get; private set; }

    /// <summary>Set once the hero is there to be followed.</summary>
    public bool IsUse { get; private set; }

    /// <summary>Whether the camera shows anything.</summary>
    public bool IsRenderer { get; private set; }

    public override void InitManager(KovraManager rpg)
    {
        base.InitManager(rpg);
        InitRPGCamera();
    }

    /// <summary>Makes the nodes that carry the camera, and follows from now on.</summary>
    public void InitRPGCamera()
    {
        ReSetData();
        (IsUse, IsRenderer) = (false, false);
        CameraRoot = new Node("KovCameraRoot", RPG.RPGRoot);
        animationRoot = new Node("AnimationRoot", CameraRoot);
        animationRootAnimator = animationRoot.Add<Animator>();
        animationRootAnimator.On = false;
        TimerManager.Instance.AddAction(this, Follow, 0, ref timer, isLoop: true, "the stage's camera");
    }

    public override void RecoverManager()
    {
        base.RecoverManager();
        ReSetData();
    }

    /// <summary>Takes everything away, the camera too.</summary>
    public void ReSetData()
    {
        timer?.Stop(ref timer);
        vibratingScreenTimer?.Stop(ref vibratingScreenTimer);
        CameraRoot.OrNone()?.DestroyNow();
        (CameraRoot, animationRoot, animationRootAnimator, _3DCamera) = (default, default, default, default);
    }

    public Camera? GetCamera() => _3DCamera;

    /// <summary>Begins at the hero, and follows him from now on.</summary>
    public void SetCameraDetail()
    {
        IsUse = true;
        if (_3DCamera.Exists() && CameraRoot.Exists() && RPG.PlayerManager.MainPlayer is { } hero)
            CameraRoot.Position = hero.PlayerObjRoot.Position;
    }

    public void SetCameraIsRender(bool shown)
    {
        IsRenderer = shown;
        if (_3DCamera.Exists())
            _3DCamera.Node.Active = shown;
    }

    /// <summary>Takes over the camera of a map, which needs an animator with its shakes; none takes the present one away.</summary>
    public void SetSceneCamera(Node? camera)
    {
        _3DCamera.OrNone()?.Node.Destroy();
        _3DCamera = default;
        if (!camera.Exists())
            return;
        if (camera.Get<Animator>() is not { } shakes)
        {
            OutLogManager.Instance.LogError("cameraAnimator = cameraRoot.GetComponent<Animator>() is null.");
            return;
        }
        _3DCamera = camera.GetOrAdd<Camera>();
        _3DCamera.Background = Colour.Black;
        animationRootAnimator!.TakeStatesOf(shakes);
        CommonFun.SetSceneObjectParent(animationRoot, camera, IsRenderer);
    }

    /// <summary>Plays a shake of the map's camera, unless one has only just begun.</summary>
    public void PlayAnim(string clip)
    {
        if (!IsActivity || vibratingScreenTimer is not null)
            return;
        animationRootAnimator!.On = true;
        animationRootAnimator.Play(clip, 0, 0);
        TimerManager.Instance.AddAction(this, () => vibratingScreenTimer?.Stop(ref vibratingScreenTimer), ShakeTime, ref vibratingScreenTimer, flag: "a shake");
    }

    private void Follow()
    {
        if (IsUse && _3DCamera.Exists() && CameraRoot.Exists() && RPG.PlayerManager.MainPlayer is { } hero)
            CameraRoot.Position += (hero.PlayerObjRoot.Position - CameraRoot.Position) * FollowPart;
    }
}
