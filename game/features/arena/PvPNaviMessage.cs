/// <summary>The guide and the guide's message on the main page of the arena. Both are random.</summary>
public sealed class PvPNaviMessage : LanguageUtil
{
    public UITexture naviChara;
    public UILabel naviMessage;

    public void Initialize()
    {
        naviMessage.text = ed.GetPvPNaviCharaMessage();
        naviChara.mainTexture = ed.GetPvPNaviCharaTexture();
        naviChara.enabled = naviChara.mainTexture != null;
    }
}
