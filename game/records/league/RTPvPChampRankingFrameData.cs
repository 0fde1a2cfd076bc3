/// <summary>A frame that players can earn with their final rank.</summary>
public class RTPvPChampRankingFrameData
{
    public uint frameId;
    /// <summary>1 means local, and all other values mean global.</summary>
    public short regionId;
    public string nameJP = "", namelangId = "";
    public string spriteName = "", frameSpriteName = "", frameBgSpriteName = "";
}
