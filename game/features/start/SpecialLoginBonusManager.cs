using Net;

/// <summary>The sheet of a special login bonus: a picture from the server, with the days and their gifts in front of it.</summary>
public class SpecialLoginBonusManager : LanguageUtil
{
    /// <summary>The number of days: up to three, up to eight, or more than fit.</summary>
    public enum LoginBonusState { BonusItem_1_3, BonusItem_4_8, BonusItem_9 }

    private const int bonusMaxViewCount = 8, DaysPerRow = 4, ButtonBelow = 60;
    private const float bonusItemCellWidth1_3 = 200, bonusItemCellWidth4_9 = 165.5f;

    /// <summary>The upper left corner of the picture.</summary>
    public Transform anchor;
    public UIGrid grid;
    public SpecialLoginBonusItem specialLoginBonusItemPrefab;
    public UIButton closeButton;
    public UILabel openDateLabel, messageLabel;
    public UITexture bgTexture;

    /// <summary>The background of sheets without a picture.</summary>
    public UISprite plainSheet;

    /// <summary>The article that the picture opens, or 0.</summary>
    [NotKept] public uint newsId;

    public void OnClickLoginBonusPresentInfoBanner()
    {
        if (newsId != 0) WebviewPageManager.instance.OpenNewsDetailWebview(newsId);
    }

    /// <param name="loginCount">The player's current day.</param>
    /// <param name="close">Called when the player taps the button.</param>
    public void SetAllSpecialLogingBonusData(Texture texture, int loginCount, PresentLoginCountData presentLoginCount,
        List<PresentLoginCountDetailData> presentLoginCountDetail, Action close)
    {
        DestroyResourceData();
        if (presentLoginCount == null || presentLoginCountDetail == null) return;
        SettingBg(texture);
        var state = presentLoginCountDetail.Count switch { <= 3 => LoginBonusState.BonusItem_1_3,
            <= bonusMaxViewCount => LoginBonusState.BonusItem_4_8, _ => LoginBonusState.BonusItem_9 };
        grid.cellWidth = state == LoginBonusState.BonusItem_1_3 ? bonusItemCellWidth1_3 : bonusItemCellWidth4_9;
        foreach (var day in presentLoginCountDetail.Skip(GetFirstDay(presentLoginCountDetail.Count, loginCount)).Take(bonusMaxViewCount))
        {
            bool isToday = day.login_count == loginCount;
            var item = specialLoginBonusItemPrefab.Copy(grid.transform);
            item.InitializeSpecialLoginBonus(isToday, day.login_count <= loginCount,
                ed.GetLanguageData("ui_other_0072", day.login_count), day.item_package, state);
            if (isToday && item.isToday) item.StartRoutine(item.StampAnimation());
        }
        grid.Reposition();
        closeButton.onClick.Set(close);

        openDateLabel.text = ed.GetLanguageData("system_1235", TimeUtility.CalcTimeDifference(presentLoginCount.ed_date)
            .ToString("yyyy/MM/dd HH:mm"));
        openDateLabel.transform.localPosition = new Vector3(presentLoginCount.pos_x_date, -presentLoginCount.pos_y_date);
        string own = presentLoginCountDetail.Find(day => day.login_count == loginCount)?.custom_message;
        messageLabel.text = string.IsNullOrEmpty(own) ? presentLoginCount.default_message : own;
        messageLabel.transform.localPosition = new Vector3(presentLoginCount.pos_x_message, -presentLoginCount.pos_y_message);
    }

    /// <summary>Returns the first day to show. If not all days fit, the rows with today and the next days are shown, or the last two rows.</summary>
    public static int GetFirstDay(int days, int today)
    {
        if (days <= bonusMaxViewCount) return 0;
        int row = (today - 1) / DaysPerRow, last = (days - 1) / DaysPerRow;
        return Math.Max(0, row >= last ? last - 1 : row) * DaysPerRow;
    }

    private void SettingBg(Texture texture)
    {
        bgTexture.mainTexture = texture;
        (bgTexture.enabled, plainSheet.enabled) = (texture != null, texture == null);
        bgTexture.Get<BoxCollider>().enabled = texture != null;
        if (texture != null) bgTexture.SetSize(texture.width, texture.height);
        var (width, height) = texture != null ? (texture.width, texture.height) : (plainSheet.width, plainSheet.height);
        anchor.localPosition = new Vector3(-width / 2, height / 2);
        closeButton.transform.localPosition = new Vector3(0, -height / 2 - ButtonBelow);
    }

    /// <summary>Removes the contents of the previous sheet.</summary>
    public void DestroyResourceData()
    {
        foreach (var item in grid.GetAllBelow<SpecialLoginBonusItem>(alsoInactive: true))
        {
            item.transform.SetParent(null, false);
            Destroy(item.sceneObject);
        }
        if (bgTexture.mainTexture != null) Destroy(bgTexture.mainTexture);
        bgTexture.mainTexture = null;
    }
}
