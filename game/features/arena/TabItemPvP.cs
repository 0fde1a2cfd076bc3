using static ExternalData;

/// <summary>The tabs below an arena team, which has no partners and thus no partner skills.</summary>
public sealed class TabItemPvP : TabItemBase
{
    public void SetState(TabItemTypePvPLocation tab) =>
        SetState((int)tab, tab == TabItemTypePvPLocation.Parameter ? TabItemTypeLocation.Parameter : TabItemTypeLocation.FieldSkill);
}
