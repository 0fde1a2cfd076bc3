using static SceneList;
using static TransitMode;

/// <summary>The pages of the tower.</summary>
internal static class TowerPages
{
    public static readonly SceneKind[] Scenes =
    [
        new(SceneTower)
        {
            pages =
            [
                new(Tower_Top) { title = "common_name_561", back = Home_Home },
                new(Tower_RewardComplete) { title = "common_name_561", back = Tower_Top },
                new(Tower_RewardMap) { title = "common_name_561", back = Tower_Top },
                new(Tower_RewardFirstClear) { title = "common_name_561", back = Tower_Top },
                new(Tower_FirstTimeWarning) { title = "common_name_561", back = Home_Home },
                new(Tower_BrigadeTeamTop) { title = "common_name_563", back = Tower_BrigadeTeamExit },
                new(Tower_BrigadeTeamExit) { title = "common_name_563", back = Tower_Top },
                new(Tower_ChangeTeamPosition) { title = "common_name_563", back = Tower_BrigadeTeamTop },
                new(Tower_ConfirmTeam) { title = "common_name_561", back = Tower_Top },
                new(Tower_SelectTeam) { title = "common_name_561", hasBackButton = false, isHigh = true },
                new(Tower_AutoBrigadeConfirm) { title = "common_name_563", back = Tower_Top },
                new(Tower_ChangeBrigadeWarning) { title = "common_name_561", back = Home_Home },
                new(Tower_EmptyBrigadeWarning) { title = "common_name_561", back = Home_Home },
                new(Tower_SubMission) { title = "common_name_561", back = Tower_Top },
                new(Tower_StaminaRecovery) { title = "common_name_561", back = Tower_ConfirmTeam },
                new(Tower_StaminaRecoveryJewelError) { title = "common_name_561", back = Tower_ConfirmTeam },
                new(Tower_Help) { title = "common_name_561", back = Tower_Top },
            ],
        },
    ];
}
