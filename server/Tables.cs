using System.Collections.Concurrent;
using Net;

namespace Server;

/// <summary>The tables as they are packed: the client's own, so that the same numbers hold on both sides, and those that only the server has.</summary>
internal sealed partial class Tables(string content)
{
    internal static readonly DateTime Always = new(1970, 1, 1), Never = new(9999, 12, 31, 23, 59, 59);
    public const string AllWeek = "1111111", AllDay = "111111111111111111111111";

    private static (string content, int revision, Tables tables) latest;

    private readonly Lazy<PlayerParamInfo> parameters = new(() => Read<PlayerParamInfo>(content, "playerdatabin/playerparam.bytes"));
    private readonly Lazy<List<RankTableData>> ranks = new(() => Read<List<RankTableData>>(content, "ranktablebin/ranktable.bytes"));
    private readonly Lazy<StageInfo> stages = new(() => Read<StageInfo>(content, "stagedatabin/stages.bytes"));
    private readonly Lazy<OrderedDictionary<uint, MissionInfo>> missions = new(() => ResourceManager.LoadMissionInfos(Open(content,
        "missiondatalistbin/missiondatalist.bytes").Values.First()));
    private readonly Lazy<RewardJewelDataList> jewels = new(() => Read<RewardJewelDataList>(content, RewardJewelDataList.GetAssetBinPath().ToLowerInvariant()));
    private readonly Lazy<List<SRoadMapClearReward>> firstClears = new(() => Read<List<SRoadMapClearReward>>(content,
        "sroadmapclearrewardbin/sroadmapclearreward.bytes"));
    private readonly Lazy<Dictionary<string, DataAsset>> maps = new(() => Open(content, MapInfo.GetPackingBinPath()));
    private readonly Lazy<Dictionary<string, DataAsset>> enemySets = new(() => Open(content, EnemySetData.GetPackingBinPath()));
    private readonly Lazy<Dictionary<uint, Unit>> units = new(() => new[] { "unitlist", "enemyunitlist" }
        .SelectMany(list => ResourceManager.LoadUnit(Open(content, $"language/en/unitdata/{list}.bytes").Values.First())).ToDictionary(static unit => unit.id));
    private readonly Lazy<EvoAbilityTree> forms = new(() => Read<EvoAbilityTree>(content, "unitdatabin/evolutionabilitytable.bytes"));
    private readonly Lazy<List<DadododAchievementsData>> achievements = new(() => Read<List<DadododAchievementsData>>(content,
        "achievementsbin/achievements.bytes"));
    private readonly Lazy<OrderedDictionary<string, string[]>> forbidden = new(() => Read<OrderedDictionary<string, string[]>>(content,
        "ngworddatabin/ngword.bytes"));
    private readonly ConcurrentDictionary<string, OrderedDictionary<string, string>> texts = new();
    private readonly ConcurrentDictionary<string, object> own = new();
    private readonly Lazy<BundleInfo[]> bundles = new(() =>
    {
        string list = Path.Combine(content, BundleInfo.ListName);
        return Json.ReadOrDefault<BundleInfo[]>(File.ReadAllText(list)) ?? throw PutAside(list, "no list of bundles");
    });

    private readonly Lazy<List<DescriptionOpenData>> explanations = new(() => Read<List<DescriptionDisplayData>>(content,
        "descriptiondatabin/descriptiondisplaydata.bytes")
        .ConvertAll(static explanation => new DescriptionOpenData { description_open_id = explanation.id, op_date = Always, ed_date = Never }));
    private readonly Lazy<List<SpecialAttackData>> bonuses = new(() => Read<SerializeListData<SpecialAttackData>>(content,
        "specialattackdatabin/specialattackdata.bytes").datas
        .Where(static campaign => campaign.isEnable != 0).ToList());
    private readonly Lazy<LotteryTicketListAsset.Contents> lotteries = new(() => Read<LotteryTicketListAsset.Contents>(content,
        "lotteryticketlistbin/lotteryticketlist.bytes"));
    private readonly Lazy<List<ArenaList>> arenas = new(() => Read<ArenaListBin>(content, "arenadatabin/arenalist.bytes").arenaLists);
    private readonly Lazy<MatchBonusReward> matchBonus = new(() => Read<MatchBonusReward>(content, "matchbonusbin/matchbonus.bytes"));
    private readonly Lazy<List<ArenaPhantomData>> phantoms = new(() => Read<List<ArenaPhantomData>>(content,
        "arenadatabin/arenaphantomdata.bytes").FindAll(static phantom => phantom.isEnable));
    private readonly Lazy<List<AssistantCharacter>> partners = new(() => Read<AssistantCharacterData>(content, "helperdatabin/helperdata.bytes")
        is var lists ? [.. lists.assistantCharacterDatas_en, .. lists.assistantCharacterDatas_jp] : []);
    private readonly Lazy<GDPRData> consent = new(() => ReadOwn<GDPRData>(content, "consent"));

