using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Game.Battle.Screens;

/// <summary>A button for something in the bag that helps in a fight, shaded while that has to wait for its next use.</summary>
internal sealed class ItemSlot(Button button, Image icon, Label count, Node cooldown, Label seconds)
{
    /// <summary>0 for nothing.</summary>
    public int Item { get; private set; }

    public Button Button => button;

    /// <param name="wait">Seconds until it can be used again.</param>
    public void Show(int item, float wait)
    {
        button.Node.Active = item != 0;
        if (item == 0)
        {
            Item = 0;
            return;
        }
        count.Text = $"{GameDataManager.Instance.GetPropCount(item)}";
        if (item == Item)
            return;
        Item = item;
        icon.Sprite = IconMgr.Instance.Equip.Get(TableManager.Instance.Config.TbExternalPropItem[item].Icon);
        Wait(wait);
    }

    /// <summary>Counts the seconds down, and takes the shade off with them.</summary>
    public void Wait(float left)
    {
        cooldown.Active = left > 0;
        if (left <= 0)
            return;
        var shade = cooldown.Get<UIImageSliderChange>()!;
        shade.SetStartFillChange(1);
        shade.StartFillChange(0, left, () => cooldown.Active = false);
        var number = seconds.Get<TextNumberChange>()!;
        number.NumberSetToTarget("{0}", (int)left);
        number.NumberChangeToTarget("{0}s", 0, left);
    }
}
