using static SceneList;
using static TransitMode;
using static UnitUse;

/// <summary>The pages of the overlay.</summary>
internal static class OverlayPages
{
    public static readonly SceneKind[] Scenes =
    [
        new(Back)
        {
            savesTeams = true,
            pages =
            [
                new(Transit_NONE), // the previous page
            ],
        },
        new(None)
        {
            pages =
            [
                new(Common_CustumDialogWindow) { isWindow = true, isUndisturbed = true },
                new(Common_DialogWindow) { isWindow = true, isUndisturbed = true },
                new(Common_FriendDialogWindow) { isWindow = true },
                new(Common_ConfirmDialogWindow) { isWindow = true, isUndisturbed = true },
                new(Common_RoomSettingWindow) { isWindow = true },
                new(Common_RoomIDInputWindow) { isWindow = true },
                new(Common_RoomPasswordInputWindow) { isWindow = true },
                new(Common_MixRareConfirm) { isWindow = true, units = Valuables },
                new(Common_MixFavoriteConfirm) { isWindow = true },
                new(Common_CharaListConfirm) { isWindow = true },
                new(Common_Agreement) { isWindow = true, isUndisturbed = true },
                new(Common_PaymentItem) { isWindow = true },
                new(Common_CharaListFullDialogWindow) { isWindow = true },
                new(Common_FrameWindow) { isWindow = true, isUndisturbed = true },
                new(Common_ConfirmFrameWindow) { isWindow = true, isUndisturbed = true },
                new(Common_RoomGimmickWindow) { isWindow = true },
                new(Common_RoomItemWindow) { isWindow = true },
                new(Common_RoomFieldItemWindow) { isWindow = true },
                new(Common_Nested1Window) { isWindow = true, isUndisturbed = true },
                new(Common_Nested2Window) { isWindow = true, isUndisturbed = true },
                new(Common_SortFilterWindow) { isWindow = true },
                new(Common_TokkouCharaListWithDetail) { isWindow = true },
                new(Common_TokkouCharaListWithStage) { isWindow = true },
                new(Common_TokkouCharaDetail) { isWindow = true },
                new(Common_TokkouCharaStage) { isWindow = true },
                new(Common_CharaNextStepWindow) { isWindow = true },
                new(Common_LimitedTavolenDropWIndow) { isWindow = true },
                new(Common_GenericDialog) { isWindow = true, isUndisturbed = true },
                new(Common_TokkouGashaCharaListWithStage) { isWindow = true },
                new(Common_SpecialLoginBonusWindow) { isWindow = true },
            ],
        },
    ];
}