    /// <summary>
    /// They are read once for each revision of the content, however many servers begin. A damaged one would be believed, or keep everybody from
    /// playing without a reason: nothing begins with it.
    /// </summary>
    public static Tables Of(string content)
    {
        var found = new Tables(content);
        if (latest.content == content && latest.revision == found.Revision) return latest.tables;
        foreach (var bundle in found.bundles.Value.Where(static bundle => bundle.name.EndsWith(".bytes") || bundle.name.Contains("bin/")))
        {
            string file = Path.Combine(content, BundleInfo.FileOf(bundle.name));
            if (BundleForm.FindDamage(File.ReadAllBytes(file), bundle.checksum) is { } damage) throw PutAside(file, damage);
        }
        latest = (content, found.Revision, found);
        return found;
    }

    /// <summary>The next packing writes it anew.</summary>
    private static IOException PutAside(string file, string damage)
    {
        Folders.KeepAside(file, damage);
        return new IOException($"The game is incomplete: {file} is damaged.");
    }

    public PlayerParamInfo Parameters => parameters.Value;
    public StageInfo Stages => stages.Value;
    public OrderedDictionary<uint, MissionInfo> Missions => missions.Value;
    /// <summary>What the tower's floors give once.</summary>
    public List<SRoadMapClearReward> FirstClears => firstClears.Value;
    public List<RewardJewelData> JewelGroups => jewels.Value.rewardJewelList;
    public List<DadododAchievementsData> Achievements => achievements.Value;
    public List<StageOpenData> Openings => Returning<StageOpenData>("stageopenings");
    public List<MissionLimitedUserData> MissionLimits => Own<MissionLimitedUserData>("missionlimits");
    public List<MissionCampData> MissionCampaigns => Returning<MissionCampData>("missioncampaigns", WeekOfCampaigns);
    public List<GrowthCampData> GrowthCampaigns => Returning<GrowthCampData>("growthcampaigns", WeekOfCampaigns);
    public List<PvPCampData> ArenaCampaigns => Returning<PvPCampData>("arenacampaigns", WeekOfCampaigns);
    /// <summary>They hold for all stages of a kind.</summary>
    public List<MissionCampSubCategoryData> KindCampaigns => Returning<MissionCampSubCategoryData>("kindcampaigns", WeekOfCampaigns);
    public List<BGMOpenData> Music => Returning<BGMOpenData>("music", WeekOfCampaigns);
    /// <summary>The title shows the first of them, if it is open.</summary>
    public List<NewsImportantData> ImportantNotices => Returning<NewsImportantData>("importantnotices");
    /// <summary>They open with a page.</summary>
    public List<NewsData> PageNews => Returning<NewsData>("pagenews");
    public List<JewelLimitedMissionStageMasterData> GemStages => Own<JewelLimitedMissionStageMasterData>("limitedgemstages");
    /// <summary>When which tasks can be done; all that aren't named in a table always can.</summary>
    public List<AchievementOpenData> AchievementOpenings
    {
        get
        {
            var periods = Returning<AchievementOpenData>("taskperiods");
            return field ??= Achievements.Where(static achievement => achievement.enabled > 0).Select((achievement, index) =>
            {
                var opening = periods.Find(period => period.achievement_id == achievement.id)
                    ?? new AchievementOpenData { achievement_id = achievement.id, op_date = Always, ed_date = Never };
                (opening.achievement_open_id, opening.sort_no, opening.scene) = ((uint)achievement.id, (uint)index + 1, Api.WayTo(achievement, Stages)); // players' devices keep the first
                return opening;
            }).ToList();
        }
    }
    public List<DescriptionOpenData> Explanations => explanations.Value;
    /// <summary>When which units are worth more.</summary>
    public List<TokkouCharaData> BonusUnits
    {
        get
        {
            var periods = Returning<TokkouCharaData>("bonusperiods");
            return field ??= Bonuses.Select((campaign, index) =>
            {
                var opening = periods.Find(period => period.special_attack_id == campaign.specialId) ?? new(0, (uint)campaign.specialId, Always, Never);
                opening.special_attack_open_id = (uint)index + 1;
                return opening;
            }).ToList();
        }
    }
    /// <summary>And what they are worth there.</summary>
    public List<SpecialAttackData> Bonuses => bonuses.Value;
    /// <summary>Null for a lottery that isn't held.</summary>
    public List<LotteryTicketReward>? Prizes(uint lottery) => lotteries.Value.rewards.GetValueOrDefault($"{lottery}");
    public List<ArenaList> Arenas => arenas.Value;
    /// <summary>What so many battles in a round of an arena bring; null for most numbers.</summary>
    public MatchBonusReward MatchBonus => matchBonus.Value;
    public List<ArenaPhantomData> Phantoms => phantoms.Value;
    /// <summary>Their rewards in every arena.</summary>
    public List<PvPPhantomRewardData> PhantomRewards => Own<PvPPhantomRewardData>("phantomrewards");
    /// <summary>The computer's players in the arena.</summary>
    public List<PvPRankingData> ArenaPlayers => Own<PvPRankingData>("arenaplayers");
    /// <summary>They stand in for players whom nobody has met yet.</summary>
    public List<FriendData> Helpers => Own<FriendData>("helpers");
    /// <summary>They wait on the first road.</summary>
    public List<AssistantCharacter> Partners => partners.Value;
    public List<BoxData> LessonGifts => Own<BoxData>("lessongifts");
    /// <summary>They wait for every new player.</summary>
    public List<MailData> FirstLetters => Own<MailData>("firstletters");
    public List<BannerData> HomeBanners => Own<BannerData>("homebanners");
    public List<BannerData> TitleBanners => Own<BannerData>("titlebanners");
    /// <summary>Each belongs to a feast of the year.</summary>
    public List<BackgroundData> Backgrounds => Returning<BackgroundData>("homebackgrounds", YearOfFeasts);
    /// <summary>What players are asked about their data.</summary>
    public GDPRData Consent => consent.Value;
    public List<LoginBonusContinuityData> LoginRows => Own<LoginBonusContinuityData>("loginrows");
    public List<LoginBonusTotalData> LoginComebacks => Own<LoginBonusTotalData>("logincomebacks");
    public List<LoginBonusTotalData> LoginFeasts => Returning<LoginBonusTotalData>("loginfeasts", YearOfFeasts);
    public List<LoginBonusTotalData> LoginDays => Own<LoginBonusTotalData>("logindays");
    /// <summary>One for each of a new player's first days; their messages are keys.</summary>
    public List<PresentLoginCountDetailData> LoginLetters => Own<PresentLoginCountDetailData>("loginletters");

