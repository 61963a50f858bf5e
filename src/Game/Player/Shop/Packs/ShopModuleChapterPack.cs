namespace Vexa.Game.Player;

/// <summary>A pack for each chapter that the player has reached, each to be had once; and the packs around heroes.</summary>
public sealed class ShopModuleChapterPack : ShopModulePartBase
{
    /// <summary>The packs that can be bought now, by their rows.</summary>
    public int[] GetChapterPackBuyList()
    {
        var reached = Player.AreaChapterModule.GetUnLockChapterId();
        return [.. Rows.TbShopChapterPack.DataList.Select(static pack => pack.ID).Where(chapter => chapter <= reached && !IsBought(chapter))];
    }

    /// <summary>The goods of a chapter pack are the product's, those of a hero pack stand in its own row.</summary>
    public override void OnPaySuccess(int shopId)
    {
        if (Rows.TbShopChapterPack.DataList.FirstOrDefault(pack => pack.ShopID == shopId) is { } bought)
            OnGetChapterPack(bought.ID);
        if (Rows.TbShopHeroPack.DataList.FirstOrDefault(pack => pack.ShopID == shopId) is { } heroPack)
            Player.AddProp(heroPack.Props);
    }

    private bool IsBought(int chapter) => chapter <= data.ChapterPackList.Count && data.ChapterPackList[chapter - 1];

    private void OnGetChapterPack(int chapter)
    {
        while (data.ChapterPackList.Count < chapter)
            data.ChapterPackList.Add(false);
        data.ChapterPackList[chapter - 1] = true;
        SetDirty();
    }
}
