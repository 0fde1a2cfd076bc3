/// <summary>What a guide says. The balloon grows with the words, and the guide goes down with it.</summary>
public class NaviMessageWindow : Component
{
    private const int Height = 230, TextHeight = 126, Edges = 104, NameWidth = 78, PlateWidth = 180, PlateEdges = 102;

    public UILabel naviMessageLabel, charaNameLabel;
    public UISprite naviWindowBg, charaNameBg, naviCharaImage;
    public Transform naviCharaParent;

    public void SetNaviMessage(string message, string name, string image)
    {
        naviMessageLabel.text = ExternalData.instance.GetLanguageData(message);
        charaNameLabel.text = ExternalData.instance.GetLanguageData(name);
        naviCharaImage.spriteName = image;
        var more = Math.Max(0, naviMessageLabel.height - TextHeight);
        naviWindowBg.SetSize(naviWindowBg.width, Height + more);
        naviCharaParent.localPosition = new(0, -more, 0);
        var width = charaNameLabel.width;
        charaNameBg.SetSize(width < NameWidth ? PlateWidth : width + PlateEdges, charaNameBg.height);
    }
}
