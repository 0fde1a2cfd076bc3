using static SceneList;
using static TransitMode;

/// <summary>The pages of letters and presents.</summary>
internal static class MailPages
{
    public static readonly SceneKind[] Scenes =
    [
        new(SceneMailBox)
        {
            pages =
            [
                new(MailBox_Top) { title = "common_name_146", back = Friend_Menu_Top },
                new(MailBox_MailEdit) { title = "common_name_147", back = Location_Top_mission_Host_standby },
                new(MailBox_MailEdit_Mission_Host) { title = "common_name_147", back = Location_Top_mission_Host_standby },
                new(MailBox_MailDetail) { title = "common_name_146", back = Friend_Top_MailBox },
            ],
        },
        new(ScenePresentBox)
        {
            pages =
            [
                new(PresentBox_Top) { title = "common_name_7", back = Home_Home },
                new(PresentBox_Confirm) { title = "common_name_7", back = PresentBox_Top, keepsHeading = true },
                new(PresentBox_AllConfirm) { title = "common_name_7", back = PresentBox_Top, keepsHeading = true },
                new(PresentBox_Error) { title = "common_name_7", back = PresentBox_Top, keepsHeading = true },
            ],
        },
    ];
}
