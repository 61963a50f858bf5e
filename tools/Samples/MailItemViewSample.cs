/*
 * Opens one made-up letter with two rewards, handed straight to the window without adding it to
 * the mailbox here.
 */
using Vexa.Game.Lobby;
using Vexa.Game.Online;

namespace Vexa.Samples;

internal sealed class MailItemViewSample : Sample<MailItemView>
{
    protected override void Fill(MailItemView window) => window.Init(new MailItemDesc
    {
        Id = 1, IsCheck = true, Title = "欢迎来到王国！", Content = "村长托我们捎来一点心意。路上小心那些绿色的，它们看着软，其实更软。", RewardProp = [new(1001001, 50), new(1001002, 400)],
    });
}
