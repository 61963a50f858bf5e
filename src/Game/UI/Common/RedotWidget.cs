using System.Globalization;

namespace Vexa.Game.UI;

/// <summary>The mark on a button behind which something waits for the player.</summary>
public sealed partial class RedotWidget : UIWindowWidget
{
    /// <summary>What a number leaves free at its sides together.</summary>
    private const float Room = 18;

    private static readonly Vector2 SmallScale = new(0.8f);

    private IRedotTreeNode? node;
    private Func<int>? trackCall;

    public RedotType Type { get; private set; }

    /// <summary>Follows a count of the tree.</summary>
    public void Init(RedotType type, IRedotTreeNode node)
    {
        (Type, this.node) = (type, node);
        node.AddListener(SetCount);
    }

    /// <summary>Asks for the count now and at each <see cref="Track"/>.</summary>
    public void Register(Func<int> trackCall, RedotType type)
    {
        (this.trackCall, Type) = (trackCall, type);
        Track();
    }

    public void Track()
    {
        if (trackCall is not null)
            SetCount(trackCall());
    }

    /// <summary>Without a count there is no mark; only one kind of mark shows the number.</summary>
    public void SetCount(int count)
    {
        Show(count > 0);
        var hasNumber = Type == RedotType.ShowCount;
        m_text_count.Node.Active = hasNumber;
        m_text_count.Text = count.ToString(CultureInfo.InvariantCulture);
        if (hasNumber)
            transform.Size = transform.Size with { X = MathF.Max(transform.Size.Y, m_text_count.PreferredWidth + Room) };
        else
            Node.Scale = SmallScale;
        m_tf_Exclamation.Active = Type == RedotType.ShowExclamation;
        m_tf_red.Active = Type != RedotType.ShowExclamation;
    }

    protected override void OnDestroy()
    {
        node?.RemoveListener(SetCount);
        base.OnDestroy();
    }
}
