using Net;
using static GameConfig;
using static InfiniteScrollItemBase;

/// <summary>How the page affects its portraits. Its <see cref="UnitUse"/> decides which units can be selected.</summary>
public partial class UnitIconBase
{
    private static PageKind page => PageBook.Of((TransitMode)ed.transitParamTo);

    /// <summary>Whether the player moves units between places.</summary>
    public static bool IsChangingPlaces => page.units.isCarried;

    /// <summary>After training, portraits in dialogs about the next step show whether the selected unit is ready for it.</summary>
    private static readonly Dictionary<SortType, EvolveType> NextSteps = new()
    {
        [SortType.NextStepDialog_Evolve] = EvolveType.Evolve, [SortType.NextStepDialog_ExLimit] = EvolveType.Exlimit,
        [SortType.NextStepDialog_Evolve_Glimmax] = EvolveType.Glimmax, [SortType.NextStepDialog_Evolve_Deg] = EvolveType.Revert,
    };

    public static bool IsNextStepDialogSortType(SortType type) => type is >= SortType.NextStepDialog and <= SortType.NextStepDialog_Evolve_Deg;

    private void DecideNextStep(UnitLook look)
    {
        if (page.units.tellsNextStep && NextSteps.TryGetValue(look.sortType, out var step))
            look.missing = ExternalData.GetMissingText(ed.GetCharaEvolveMaterialState(step));
        look.isGrey = look.missing != null;
    }

    // ---- empty places, new units and bonus units ----------------------------------------------------------------

    private void ArrangeEmptyPlace()
    {
        bool isOpen = page.emptyPlaces == EmptyPlaces.Open;
        isChangePosition = isOpen;
        nothingUnitObject.SetActive(page.emptyPlaces != EmptyPlaces.Hidden);
        SetBoxCollider(isOpen);
    }

    private bool CheckNewIcon() => page.units.showsNew && (charaNo != 0 ? ed.IsNewChara(charaNo) : ed.userInfo.IsNewCharaMaterial(id));

    private void SetTokkouNoticeIcon(bool isMaterial, bool isCPU, FriendData friend) => SetTokkouIcon(page.bonus switch
    {
        BonusUnits.OfRoom => friend != null && ed.IsTokkouChara(id, (StageCategory)friend.stageType, friend.stageId),
        BonusUnits.Here => !isCPU && ed.IsTokkouChara(id, page.bonus),
        _ => !isMaterial && ed.IsTokkouChara(id, page.bonus),
    });
}
