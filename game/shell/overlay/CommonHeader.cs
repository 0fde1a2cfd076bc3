/// <summary>The bar above: who the player is and what he has.</summary>
public partial class CommonHeader : Component
{
    private const int BarWidth = 180;

    [Optional] public BoxCollider headerCollider;
    public UILabel playerName, coin, jewel, staminaLabel;
    public UISprite stamina;
    public UIGrid rankLabelGrid;
    public SceneObject digitTemplate;

    private int shownSecond = -1;
    private uint shownRank;
    private object lastStatus;
    private int statusTime;

    private static ExternalData ed => ExternalData.instance;

    public void UpdateInfo()
    {
        if (ed.userInfo.playerData?.u_status is not { } status) return;
        Write(playerName, ed.getPlayerName);
        Write(coin, $"{status.coin:N0}");
        Write(jewel, $"{status.stone_free + status.stone_purchase:N0}");
        uint most = ed.GetRankTable((int)status.player_rank).stamina;
        Write(staminaLabel, $"{status.stamina} / {most}");
        stamina.width = (int)(BarWidth * Math.Min(1, most == 0 ? 0 : (float)status.stamina / most));
        stamina.enabled = stamina.width > 0;
        ShowRank(status.player_rank);
    }

    /// <summary>Energy comes back by itself.</summary>
    protected override void OnFrame()
    {
        int second = (int)Time.realNow;
        if (second == shownSecond) return;
        shownSecond = second;
        if (ed.userInfo.playerData?.u_status is not { } status) return;
        if (!ReferenceEquals(status, lastStatus)) (lastStatus, statusTime) = (status, TimeUtility.GetNowTime());
        ed.userInfo.UpdateStamina(statusTime);
        UpdateInfo();
    }

    private void ShowRank(uint rank)
    {
        if (rank == shownRank) return;
        shownRank = rank;
        foreach (var digit in rankLabelGrid.transform) DestroyImmediate(digit.sceneObject);
        foreach (char digit in $"{rank}") digitTemplate.Copy(rankLabelGrid.transform).Get<UISprite>().spriteName = $"header_myrank_number_{digit}";
        rankLabelGrid.Reposition();
    }

    private static void Write(UILabel label, string text)
    {
        if (label.text != text) label.text = text;
    }

    /// <summary>Greyed, the way to the shop is closed.</summary>
    public void SetJewelColor(bool isGray) => jewel.color = jewel.color.WithAlpha(isGray ? 0.5f : 1);
}