    /// <summary>Changes with every change of the packed content.</summary>
    public int Revision =>
        field != 0 ? field : field = (int)(bundles.Value.Aggregate(17u, static (sum, bundle) => sum * 31 + bundle.checksum) % 1_000_000_000) + 1;

    public int LastRank => ranks.Value.Count;

    public RankTableData Rank(uint rank) => ranks.Value[Math.Clamp((int)rank, 1, LastRank) - 1];

    /// <summary>An empty record for a unit that doesn't exist.</summary>
    public Unit Unit(uint id) => units.Value.GetValueOrDefault(id) ?? new Unit();

    /// <summary>All forms that a unit can have.</summary>
    public List<uint> Forms(uint id) => forms.Value.Find(id);

    public MapInfo Map(uint id) => ResourceManager.ImportBytesData<MapInfo>(maps.Value[$"{MapInfo.GetPackingBinName()}_{id}"]);

    public EnemySetData EnemySet(uint id) => ResourceManager.ImportBytesData<EnemySetData>(enemySets.Value[$"{EnemySetData.GetPackingBinName()}_{id}"]);

    /// <summary>The name has a word in it that nobody should be called.</summary>
    public bool IsForbidden(string name) =>
        forbidden.Value.Values.Any(words => words.Any(word => name.Contains(word, StringComparison.OrdinalIgnoreCase)));

