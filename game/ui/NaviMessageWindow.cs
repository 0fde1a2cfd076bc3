/// <summary>The speech balloon of a guide. It grows with the text, and the guide moves down with it.</summary>
public class NaviMessageWindow : Component
{
    private const int Height = 230, LeastHeight = 180, Edges = 104, EdgesWithoutSign = 84, NameWidth = 78, PlateWidth = 180,
        PlateEdges = 102, Lowest = -500, Highest = 500, Step = 10;

    public UILabel naviMessageLabel, charaNameLabel;
    public UISprite naviWindowBg, charaNameBg, naviCharaImage;
    public Transform naviCharaParent;
    /// <summary>Blinks while a touch anywhere leads to the next step.</summary>
    public SceneObject touchSign;

    public void SetNaviMessage(string message, string name, string image, bool isTouchAwaited = true)
    {
        touchSign.SetActive(isTouchAwaited);
        naviMessageLabel.text = ExternalData.instance.GetLanguageData(message);
        charaNameLabel.text = ExternalData.instance.GetLanguageData(name);
        naviCharaImage.spriteName = image;
        int height = isTouchAwaited ? Math.Max(Height, naviMessageLabel.height + Edges) : Math.Max(LeastHeight, naviMessageLabel.height + EdgesWithoutSign);
        var more = height - Height;
        naviWindowBg.SetSize(naviWindowBg.width, height);
        naviCharaParent.localPosition = new(0, -more, 0);
        var width = charaNameLabel.width;
        charaNameBg.SetSize(width < NameWidth ? PlateWidth : width + PlateEdges, charaNameBg.height);
    }

    /// <summary>Returns the height closest to the wanted one at which the guide covers as little as possible of the given areas.</summary>
    public float FindRoom(float wanted, List<Rect> free)
    {
        Rect[] pieces = [AreaOf(naviWindowBg), AreaOf(naviCharaImage), AreaOf(charaNameBg)];
        float best = wanted, least = float.MaxValue;
        for (float y = Lowest; y <= Highest; y += Step)
        {
            float cost = Math.Abs(y - wanted) + pieces.Sum(piece => free.Sum(area => area.Shared(piece with { y = piece.y + y })));
            if (cost < least) (best, least) = (y, cost);
        }
        return best;
    }

    private Rect AreaOf(UIWidget piece)
    {
        var corners = Array.ConvertAll(piece.worldCorners, transform.ToLocal);
        return new(corners[0].x, corners[0].y, corners[2].x - corners[0].x, corners[2].y - corners[0].y);
    }
}
