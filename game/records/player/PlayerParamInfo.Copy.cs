public partial class PlayerParamInfo
{
    /// <summary>Returns a copy with its own tables. The settings for the league, the filters and developers are shared.</summary>
    public PlayerParamInfo Clone()
    {
        var clone = (PlayerParamInfo)MemberwiseClone();
        clone.attrColors = Copy(attrColors);
        clone.typeNamesJP = Copy(typeNamesJP);
        clone.attrNamesJP = Copy(attrNamesJP);
        clone.rankRanges = rankRanges.Select(range => range.Clone()).ToList();
        clone.multiFloorRange = multiFloorRange.Select(range => range.Clone()).ToList();
        clone.AtkUpRanks = Copy(AtkUpRanks);
        clone.BarrierRanks = Copy(BarrierRanks);
        clone.SlipRanks = Copy(SlipRanks);
        clone.AtkDownRanks = Copy(AtkDownRanks);
        clone.ScapeGoatRanks = Copy(ScapeGoatRanks);
        clone.ResistRanks = Copy(ResistRanks);
        clone.ReliefRanks = Copy(ReliefRanks);
        clone.SpdUpRanks = Copy(SpdUpRanks);
        clone.SpdDownRanks = Copy(SpdDownRanks);
        clone.GashaSpecList = GashaSpecList.Select(spec => spec.Clone()).ToArray();
        clone.exLimitMatTable = exLimitMatTable.Clone();
        clone.abiCostDownRate = Copy(abiCostDownRate);
        clone.useHomeReelButtonTypeList = [.. useHomeReelButtonTypeList];
        clone.descriptionDisablePage = [.. descriptionDisablePage];
        clone.m_unitMenuList = Copy(m_unitMenuList);
        clone.m_shopMenuList = Copy(m_shopMenuList);
        clone.m_otherMenuList = Copy(m_otherMenuList);
        clone.m_friendMenuList = Copy(m_friendMenuList);
        clone.m_luckUpItem = m_luckUpItem.Clone();
        return clone;
    }

    private static T[] Copy<T>(T[] table) => (T[])table?.Clone();

    private static List<MenuListItemData> Copy(List<MenuListItemData> menu) => menu.Select(entry => entry.Clone()).ToList();
}
