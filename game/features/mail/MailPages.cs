using static SceneList;
using static TransitMode;

/// <summary>The pages of messages and gifts.</summary>
internal static class MailPages
{
    public static readonly SceneKind[] Scenes =
    [
        new(SceneMailBox)
        {
            takesUpdates = true,
            pages =
            [
                new(MailBox_Top) { title = "common_name_146", back = Friend_Menu_Top, tip = "ticker_57" },
                new(MailBox_MailEdit) { title = "common_name_147", back = Location_Top_mission_Host_standby, tip = "ticker_69", isReachedFromRoom = true },
                new(MailBox_MailEdit_Mission_Host) { title = "common_name_147", back = Location_Top_mission_Host_standby, tip = "ticker_69" },
                new(MailBox_MailDetail) { title = "common_name_146", back = Friend_Top_MailBox, tip = "ticker_57" },
                new(MailBox_MailEditTop),
            ],
        },
        new(ScenePresentBox)
        {
            takesUpdates = true,
            pages =
            [
                new(PresentBox_Top) { title = "common_name_7", back = Home_Home, tip = "ticker_63" },
                new(PresentBox_Confirm) { title = "common_name_7", back = PresentBox_Top, keepsHeading = true, tip = "ticker_63" },
                new(PresentBox_AllConfirm) { title = "common_name_7", back = PresentBox_Top, keepsHeading = true, tip = "ticker_63" },
                new(PresentBox_Error) { title = "common_name_7", back = PresentBox_Top, keepsHeading = true, tip = "ticker_63" },
                new(PresentBox_Common),
            ],
        },
    ];
}
