using System.Security.Cryptography;
using Vexa.Engine;

namespace Vexa.Server;

/// <summary>The key that a local server shares with its client: made at first start, kept among the player's secrets.</summary>
public static class EnvelopeKey
{
    private const string Name = "EnvelopeKey";
    private const int Length = 22;
    private const string Signs = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";

    public static string Shared(Secrets secrets)
    {
        if (secrets.Get(Name) is { Length: Length } known)
            return known;
        var key = RandomNumberGenerator.GetString(Signs, Length);
        secrets.Set(Name, key);
        return key;
    }
}
