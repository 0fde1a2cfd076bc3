/// <summary>The background and frame of a player's row, which show the result of the player's last league cycle.</summary>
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

    /// <summary>Highlights the player's own row.</summary>
    public void MarkOwn(bool isOwn) => baseBg.spriteName = isOwn ? "list_row_chosen" : "list_row";

    /// <summary>Marks one of the game's own helpers.</summary>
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
