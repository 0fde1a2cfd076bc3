namespace Server;

/// <summary>The client's tables, as they are packed. The same numbers hold on both sides.</summary>
internal sealed class Tables(string content)
{
    private readonly Lazy<PlayerParamInfo> parameters = new(() => Read<PlayerParamInfo>(content, "playerdatabin/playerparam.bytes"));
    private readonly Lazy<Dictionary<int, RankTableData>> ranks = new(() => Read<List<RankTableData>>(content, "ranktablebin/ranktable.bytes").ToDictionary(rank => rank.rank));
    private readonly Lazy<StageInfo> stages = new(() => Read<StageInfo>(content, "stagedatabin/stages.bytes"));
    private readonly Lazy<List<DadododAchievementsData>> achievements = new(() => Read<List<DadododAchievementsData>>(content, "achievementsbin/achievements.bytes"));
    private readonly Lazy<OrderedDictionary<string, string[]>> forbidden = new(() => Read<OrderedDictionary<string, string[]>>(content, "ngworddatabin/ngword.bytes"));
    private readonly Lazy<BundleInfo[]> bundles = new(() => Json.Read<BundleInfo[]>(File.ReadAllBytes(Path.Combine(content, BundleInfo.ListName))));

    public PlayerParamInfo Parameters => parameters.Value;
    public StageInfo Stages => stages.Value;
    public List<DadododAchievementsData> Achievements => achievements.Value;
    public BundleInfo[] Bundles => bundles.Value;

    public RankTableData Rank(uint rank) => ranks.Value.GetValueOrDefault((int)rank) ?? ranks.Value[1];

    /// <summary>The name has a word in it that nobody should be called.</summary>
    public bool IsForbidden(string name) =>
        forbidden.Value.Values.Any(words => words.Any(word => name.Contains(word, StringComparison.OrdinalIgnoreCase)));

    /// <summary>Changes with every change of the packed content.</summary>
    public int Revision => (int)(Bundles.Aggregate(17u, static (sum, bundle) => sum * 31 + bundle.checksum) % 1_000_000_000) + 1;

    private static T Read<T>(string content, string bundle)
    {
        byte[] file = File.ReadAllBytes(Path.Combine(content, BundleInfo.FileOf(bundle)));
        return ResourceManager.ImportBytesData<T>(new DataAsset(BundleForm.Read(file)[0].data.ToArray()));
    }
}
