using static GameConfig;

public partial class DadododAchievementsData
{
    private const int CategoryIds = 1000;

    public bool isEnable { get => enabled == 1; set => enabled = value ? 1 : 0; }

    /// <summary>Tasks are numbered by category, with a thousand ids for each.</summary>
    public static int GetPrefixCategoryId(int category) => category * CategoryIds;

    public uint GetPanelMissionAllClearRewardCharaId(int index) => rewardData?.units?.FirstOrDefault()?.unitId ?? 0;

    /// <summary>Chooses the item of the reward that lists show first.</summary>
    public int ChackPickUpType()
    {
        var shown = ItemKind.All.OrderBy(static kind => kind.rarity).LastOrDefault(kind => kind.IsIn(rewardData));
        pickUpType = (int)(shown?.type ?? PresentItemType.None);
        if (pickUpType == (int)PresentItemType.Charactor) pickUpUnitId = rewardData.units.First(static unit => unit.unitId != 0).unitId;
        return pickUpType;
    }

    /// <summary>Whether the reward contains an item of the given type.</summary>
    public bool isPickUpType(PresentItemType type) => ItemKind.Of(type).IsIn(rewardData);
}
