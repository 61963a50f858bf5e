using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>Tabs of which one is on: their nodes are toggles, of the style "tab" for instance.</summary>
public static class Tabs
{
    /// <summary>Calls with the place of each tab that the player chooses; the first one is on from the start, and is not told of.</summary>
    public static void OnTab(this UIWindowBase window, Node tabs, Action<int> chosen)
    {
        var group = tabs.GetOrAdd<ToggleGroup>();
        for (var i = 0; i < tabs.Children.Count; i++)
        {
            var (place, tab) = (i, tabs.Children[i].Get<Toggle>()!);
            tab.Group = group;
            tab.SetQuietly(i == 0);
            tab.Changed.Add(isOn =>
            {
                if (isOn && !window.IsDestroyed)
                    chosen(place);
            });
        }
    }

    /// <summary>Each tab shows the panel in its place.</summary>
    public static void ShowTabs(this UIWindowBase window, Node tabs, params Node[] panels)
    {
        Show(0);
        window.OnTab(tabs, Show);

        void Show(int place)
        {
            for (var i = 0; i < panels.Length; i++)
                panels[i].Active = i == place;
        }
    }

    /// <summary>Opens or closes a tab of the style "side-tab"; a closed one only says so.</summary>
    public static void SetUnLock(this Node tabs, int place, bool isOpen)
    {
        var door = tabs.Children[place].Find("Lock")!;
        door.Active = !isOpen;
        var button = door.Get<Button>()!;
        button.Clicked.Clear();
        button.Clicked.Add(static () => GameDataManager.ShowMessageTip(MessageTip.UnLockView));
    }

    /// <summary>Turns to a tab as a tap would.</summary>
    public static void ChooseTab(this Node tabs, int place) => tabs.Children[place].Get<Toggle>()!.IsOn = true;
}
