using Vexa.Game.Lobby;
using Vexa.Game.Online;

namespace Vexa.Samples;

internal sealed class MailItemViewSample : Sample<MailItemView>
{
    protected override void Fill(MailItemView window) => window.Init(new MailItemDesc
    {
        Id = 1, IsCheck = true, Title = "送给你的礼物", Content = "亲爱的英雄！史莱姆们说你从不放弃。这是给你路上用的。小心蟾蜍！", RewardProp = [new(1001001, 50), new(1001002, 400)],
    });
}
