using Common;

namespace Vexa.Game.UI;

/// <summary>A template's list of further templates, by names of its own.</summary>
public sealed class UISubItemHelper : Component
{
    public sealed class SubItemInfo
    {
        [Setting] public string name { get; set; } = "";

        [Setting] public Template? obj { get; set; }
    }

    [Setting] public List<SubItemInfo> subItemUIObjList { get; set; } = [];

    /// <summary>Makes the item of that name, below a node or on the top level; none when the list lacks it.</summary>
    public Node? GetInstanceByName(string name, Node? parent = null)
    {
        if (subItemUIObjList.Find(item => item.name == name)?.obj is not { } template)
            return null;
        var made = template.Make(Scene);
        CommonFun.SetSceneObjectParent(parent, made, true);
        return made;
    }
}
