/// <summary>The balloon with the player's rank. It opens on the side that isn't covered by the finger.</summary>
public partial class CommonHeader
{
    public enum UserInfoPopupId { none, left, right }

    public SceneObject userInfoPopup_0, userInfoPopup_1;
    public UILabel userInfoTitle0, userInfoTitle1, userInfoValue0, userInfoValue1;

    private UserInfoPopupId showPopupId;

    public override void OnLongPress()
    {
        var input = InputManager.getInstance;
        showPopupId = input != null && input.TouchPos_Center.x < 0 ? UserInfoPopupId.right : UserInfoPopupId.left;
        SetActiveUserInfoPopup(showPopupId, true);
    }

    public override void OnRelease()
    {
        base.OnRelease();
        SetActiveUserInfoPopup(showPopupId, false);
    }

    public void SetActiveUserInfoPopup(UserInfoPopupId id, bool isShown)
    {
        if (id == UserInfoPopupId.none) return;
        var (popup, title, value) = id == UserInfoPopupId.left
            ? (userInfoPopup_0, userInfoTitle0, userInfoValue0) : (userInfoPopup_1, userInfoTitle1, userInfoValue1);
        bool isLast = ed.getPlayerRank >= ed.GetLastRank().rank;
        long rest = isLast ? 0 : (long)ed.GetRankTable((int)ed.getPlayerRank).totalExp - ed.getPlayerExp;
        title.text = $"{ed.GetLanguageData("common_name_69")}:\n{Plain("system_299")}\n{Plain("system_300")}";
        value.text = $"{ed.getPlayerRank:#,0}\n{ed.getPlayerExp:#,0}\n{Math.Max(0, rest):#,0}";
        popup.SetActive(isShown);
    }

    private static string Plain(string key) => ed.GetLanguageData(key).Replace("{0}", "");

    /// <summary>Hides the balloons, because no release is reported if the header disappears while it is pressed.</summary>
    protected override void OnDisabled()
    {
        userInfoPopup_0.SetActive(false);
        userInfoPopup_1.SetActive(false);
    }
}
