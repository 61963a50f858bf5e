/*
 * Writes device settings by handing DeviceSettings a changed copy of the current wishes.
 * InitManager sets the fixed ones and a starting quality; later changes go through
 * ChangePerformanceType, which stores the type, applies it and then notifies.
 */
using static Common.CoreCommonEnum;
using CTools;
using Vexa.Framework;

namespace CManager;

/// <summary>Sets up the machine at the start, and changes how much is drawn later.</summary>
public sealed class PerformanceManager : Singleton<PerformanceManager>
{
    public PERFORMANCE_TYPE CurrPerformanceType { get; set; }

    public override void InitManager()
    {
        base.InitManager();
        CurrPerformanceType = PERFORMANCE_TYPE.HIGH;
        InitDeviceInfo();
        DeviceSettings.Change(static wishes => wishes with { QualityLevel = 0 });
    }

    public void InitDeviceInfo() => DeviceSettings.Change(static wishes => wishes with
    {
        NeverSleeps = true,
        RunsInBackground = true,
        LoadsInBackgroundSlowly = true,
        VSyncCount = 0,
        UploadTimeSlice = 4,
        UploadBufferSize = 32,
    });

    public void ChangePerformanceType(PERFORMANCE_TYPE type)
    {
        CurrPerformanceType = type;
        ChangePerformance();
        // Sent last and without a value, so that handlers find the new type in CurrPerformanceType
        // and the quality already requested.
        NotifyManager.Instance.Notify(CoreEventEnum.E.PERFORMANCE_TYPE_CHANGE);
    }

    public void ChangePerformance()
    {
        // The quality number runs against the type: HIGHEST gives 0, a type one below it gives 1.
        // An undefined type leaves the quality as it was.
        if (Enum.IsDefined(CurrPerformanceType))
            DeviceSettings.Change(wishes => wishes with { QualityLevel = PERFORMANCE_TYPE.HIGHEST - CurrPerformanceType });
    }
}