    /// <summary>A text in a player's language, or in English for one that the game doesn't speak.</summary>
    public string Text(string language, string key, params object[] values) => TextsIn(language)[key].Fill(values);

    public bool HasText(string key) => TextsIn("").ContainsKey(key);

    private OrderedDictionary<string, string> TextsIn(string language)
    {
        if (!Enum.TryParse<LanguageStringParams.LANGUAGE>(language, out var known) || !File.Exists(FileOf(known))) known = LanguageStringParams.LANGUAGE.en;
        return texts.GetOrAdd($"{known}", _ => ResourceManager.LoadLanguageString(Open(content, BundleOf(known)).Values.First()));

        static string BundleOf(LanguageStringParams.LANGUAGE language) => $"language/{language}/stringbin/languagestring";

        string FileOf(LanguageStringParams.LANGUAGE language) => Path.Combine(content, BundleInfo.FileOf(BundleOf(language)));
    }

    /// <summary>What a new player has, as a record of his own.</summary>
    public NetworkManager.ResPlayer MakeNewcomer() => ReadOwn<NetworkManager.ResPlayer>(content, "newcomer");

    /// <summary>A table without rows isn't packed.</summary>
    private List<T> Own<T>(string name) =>
        (List<T>)own.GetOrAdd(name, _ => File.Exists(Path.Combine(content, BundleInfo.FileOf($"serverbin/{name}.bytes")))
            ? ReadOwn<List<T>>(content, name) : []);


    /// <summary>Reads a table that only the server has, and fills in what follows from the order of its rows. Unnamed times are always.</summary>
    private static T ReadOwn<T>(string content, string name)
    {
        var table = Read<T>(content, $"serverbin/{name}.bytes");
        ushort number = 0;
        foreach (object row in table as System.Collections.IList ?? Array.Empty<object>())
        {
            number++;
            SetPeriod(row);
            switch (row)
            {
                case StageOpenData opening:
                    if (opening.mission_stage_open_id == 0) opening.mission_stage_open_id = number;
                    opening.sort_no = number;
                    SetTimes(ref opening.weeks, ref opening.hours);
                    if (opening.group_ids == "") opening.group_ids = "1";
                    break;
                case MissionLimitedUserData limit: limit.mission_limited_id = number; break;
                case MissionCampData campaign: campaign.camp_mission_id = number; break;
                case MissionCampSubCategoryData campaign: campaign.camp_mission_subcategory_id = number; break;
                case BGMOpenData music: music.bgm_open_id = number; break;
                case GrowthCampData campaign: campaign.camp_growth_id = number; break;
                case PvPCampData campaign: campaign.camp_pvp_id = number; break;
                case RtPvP2CampData campaign:
                    campaign.camp_rtpvp2_id = number;
                    SetTimes(ref campaign.weeks, ref campaign.hours);
                    break;
                case JewelLimitedMissionStageMasterData stage: stage.jewel_limited_mission_stage_id = number; break;
                case BannerData banner:
                    (banner.banner_division, banner.sort_no) = ((ushort)GameConfig.BannerType.Home, number);
                    SetTimes(ref banner.weeks, ref banner.hours);
                    break;
                case LoginBonusContinuityData day: day.loginbonus_continuity_id = number; break;
                case LoginBonusTotalData day: day.loginbonus_total_id = number; break;
            }
        }
        return table;
    }

    private static void SetTimes(ref string weeks, ref string hours)
    {
        if (weeks == "") weeks = AllWeek;
        if (hours == "") hours = AllDay;
    }

    private static void SetPeriod(object row)
    {
        foreach (var (name, otherwise) in new[] { ("op_date", Always), ("ed_date", Never), ("expire_date", Never) })
            if (row.GetType().GetField(name) is { } field && field.GetValue(row) is DateTime date && date == default) field.SetValue(row, otherwise);
    }

    private static T Read<T>(string content, string bundle) => ResourceManager.ImportBytesData<T>(Open(content, bundle).Values.First());

    private static Dictionary<string, DataAsset> Open(string content, string bundle) =>
        BundleForm.Read(File.ReadAllBytes(Path.Combine(content, BundleInfo.FileOf(bundle))))
            .ToDictionary(static asset => asset.name, static asset => new DataAsset(asset.data.ToArray()));
}
