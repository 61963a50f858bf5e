using System.Security.Cryptography;
using Vexa.Engine;
using Vexa.Framework;

namespace Vexo;

/// <summary>The few facts and services of the machine that the game needs beside its plug-ins.</summary>
public static class PlatformManager
{
    private const string LOGIN_KEY = "Login_Info";
    private const string Identity = "Identity";
    private const int SecretLength = 32;

    /// <summary>While the game is under review, the settings hide their rating button.</summary>
    public static bool IsReview => false;

    public static void CopyToClipboard(string text) => GameRun.Host.Clipboard = text;

    /// <summary>
    /// What proves this player to the back end: a random secret made at first start. Show <see cref="GetDigest"/> instead.
    /// </summary>
    public static string GetDeviceID() => $"{GameRun.Host.ApplicationId}-{GetSecret(GameRun.Host.Secrets)}";

    /// <summary>A short text that tells players apart and gives nothing away.</summary>
    public static string GetDigest() =>
        Convert.ToHexString(SHA256.HashData(System.Text.Encoding.UTF8.GetBytes(GetDeviceID())).AsSpan(0, 4));

    /// <summary>Names this machine to others; what proves it stays here.</summary>
    public static string GetUID() => GetDigest();

    public static string GetDistinctId() => $"{GameRun.Host.ApplicationId}-{GetUID()}";

    public static void SetLoginInfo(string description) => GameRun.Host.Preferences.Set(LOGIN_KEY, description);

    /// <summary>What was kept of the last sign-in; empty before the first.</summary>
    public static string GetLoginInfo() => GameRun.Host.Preferences.GetText(LOGIN_KEY);

    private static string GetSecret(Secrets secrets)
    {
        var known = secrets.Get(Identity).Trim();
        if (known.Length == 2 * SecretLength && known.All(char.IsAsciiHexDigitLower))
            return known;
        var secret = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(SecretLength));
        secrets.Set(Identity, secret);
        return secret;
    }
}
