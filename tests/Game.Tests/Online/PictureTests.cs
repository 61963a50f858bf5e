/*
 * Checks, with a local file server, that FacebookApi answers everyone who asks for a picture,
 * including a request made before the picture existed.
 */
using SkiaSharp;
using Vexa.Tests;
using Vexo;

namespace Vexa.Game.Tests.Online;

public sealed class PictureTests : SocketFixture
{
    [Fact]
    public void A_player_s_picture_is_fetched_once_and_everybody_who_waits_gets_it()
    {
        using var server = new FileServer();
        using var pictures = new FacebookApi(server.Address.TrimEnd('/'));
        var heard = new List<string>();
        Ask("before it is there");
        Until(() => server.Asked.Count == 1);
        // The picture appears once the first request has been seen; its width of 3 is what the
        // callbacks note.
        using (var bitmap = new SKBitmap(3, 2))
            server.Files["7/picture"] = bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
        Ask("a");
        Ask("b");
        Until(() => heard.Count == 3);
        // No step follows this call, so its callback must run inside GetPicture.
        Ask("at once");
        Assert.Equal(["before it is there 3", "a 3", "b 3", "at once 3"], heard);

        void Ask(string name) => pictures.GetPicture("7", (_, picture) => heard.Add($"{name} {picture.Size.X}"));
    }
}
