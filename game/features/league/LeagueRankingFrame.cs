/// <summary>The ground and the frame of a player's row: they tell how his last season in the league ended.</summary>
public class LeagueRankingFrame : Component
{
    private const int FirstWithCorners = 3, Richest = 5;

    public UISprite frame, baseBg, rankBg, rankDecorationLeft, rankDecorationRight, managementSupportBg;

    public void SetFrame(uint frameId)
    {
        bool isRanked = frameId is > 0 and <= Richest;
        Show(isRanked ? rankBg : baseBg, frameId is >= FirstWithCorners and <= Richest);
        frame.spriteName = $"userinfo_list_frame_{frameId:D2}";
        rankBg.spriteName = $"common_info_list_inner_bg_{frameId:D2}";
        rankDecorationLeft.spriteName = rankDecorationRight.spriteName = $"common_info_list_inner_decoration_{frameId:D2}";
    }

    /// <summary>The player finds himself at a glance.</summary>
    public void MarkOwn(bool isOwn) => baseBg.spriteName = isOwn ? "list_row_chosen" : "list_row";

    /// <summary>One of the game's own helpers.</summary>
    public void SetManagementSupport()
    {
        frame.spriteName = "userinfo_list_frame_00";
        Show(managementSupportBg, false);
    }

    private void Show(UISprite ground, bool hasCorners)
    {
        foreach (var other in (UISprite[])[baseBg, rankBg, managementSupportBg]) other.sceneObject.SetActive(other == ground);
        foreach (var corner in (UISprite[])[rankDecorationLeft, rankDecorationRight]) corner.sceneObject.SetActive(hasCorners);
    }
}
