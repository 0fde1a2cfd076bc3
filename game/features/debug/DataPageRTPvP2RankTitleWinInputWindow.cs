/// <summary>The title for the league points that were entered, and whether they are enough for the final.</summary>
/// <param name="inputs">The texts of the fields. The points are in the first one.</param>
internal sealed class DataPageRTPvP2RankTitleWinInputWindow(string[] inputs, byte finalStatus)
{
    private readonly uint prelimTitlePoint = ed.GetLeagueTitleData(ed.GetPrelimTitleId(ed.getOpenLeagueCycleId))?.titlePoint ?? 0;

    /// <summary>The points to which the final status belongs.</summary>
    private uint titlePoint = ReadPoints(inputs);

    private static ExternalData ed => ExternalData.instance;

    private static uint ReadPoints(string[] inputs) => uint.TryParse(inputs[0], out uint points) ? Math.Max(1, points) : 1;

    public string GetTitleName() => GetTitleName(ReadPoints(inputs));

    public static string GetTitleName(uint points) =>
        $"{ed.GetLeagueLeagueText(ed.GetLeagueTitleID(points))} {ed.GetLeagueTitleText(ed.GetLeagueTitleID(points))}";

    /// <summary>Returns 0 before the final, 1 for players who take part, and 2 for players who could but don't.</summary>
    public byte GetFinalStatus()
    {
        uint points = ReadPoints(inputs);
        if (points != titlePoint) (titlePoint, finalStatus) = (points, (byte)(points >= prelimTitlePoint ? 1 : 0));
        return finalStatus;
    }

    /// <summary>Ticking the final also enters the points that it needs.</summary>
    public void SwitchFinalStatus()
    {
        bool isIn = GetFinalStatus() == 1;
        if (!isIn && titlePoint < prelimTitlePoint) inputs[0] = $"{titlePoint = prelimTitlePoint}";
        finalStatus = (byte)(!isIn ? 1 : titlePoint < prelimTitlePoint ? 0 : 2);
    }
}
