/*
 * Saves a screenshot whenever the component is shown: OnShown starts Capture, which waits and then
 * writes the file.
 */
using System.Collections;
using System.Globalization;

namespace Vexa.Game.Lobby;

/// <summary>Keeps a picture of the screen each time it is switched on.</summary>
public sealed class TriggerCapture : Component
{
    private int offset;

    protected override void OnShown()
    {
        offset++;
        Start(Capture());
    }

    private IEnumerator Capture()
    {
        // Lets a frame pass, then waits for the end of the next, when it has been drawn.
        yield return null;
        yield return Wait.EndOfFrame;
        var time = DateTime.Now.ToString("yyyy-MM-dd_HH-mm-ss-fff", CultureInfo.InvariantCulture);
        var path = $"{FileSystem.PersistentDataPath}/Screenshots/screenshot_{offset}{time}{offset}.png";
        SafeFile.WriteBytes(path, GameRun.Host.TakePicture());
        offset++;
        EngineLog.Log("Screenshot saved to: " + path);
    }
}
