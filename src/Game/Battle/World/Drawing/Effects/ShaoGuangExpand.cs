/*
 * OnFrame either moves the shine or waits for the next sweep, with isScanning telling which. A
 * sweep runs from 0 to 1 and straight back, and the pause comes only at 0. At a speed of 1 and an
 * interval of 2, a full round takes 4 seconds.
 */
using Vexa.Engine.UI;
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle;

/// <summary>Sweeps a shine across an image and back, again and again.</summary>
public sealed class ShaoGuangExpand : Component
{
    private const string Shine = "_ShineLocation";

    private float currentShineLocation;
    private double lastScanEndTime;
    private bool isScanning;

    /// <summary>Its material has to know of a shine.</summary>
    [Setting] public Image? targetImage { get; set; }

    /// <summary>Widths of the image a second.</summary>
    [Setting] public float speed { get; set; } = 1;

    /// <summary>Seconds between two sweeps.</summary>
    [Setting] public float intervalTime { get; set; } = 2;

    /// <summary>
    /// 1 moves the shine towards 1, -1 back towards 0; Sweep overwrites it at both ends.
    /// </summary>
    [Setting] public int direction { get; set; } = 1;

    private bool CanShine => targetImage.Exists() && targetImage.Material is { } material && material.Values.Has(Shine);

    protected override void OnStarted()
    {
        // The first sweep needs no pause before it, and goes on from the value that the image
        // already has.
        isScanning = CanShine;
        if (isScanning)
            currentShineLocation = targetImage!.Values.Get(Shine);
    }

    protected override void OnFrame()
    {
        // Asked anew each frame, as the image can be exchanged or destroyed meanwhile.
        if (!CanShine)
            return;
        if (isScanning)
            Sweep();
        else
            isScanning = Clock.Now - lastScanEndTime >= intervalTime;
    }

    private void Sweep()
    {
        // The clamp lets a long frame land exactly on an end, where the checks below turn the
        // shine round.
        currentShineLocation = Math.Clamp(currentShineLocation + speed * direction * Clock.Step, 0, 1);
        if (currentShineLocation >= 1)
        {
            direction = -1;
        }
        else if (currentShineLocation <= 0)
        {
            (direction, isScanning, lastScanEndTime) = (1, false, Clock.Now);
        }
        targetImage!.Values.Set(Shine, currentShineLocation);
    }
}
