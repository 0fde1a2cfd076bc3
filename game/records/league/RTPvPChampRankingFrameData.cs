/// <summary>A frame that a final rank can earn.</summary>
public class RTPvPChampRankingFrameData
{
    public uint frameId;
    /// <summary>1 is local, any other global.</summary>
    public short regionId;
    public string nameJP = "", namelangId = "";
    public string spriteName = "", frameSpriteName = "", frameBgSpriteName = "";
}
