public partial class StageData
{
    /// <summary>Whether all values are equal that players can see. Only story stages show their flavour text.</summary>
    public bool Equal(StageData other)
    {
        var showsFlavor = (GameConfig.StageCategory)category is GameConfig.StageCategory.Story or GameConfig.StageCategory.SideStory;
        return id == other.id && category == other.category && subCategory == other.subCategory && name == other.name &&
            langStageNameId == other.langStageNameId && imageId == other.imageId && missionList.SequenceEqual(other.missionList) &&
            enabled == other.enabled && sortType == other.sortType && rewardJewel == other.rewardJewel && onlyOnce == other.onlyOnce &&
            openStageId == other.openStageId && condition == other.condition && publicID == other.publicID && collabo == other.collabo &&
            preview == other.preview && (!showsFlavor || flavorTextLangId == other.flavorTextLangId) && pickUp == other.pickUp &&
            descriptionId == other.descriptionId && isUnitDropAdress == other.isUnitDropAdress;
    }
}
