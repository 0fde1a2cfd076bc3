using System.Collections.Concurrent;
using Net;

namespace Server;

/// <summary>The packed tables: those of the client, so that both sides use the same numbers, and those that only the server has.</summary>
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
    /// Reads the tables once for each revision of the content, even if several servers start. Throws if one is damaged, since players would get wrong values or
    /// be locked out without a reason.
    /// </summary>
    public static Tables Of(string content)
    {
        var found = new Tables(content);
        if (latest.content == content && latest.revision == found.Revision) return latest.tables;
        foreach (var bundle in found.bundles.Value.Where(static bundle => bundle.name.EndsWith(".bytes") || bundle.name.Contains("bin/")))
        {
            string file = Path.Combine(content, BundleInfo.FileOf(bundle.name));
            if (!File.Exists(file)) throw Lack(file, "missing"); // it was put aside in an earlier run
            if (BundleForm.FindDamage(File.ReadAllBytes(file), bundle.checksum) is { } damage) throw PutAside(file, damage);
        }
        latest = (content, found.Revision, found);
        return found;
    }

    /// <summary>Moves a damaged file aside. The next packing creates it again.</summary>
    private static IOException PutAside(string file, string damage)
    {
        Folders.KeepAside(file, damage);
        return Lack(file, "damaged");
    }

    private static IOException Lack(string file, string state) =>
        new($"The game is incomplete: {file} is {state}. To repair it, run: dotnet run -c Release --project content");

    public PlayerParamInfo Parameters => parameters.Value;
    public StageInfo Stages => stages.Value;
    public OrderedDictionary<uint, MissionInfo> Missions => missions.Value;
    /// <summary>The rewards for reaching a floor of the tower for the first time.</summary>
    public List<SRoadMapClearReward> FirstClears => firstClears.Value;
    public List<RewardJewelData> JewelGroups => jewels.Value.rewardJewelList;
    public List<DadododAchievementsData> Achievements => achievements.Value;
    public List<StageOpenData> Openings => Returning<StageOpenData>("stageopenings");
    public List<MissionLimitedUserData> MissionLimits => Own<MissionLimitedUserData>("missionlimits");
    public List<MissionCampData> MissionCampaigns => Returning<MissionCampData>("missioncampaigns", WeekOfCampaigns);
    public List<GrowthCampData> GrowthCampaigns => Returning<GrowthCampData>("growthcampaigns", WeekOfCampaigns);
    public List<PvPCampData> ArenaCampaigns => Returning<PvPCampData>("arenacampaigns", WeekOfCampaigns);
    /// <summary>Campaigns for all stages of a kind.</summary>
    public List<MissionCampSubCategoryData> KindCampaigns => Returning<MissionCampSubCategoryData>("kindcampaigns", WeekOfCampaigns);
    public List<BGMOpenData> Music => Returning<BGMOpenData>("music", WeekOfCampaigns);
    /// <summary>The title screen shows the first one, if it is open.</summary>
    public List<NewsImportantData> ImportantNotices => Returning<NewsImportantData>("importantnotices");
    /// <summary>News that are shown when a certain page opens.</summary>
    public List<NewsData> PageNews => Returning<NewsData>("pagenews");
    public List<JewelLimitedMissionStageMasterData> GemStages => Own<JewelLimitedMissionStageMasterData>("limitedgemstages");
    /// <summary>The periods in which tasks can be done. Tasks without a period in the table are always open.</summary>
    public List<AchievementOpenData> AchievementOpenings
    {
        get
        {
            var periods = Returning<AchievementOpenData>("taskperiods");
            return field ??= Achievements.Where(static achievement => achievement.enabled > 0).Select((achievement, index) =>
            {
                var opening = periods.Find(period => period.achievement_id == achievement.id)
                    ?? new AchievementOpenData { achievement_id = achievement.id, op_date = Always, ed_date = Never };
                // The ids are stored on the players' devices, so they must not change.
                (opening.achievement_open_id, opening.sort_no, opening.scene) = ((uint)achievement.id, (uint)index + 1, Api.WayTo(achievement, Stages));
                return opening;
            }).ToList();
        }
    }
    public List<DescriptionOpenData> Explanations => explanations.Value;
    /// <summary>The periods in which certain units earn a bonus.</summary>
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
    /// <summary>The bonuses of these units.</summary>
    public List<SpecialAttackData> Bonuses => bonuses.Value;
    /// <summary>Null if there is no such lottery.</summary>
    public List<LotteryTicketReward>? Prizes(uint lottery) => lotteries.Value.rewards.GetValueOrDefault($"{lottery}");
    public List<ArenaList> Arenas => arenas.Value;
    /// <summary>The rewards for certain numbers of battles in a round of an arena. Null for all other numbers.</summary>
    public MatchBonusReward MatchBonus => matchBonus.Value;
    public List<ArenaPhantomData> Phantoms => phantoms.Value;
    /// <summary>The rewards for phantoms, which are the same in every arena.</summary>
    public List<PvPPhantomRewardData> PhantomRewards => Own<PvPPhantomRewardData>("phantomrewards");
    /// <summary>The computer's players in the arena.</summary>
    public List<PvPRankingData> ArenaPlayers => Own<PvPRankingData>("arenaplayers");
    /// <summary>The computer's players who lend their units, in place of real players who haven't been met yet.</summary>
    public List<FriendData> Helpers => Own<FriendData>("helpers");
    /// <summary>The helpers of the first stage.</summary>
    public List<AssistantCharacter> Partners => partners.Value;
    public List<BoxData> LessonGifts => Own<BoxData>("lessongifts");
    /// <summary>The messages that every new player receives.</summary>
    public List<MailData> FirstLetters => Own<MailData>("firstletters");
    public List<BannerData> HomeBanners => Own<BannerData>("homebanners");
    public List<BannerData> TitleBanners => Own<BannerData>("titlebanners");
    /// <summary>The backgrounds of home for the yearly festivals.</summary>
    public List<BackgroundData> Backgrounds => Returning<BackgroundData>("homebackgrounds", YearOfFeasts);
    /// <summary>The questions to players about the use of their data.</summary>
    public GDPRData Consent => consent.Value;
    public List<LoginBonusContinuityData> LoginRows => Own<LoginBonusContinuityData>("loginrows");
    public List<LoginBonusTotalData> LoginComebacks => Own<LoginBonusTotalData>("logincomebacks");
    public List<LoginBonusTotalData> LoginFeasts => Returning<LoginBonusTotalData>("loginfeasts", YearOfFeasts);
    public List<LoginBonusTotalData> LoginDays => Own<LoginBonusTotalData>("logindays");
    /// <summary>One for each of a new player's first days. Their messages are text keys.</summary>
    public List<PresentLoginCountDetailData> LoginLetters => Own<PresentLoginCountDetailData>("loginletters");

    /// <summary>Changes whenever the packed content changes.</summary>
    public int Revision =>
        field != 0 ? field : field = (int)(bundles.Value.Aggregate(17u, static (sum, bundle) => sum * 31 + bundle.checksum) % 1_000_000_000) + 1;

    public int LastRank => ranks.Value.Count;

    public RankTableData Rank(uint rank) => ranks.Value[Math.Clamp((int)rank, 1, LastRank) - 1];

    /// <summary>Returns an empty record if the unit doesn't exist.</summary>
    public Unit Unit(uint id) => units.Value.GetValueOrDefault(id) ?? new Unit();

    /// <summary>Returns the ids of all forms of the unit.</summary>
    public List<uint> Forms(uint id) => forms.Value.Find(id);

    public MapInfo Map(uint id) => ResourceManager.ImportBytesData<MapInfo>(maps.Value[$"{MapInfo.GetPackingBinName()}_{id}"]);

    public EnemySetData EnemySet(uint id) => ResourceManager.ImportBytesData<EnemySetData>(enemySets.Value[$"{EnemySetData.GetPackingBinName()}_{id}"]);

    /// <summary>Whether the name contains a forbidden word.</summary>
    public bool IsForbidden(string name) =>
        forbidden.Value.Values.Any(words => words.Any(word => name.Contains(word, StringComparison.OrdinalIgnoreCase)));

    /// <summary>Returns a text in the player's language, or in English if the game doesn't support that language.</summary>
    public string Text(string language, string key, params object[] values) => TextsIn(language)[key].Fill(values);

    public bool HasText(string key) => TextsIn("").ContainsKey(key);

    private OrderedDictionary<string, string> TextsIn(string language)
    {
        if (!Enum.TryParse<LanguageStringParams.LANGUAGE>(language, out var known) || !File.Exists(FileOf(known))) known = LanguageStringParams.LANGUAGE.en;
        return texts.GetOrAdd($"{known}", _ => ResourceManager.LoadLanguageString(Open(content, BundleOf(known)).Values.First()));

        static string BundleOf(LanguageStringParams.LANGUAGE language) => $"language/{language}/stringbin/languagestring";

        string FileOf(LanguageStringParams.LANGUAGE language) => Path.Combine(content, BundleInfo.FileOf(BundleOf(language)));
    }

    /// <summary>Returns a new copy of the record with which players start.</summary>
    public NetworkManager.ResPlayer MakeNewcomer() => ReadOwn<NetworkManager.ResPlayer>(content, "newcomer");

    /// <summary>A table without rows isn't packed.</summary>
    private List<T> Own<T>(string name) =>
        (List<T>)own.GetOrAdd(name, _ => File.Exists(Path.Combine(content, BundleInfo.FileOf($"serverbin/{name}.bytes")))
            ? ReadOwn<List<T>>(content, name) : []);

    /// <summary>
    /// Reads a table that only the server has, and sets what follows from the order of its rows. Missing dates mean that something is always open.
    /// </summary>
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
