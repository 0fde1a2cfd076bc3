using static SceneList;
using static TransitMode;

/// <summary>The pages of the menu with settings, help and everything else.</summary>
internal static class OtherMenuPages
{
    public static readonly SceneKind[] Scenes =
    [
        new(SceneOtherMenu)
        {
            takesUpdates = true,
            pages =
            [
                new(OtherMenu_Top) { title = "common_name_6", back = Home_Home, tip = "ticker_12", isMain = true },
                new(OtherMenu_JewelConfirm) { title = "common_name_282", back = OtherMenu_Top, tip = "ticker_14" },
                new(OtherMenu_LoginConfirm) { title = "common_name_288", back = OtherMenu_Top, tip = "ticker_15" },
                new(OtherMenu_Rename) { title = "common_name_283", back = OtherMenu_Top, tip = "ticker_16" },
                new(OtherMenu_RenameConfirm) { title = "common_name_283", back = OtherMenu_Rename, tip = "ticker_16" },
                new(OtherMenu_Setting) { title = "common_name_35", back = OtherMenu_Top, tip = "ticker_12" },
                new(OtherMenu_HelpMain) { title = "common_name_281", back = OtherMenu_Top, tip = "ticker_13" },
                new(OtherMenu_Inherit_Top) { title = "common_name_284", back = OtherMenu_Top, tip = "ticker_17" },
                new(OtherMenu_InheritData) { title = "common_name_284", back = OtherMenu_Inherit_Top, tip = "ticker_17" },
                new(OtherMenu_CopyRight) { title = "common_name_285", back = OtherMenu_Top, tip = "ticker_13" },
                new(OtherMenu_Agreement_Top) { title = "common_name_286", back = OtherMenu_Top, tip = "ticker_18" },
                new(OtherMenu_PrivacyPolicy) { title = "system_570", back = OtherMenu_Top },
                new(OtherMenu_RightsExpression) { title = "system_571", back = OtherMenu_Top, tip = "ticker_12" },
                new(OtherMenu_GoToTitle) { title = "common_name_6", back = OtherMenu_Top, tip = "ticker_11" },
                new(OtherMenu_HelpSub) { title = "common_name_281", back = OtherMenu_HelpMain, tip = "ticker_13" },
                new(OtherMenu_HelpDescription) { title = "common_name_281", back = OtherMenu_HelpSub, tip = "ticker_13", leavesHelpTo = OtherMenu_HelpSub },
                new(OtherMenu_AgreementConfirm) { title = "common_name_286", back = OtherMenu_Top, tip = "ticker_18" },
                new(OtherMenu_BithDayConfirm) { title = "common_name_286", back = OtherMenu_Agreement_Top, tip = "ticker_18" },
                new(OtherMenu_ClipBoardCopy),
            ],
        },
    ];
}
