using System.Collections;

namespace Vexa.Game.UI;

/// <summary>What a chest holds, in a row beside it.</summary>
public sealed partial class InfoPropBubbleWidget : UIWindowWidget
{
    /// <summary>Takes the room on the screen; the caller has put the bubble to its place before.</summary>
    public void Init(float maxWidth, IEnumerable<KeyValuePair<int, int>> propDic)
    {
        ShowRow<EquipmentItemWidget, KeyValuePair<int, int>>(m_tf_propItemPoint, propDic, (cell, prop) =>
        {
            cell.ShowItemDate(new SettlePropInfo(prop.Key, prop.Value));
            cell.ClearEvent();
            cell.Init((_, _, place) => GameDataManager.ShowInfoBubble(place, prop.Key, () => Show(false)));
        });
        m_tf_propItemPoint.LocalPosition = m_tf_propItemPoint.LocalPosition with { X = 0 };
        Show();
        StartStepRoutine(Fit(maxWidth));
    }

    protected override void OnRegisterEvent() => m_btn_Mask.Clicked.Add(() => Show(false));

    /// <summary>Once the row has its width, brings it wholly onto the screen.</summary>
    private IEnumerator Fit(float maxWidth)
    {
        yield return Wait.EndOfFrame;
        var room = MathF.Max(0, (maxWidth - m_tf_propItemPoint.Width) / 2);
        var place = Node.LocalPosition.X;
        m_tf_propItemPoint.LocalPosition = m_tf_propItemPoint.LocalPosition with { X = Math.Clamp(place, -room, room) - place };
    }
}
