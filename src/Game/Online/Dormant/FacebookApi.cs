using System.Collections;
using Vexa.Engine.Drawing;

namespace Vexo;

/// <summary>Fetches the pictures of players from a social network, each once. The game names no such network so far.</summary>
public sealed class FacebookApi(string graphService) : IDisposable
{
    private readonly Dictionary<string, Sprite> cachePictures = [];
    private readonly Dictionary<string, List<Action<string, Sprite>>> picHandle = [];

    /// <summary>Calls back with the picture, at once when it is here. After a failure those who wait are served by the next try.</summary>
    public void GetPicture(string userId, Action<string, Sprite> callback)
    {
        if (cachePictures.TryGetValue(userId, out var known))
        {
            callback(userId, known);
            return;
        }
        if (!picHandle.TryGetValue(userId, out var waiting))
            picHandle.Add(userId, waiting = []);
        waiting.Add(callback);
        GameThreadManager.Instance.GameCoreThread(Download(userId));
    }

    public void Dispose()
    {
        foreach (var picture in cachePictures.Values)
            picture.Texture.Dispose();
        cachePictures.Clear();
        picHandle.Clear();
    }

    private static Texture? Read(string userId, WebQuery query)
    {
        if (query.Error is not null)
            return null;
        try
        {
            return new Texture(userId, query.Data);
        }
        catch (InvalidDataException failure)
        {
            EngineLog.Warning(failure.Message);
            return null;
        }
    }

    private IEnumerator Download(string userId)
    {
        using var query = WebQuery.Get($"{graphService}/{Uri.EscapeDataString(userId)}/picture?type=large");
        yield return query;
        if (cachePictures.ContainsKey(userId) || !picHandle.ContainsKey(userId) || Read(userId, query) is not { } texture)
            yield break;
        var picture = cachePictures[userId] = new Sprite(texture);
        picHandle.Remove(userId, out var waiting);
        foreach (var callback in waiting!)
            callback(userId, picture);
    }
}
