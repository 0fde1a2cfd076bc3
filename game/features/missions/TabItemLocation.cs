using static ExternalData;

/// <summary>The tabs below a team. They select what all its places show.</summary>
public abstract class TabItemBase : Component
{
    /// <summary>In the order of their enumeration.</summary>
    public List<UISprite> tabs = [];
    public List<LocationListItemUnit> itemUnits = [];

    protected void SetState(int chosen, TabItemTypeLocation shown)
    {
        for (int i = 0; i < tabs.Count; i++) tabs[i].spriteName = i == chosen ? "tarnwold_tab_on" : "tarnwold_tab_off";
        foreach (var cell in itemUnits) cell.SetTabItem(shown);
    }
}

public sealed class TabItemLocation : TabItemBase
{
    public void SetState(TabItemTypeLocation tab) => SetState((int)tab, tab);
}
