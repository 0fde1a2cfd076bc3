/// <summary>The settings of a page. The client only uses its help, its event demo, and whether it resets the selected stage.</summary>
public class TransitModeParamData
{
    public enum HelpType { Non, Help, Description }

    public int id;
    public TransitMode from, to;
    public bool isHeader = true, isFooter = true;
    public string marqueeId = "";
    public Color marqueeColor = Color.white;
    public Vector3 marqueePosition;
    public int mainId = -1, subId = -1;
    public TransitMode helpTransit, description;
    public SceneLabelContentsAsset.LabelColor tickerColor = SceneLabelContentsAsset.LabelColor.Normal;
    public int description_id;
    public int pageHelpType;
    public int storyDemoNo;
    public string storyDemoId = "";
    public int playBackModeNo;
    /// <summary>The link that is followed after the demo. Its data is the stage that the demo belongs to.</summary>
    public string playBackModeNextScene = "";
    public bool isResetStageData;

    [Offered]
    public TransitModeParamData Clone() => (TransitModeParamData)MemberwiseClone();
}
