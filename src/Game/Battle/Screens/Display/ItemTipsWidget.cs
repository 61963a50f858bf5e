namespace Vexa.Game.Battle.Screens;

/// <summary>Points to an item beyond the edge of the screen.</summary>
public sealed partial class ItemTipsWidget : UIWindowWidget
{
    private int id;
    private int metres = -1;

    /// <summary>Stands at the edge of the screen as long as its item lies beyond it.</summary>
    public void PointTo(ItemTips? tip, Vector2 camera, Vector2 sight, Vector2 room)
    {
        var away = tip is { } item ? item.position - camera : Vector2.Zero;
        Node.Active = MathF.Abs(away.X) > sight.X || MathF.Abs(away.Y) > sight.Y;
        if (!Node.Active)
            return;
        Node.LocalPosition = new Vector3(Vector2.Clamp(away / sight, -Vector2.One, Vector2.One) * room, 0);
        Show(tip!.Value.id, MathF.Sqrt(tip.Value.distance), -float.RadiansToDegrees(MathF.Atan2(away.X, away.Y)));
    }

    private void Show(int item, float distance, float turn)
    {
        if (item != id)
            m_img_icon.Sprite = IconMgr.Instance.FrameItem.Get(id = item);
        if ((int)distance is var now && now != metres)
            m_text_distance.Text = GameUITool.GetSimpleNumberFloor(metres = now) + "m";
        m_rect_arow.Turn = turn;
    }
}
