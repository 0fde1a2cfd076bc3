/// <summary>The header: the bar at the top, with the player's name and belongings. A long press shows how much is missing for the next rank.</summary>
public partial class CommonHeader : LongPressBase
{
    private const string MyRankNumber = "header_myrank_number_{0}";

    [Optional] public BoxCollider headerCollider;
    public UILabel playerName, coin, jewel;

    public UIGrid rankLabelGrid;
    public SceneObject digitTemplate;

    /// <summary>The progress of the current rank.</summary>
    [Optional] public UISprite exp;
    [Optional] public CommonExpInfo expInfo;
    [Optional] public CommonStaminaInfo staminaInfo;

    private int expWidth;
    private uint oldPlayerRank;

    protected override void OnCreated()
    {
        if (exp != null) expWidth = exp.width;
        userInfoPopup_0.SetActive(false);
        userInfoPopup_1.SetActive(false);
        isShopEnabled = true;
    }

    public void UpdateInfo()
    {
        if (ed.userInfo.playerData?.u_status == null) return;
        Write(playerName, ed.getPlayerName);
        Write(coin, $"{ed.getPlayerCoin:#,0}");
        Write(jewel, $"{ed.getPlayerJewel:#,0}");
        if (ed.getPlayerRank != oldPlayerRank) SetRankLabel(ed.getPlayerRank);
        ShowExperience();
        if (expInfo != null) expInfo.UpdateExpInfo();
        if (staminaInfo != null) staminaInfo.UpdateStaminaBar(ed.getMaxStamina);
    }

    private void ShowExperience()
    {
        if (exp == null) return;
        uint start = ed.GetRankTable((int)ed.getPlayerRank - 1).totalExp, end = ed.GetRankTable((int)ed.getPlayerRank).totalExp;
        bool isLast = ed.getPlayerRank >= ed.GetLastRank().rank;
        exp.width = isLast || end <= start ? expWidth : (int)(Math.Clamp((float)((long)ed.getPlayerExp - start) / (end - start), 0, 1) * expWidth);
        exp.enabled = isLast || exp.width > 0 && ed.getPlayerExp != start;
    }

    private void SetRankLabel(uint rank)
    {
        oldPlayerRank = rank;
        for (int i = rankLabelGrid.transform.childCount - 1; i >= 0; i--) DestroyImmediate(rankLabelGrid.transform.GetChild(i).sceneObject);
        foreach (char digit in $"{rank}") digitTemplate.Copy(rankLabelGrid.transform).Get<UISprite>().spriteName = string.Format(MyRankNumber, digit);
        rankLabelGrid.Reposition();
    }

    private static void Write(UILabel label, string text)
    {
        if (label.text != text) label.text = text;
    }
}
