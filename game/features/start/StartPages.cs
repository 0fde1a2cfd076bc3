using static SceneList;
using static TransitMode;

/// <summary>The pages between the start and home.</summary>
internal static class StartPages
{
    public static readonly SceneKind[] Scenes =
    [
        new(SceneTitle)
        {
            pages =
            [
                new(Title_Title),
                new(Title_ClearCacheConfirm) { title = "", back = Title_Title },
                new(Title_ClearCaching) { title = "", back = Title_Title },
                new(Title_InheritTop) { title = "", back = Title_Title },
                new(Title_InheritSelect) { title = "", back = Title_Title },
                new(Title_InheritConfirm) { title = "", back = Title_Title },
                new(Title_AgreementCheck) { title = "", back = Title_Title },
                new(Title_InputSecretCode) { title = "", back = Title_Title },
                new(Title_StartAgreementConfirm) { title = "", back = Title_AgreementCheck },
                new(Title_StartPrivacyPolicyConfirm) { title = "", back = Title_AgreementCheck },
                new(Title_StartAgreementJewelConfirm) { title = "", back = Title_AgreementCheck },
                new(Title_GDPRAgreementConfirm) { title = "", back = Title_Title },
            ],
        },
    ];
}
