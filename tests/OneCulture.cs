using System.Globalization;
using System.Runtime.CompilerServices;

/// <summary>Tests write and read numbers alike on every machine, as the game does from its first host on.</summary>
internal static class OneCulture
{
    [ModuleInitializer]
    internal static void Use() => CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
}
