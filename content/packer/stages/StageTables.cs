using static GameConfig;

namespace Content;

/// <summary>The tables that are generated from the stages' source, in the client's own records.</summary>
internal sealed class StageTables(Cast cast, PackOutput output)
{
    private const int Cell = 32, FirstThing = 100;

    /// <summary>Rewards for a mission and for each of its maps, which only the tower pays.</summary>
    private static readonly string[] TowerRewards = ["jewel", "coin", "fp", "ticket", "gems", "first_jewel", "first_coin", "first_fp", "first_ticket"];

    /// <summary>Rewards in event tokens of the mission's stage, and the number of these tokens that opens the mission.</summary>
    private static readonly string[] LimitedGems = ["stones", "hosting", "together", "opens"];

    private readonly Dictionary<string, SubMissionInfo> goals = [];
    private readonly Dictionary<string, MapLayout> layouts = [];
    private readonly Dictionary<string, uint> fields = [];
    /// <summary>The picture that is shown on rocks, by the number of the field.</summary>
    private readonly Dictionary<uint, int> rocks = [];
    /// <summary>Pictures that stand or drift on fields. Their numbers start at <see cref="FirstThing"/>.</summary>
    private readonly List<string> things = [];
    private readonly Dictionary<string, EnvEff> weathers = [];
    private readonly Dictionary<string, MapItemInfo> potions = [];
    private readonly Dictionary<string, SubMissionReward> finds = [];
    /// <summary>The lines that have an id, by kind and id.</summary>
    private readonly Dictionary<(string Kind, uint Id), Node> numbered = [];

    public StageInfo Stages { get; } = new() { stages = Enumerable.Range(0, StageInfo.Length).Select(_ => new StageList()).ToList() };
    public List<CombinedMissionData> Missions { get; } = [];
    public List<CombinedOnDemandMissionData> Needs { get; } = [];
    public UnitDropMissionData Drops { get; } = new();
    public RewardJewelDataList Jewels { get; } = new();
    public List<SRoadMapClearReward> FirstClears { get; } = [];
    public OrderedDictionary<uint, List<int>> Effects { get; } = [];
    public OrderedDictionary<uint, MapInfo> Maps { get; } = [];
    public OrderedDictionary<uint, MapBgInfo> Backgrounds { get; } = [];
    public OrderedDictionary<uint, EnemySetData> EnemySets { get; } = [];

    public void Take(Node group)
    {
        foreach (var line in group.ByWord().Values)
        {
            if (group.Word == "weathers") weathers.Add(line.Word, ReadWeather(line));
            else if (group.Word == "fields") AddField(line);
            else if (group.Word == "layouts") layouts.Add(line.Word, MapLayout.Read(line));
            else if (group.Word == "goals") goals.Add(line.Word, ReadGoal(line));
            else if (group.Word == "potions") potions.Add(line.Word, ReadPotion(line));
            else if (group.Word == "finds") finds.Add(line.Word, ReadFind(line));
            else if (Enum.TryParse(group.Word, out StageInfo.Type type) && type < StageInfo.Type.Count) AddStage(type, line);
            else throw group.Error($"{group.Word} is none of weathers, fields, layouts, goals, potions, finds, {string.Join(", ", Enum.GetNames<StageInfo.Type>().SkipLast(1))}");
        }
    }

    /// <summary>Reserves an id for a line. It is a mistake if another line of the same kind has it.</summary>
    private uint Claim(string kind, uint id, Node line)
    {
        if (!numbered.TryAdd((kind, id), line)) throw line.Error("id", $"{kind} {id} stands in line {numbered[(kind, id)].Line} already");
        return id;
    }

    /// <summary>The pictures of the maps, with their numbers.</summary>
    public IEnumerable<(int Number, string File)> Pictures =>
        (from place in fields where Backgrounds[place.Value].mapObjList[0].mapObjId == place.Value select ((int)place.Value, $"field-{place.Key}.png"))
        .Concat(things.Select((thing, i) => (FirstThing + i, $"{thing}.png")));

    /// <summary>
    /// Adds a field. Its picture covers the whole map and is drawn behind everything else. A field may share the picture of another one, and may have effects
    /// on the units that stand on it.
    /// </summary>
    private void AddField(Node line)
    {
        uint id = Claim("field", IdOf(line), line), picture = id;
        if (line.Has("like") && !fields.TryGetValue(line.Text("like"), out picture)) throw line.Error("like", $"{line.Text("like")} isn't a field above");
        fields.Add(line.Word, id);
        var background = new MapBgInfo { mapObjList = [new() { x = 10 * Cell, y = 11 * Cell, mapObjId = (int)picture }] };
        rocks.Add(id, NumberOf($"thing-{line.Text("rock")}"));
        background.envEffList = [Before($"near-{line.Text("like", line.Word)}"), .. Choose(weathers, line, "weathers")];
        foreach (var child in line.Children)
        {
            if (child.Word == "stands") background.mapObjList.Add(ReadStanding(child));
            else background.mapGimmickList.Add(ReadEffect(child));
            if (child.Has("life")) background.mapObjList.Add(ReadTarget(child, background.mapGimmickList));
        }
        Backgrounds.Add(id, background);
    }

    /// <summary>Returns the number of the field with this layout. Each rock of the layout gets a picture.</summary>
    /// <param name="isMoved">Whether this layout replaces another one during the battle.</param>
    private uint LayOut(uint field, MapLayout layout, bool isMoved = false)
    {
        var stones = new List<MapObj>();
        for (int y = 0; y < MapArray.Size; y++)
        {
            for (int x = 0; x < MapArray.Size; x++)
            {
                if (layout.chips[x, y] != (int)Map.Chip.Rock) continue;
                stones.Add(Stone(2 * x + 1, 2 * y + 1, false));
                stones.Add(Stone(2 * x, 2 * y + 2, true));
            }
        }
        uint id = stones.Count == 0 && !isMoved ? field : field * FirstThing + (uint)layouts.Values.ToList().IndexOf(layout) + (isMoved ? FirstThing / 2u : 0);
        if (!Backgrounds.ContainsKey(id))
        {
            var background = Backgrounds[field].Clone();
            background.mapObjList.AddRange(stones);
            if (isMoved) (background.isChangeMapChip, background.changeMaps) = (true, layout.chips);
            Backgrounds.Add(id, background);
        }
        return id;

        MapObj Stone(int column, int row, bool isFlip) => new()
        {
            x = column * Cell, y = row * Cell, baseLine = -MapObjects.BelowFoot, layer = (int)MapObj.Layer.Sort, mapObjId = rocks[field], isFlip = isFlip,
        };
    }

    /// <summary>Reads an animated object: its number in art/effects, and the position of its foot.</summary>
    private static MapObj ReadStanding(Node line)
    {
        float[] at = line.Numbers("at");
        if (at.Length != 2 || line.Values.Count != 1 || !int.TryParse(line.Values[0], out int thing)) throw line.Error("stands NUMBER at=COLUMN,LINE");
        var layer = line.Has("layer") ? line.Choice<MapObj.Layer>("layer") : MapObj.Layer.Sort;
        return new() { x = (int)(at[0] * Cell), y = (int)(at[1] * Cell), layer = (int)layer, isSpriteAnim = true, mapObjId = thing };
    }

    /// <summary>Reads the object that stands for a destructible effect.</summary>
    private static MapObj ReadTarget(Node ground, List<Gimmick.Info> grounds)
    {
        if (ground.Children is not [{ Word: "stands" } thing]) throw ground.Error("life", "life= needs a line below: stands NUMBER at=COLUMN,LINE");
        var target = ReadStanding(thing);
        target.mapGimmickId = grounds[^1].data.mapGimmickId = grounds.Count;
        return target;
    }

    /// <summary>
    /// Reads an effect of the field. It covers the whole field, or only the place of the animation that it shows, which is on a chip of the layouts or between
    /// some.
    /// </summary>
    private Gimmick.Info ReadEffect(Node line)
    {
        if (!Enum.TryParse(line.Word, out Gimmick.Type type)) throw line.Error($"{line.Word} is none of {string.Join(", ", Enum.GetNames<Gimmick.Type>())}");
        float[] values = line.Has("value") ? line.Numbers("value") : [0];
        var effect = new Gimmick.Info
        {
            data = new()
            {
                type = type, param1 = (int)values[0], param2 = (int)values.ElementAtOrDefault(1), param3 = (int)values.ElementAtOrDefault(2),
                floor = !line.Has("shows"), target = line.Has("for") ? line.Choice<Gimmick.Target>("for") : Gimmick.Target.All,
                life = (int)line.Number("life", -1),
            },
        };
        if (line.Has("turns"))
        {
            // The effect appears and disappears until the end of the battle.
            (effect.data.turn, effect.data.next, effect.data.repeat) = (Always("turns"), Always("pause"), new() { min = 99, max = 99 });
            if (line.Has("first")) effect.data.wait = Always("first");
        }
        if (effect.data.floor) return effect;
        int shown = (int)line.Number("shows");
        output.Expect($"{AssetKind.Template} {shown:D7}_gimmick", line.Error("shows", $"there is no ground {shown} in {EffectSource.Sources}"));
        float[] chip = line.Numbers("at");
        if (chip.Length != 2) throw line.Error("at", "at=COLUMN,LINE");
        var place = effect.data.mapPosition = new(chip[0] * Map.cGridX, chip[1] * Map.cGridY);
        effect.maps.Add(new() { folderId = shown / 1000, effectId = shown % 1000, offsetType = Gimmick.OffsetType.Back, position = place });
        return effect;

        GameUtility.RandomInt Always(string key) => new() { min = (int)line.Number(key), max = (int)line.Number(key) };
    }

    /// <summary>The foreground, which is drawn in front of the units: the lower part of the field's picture.</summary>
    private EnvEff Before(string picture)
    {
        const float Unit = 1.25f; // the scale of the map's effects
        const int Width = (int)(1312 / Unit), Height = (int)(BattleGround.NearHeight / Unit), One = 65536;
        return new()
        {
            mapObjId = NumberOf(picture), layer = (int)EnvEff.Layer.Front, x = -Width / 2,
            y = (int)((BattleGround.Seen.Height / 2 - BattleGround.NearHeight) / Unit),
            w = Width, h = Height, scale = (int)(One / Unit / Unit), color = new(255, 255, 255, 255),
        };
    }

    private int NumberOf(string thing)
    {
        if (!things.Contains(thing)) things.Add(thing);
        return FirstThing + things.IndexOf(thing);
    }

    /// <summary>Reads a weather effect, which covers the whole field and fades towards its border.</summary>
    private EnvEff ReadWeather(Node line)
    {
        const int Width = 800, Height = 1100, Border = 150, One = 65536;
        float[] drift = line.Numbers("drift");
        return new()
        {
            mapObjId = NumberOf($"weather-{line.Word}"), layer = (int)line.Choice<EnvEff.Layer>("layer"), x = -Width / 2, y = -Height / 2,
            w = Width, h = Height,
            left = Border, right = Border, top = Border, bottom = Border, scale = (int)(line.Number("scale", 1) * One),
            vu = (int)(drift[0] * One), vv = (int)(drift[1] * One), color = new(255, 255, 255, (byte)(255 * line.Number("alpha", 1))),
        };
    }

    private SubMissionInfo ReadGoal(Node line)
    {
        var (sign, value) = line.Has("most") ? (SubMissionSignType.LessThan, line.Number("most")) : (SubMissionSignType.OrMore, line.Number("least"));
        return new SubMissionInfo
        {
            id = (int)Claim("goal", IdOf(line), line), langSubMissionNameId = $"goal_{line.Word}", state = (int)line.Choice<SubMissionConditionType>("counts"),
            sign = (int)sign, value = (int)value, subMissionReward = ReadReward(line),
        }.From(line);
    }

    private static MapItemInfo ReadPotion(Node line)
    {
        const int Never = 1000;
        float[] turns = line.Numbers("turns");
        int again = (int)line.Number("again", 0), growth = (int)line.Number("grows", Never);
        return new()
        {
            mainType = line.Choice<MapItem.MainType>("gives"), randPos = true, minTurn = (int)turns[0], maxTurn = (int)turns[^1],
            minRepeat = again, maxRepeat = again, minGrowthTurn = growth, maxGrowthTurn = growth,
        };
    }

    private void AddStage(StageInfo.Type type, Node line)
    {
        if (!int.TryParse(line.Word, out int number)) throw line.Error($"{line.Word} isn't a stage number");
        var stage = new StageData
        {
            id = number, category = (int)type, subCategory = (int)line.Choice<StageInfo.SubCategory>("kind"),
            publicID = (int)line.Number("number", 0),
            imageId = (int)line.Number("banner"), langStageNameId = $"stage_{line.Word}", flavorTextLangId = $"stage_{line.Word}_flavor",
            openStageId = (uint)line.Number("after", 0), pickUp = true, isUnitDropAdress = line.Has("told"), preview = line.Has("announced"), enabled = !line.Has("listed"),
            // Story missions are sorted with the newest first, except for those of the tutorial, which are played row by row.
            sortType = (int)(type is StageInfo.Type.Storys or StageInfo.Type.Hards && line.Text("kind") != nameof(StageInfo.SubCategory.Tutorial)
                ? StageInfo.sortType.descending : StageInfo.sortType.ascending),
            condition = (uint)(line.Has("played") ? line.Choice<StageEnum.Condition>("played") : StageEnum.Condition.Default),
            onlyOnce = line.Has("once"), descriptionId = (uint)line.Number("explains", 0),
        }.From(line);
        stage.name = stage.langStageNameId;
        foreach (var mission in line.Children)
        {
            uint id = Claim("mission", IdOf(mission), mission);
            if (type != StageInfo.Type.Road) RefuseTowerRewards(mission);
            foreach (string gems in LimitedGems.Where(mission.Has))
                output.Expect($"{TableRules.StageOfGems} {number}",
                    mission.Error(gems, $"{gems}= is a number of event tokens, but limited_gem_stages in openings.json has none for stage {number}"));
            stage.missionList.Add(id);
            AddMission(mission, id, stage.missionList.Count, line);
        }
        if (stage.missionList.Count == 0) throw line.Error("a stage needs missions");
        int jewels = Missions.TakeLast(stage.missionList.Count)
            .Sum(static mission => mission.missionInfo.subMission.Sum(static goal => goal.subMissionReward.jewel));
        if (jewels > 0) Jewels.Add(stage.id, stage.missionList, jewels); // the reward for completing all of them
        Stages[type].stageList.Add(stage);
    }

    /// <summary>
    /// The number is written in the source and doesn't depend on the line's position, since players' records contain the numbers of missions and goals.
    /// </summary>
    private static uint IdOf(Node line) => (uint)line.Number("id");

    /// <summary>Reports rewards of the tower in other missions, since the server would never pay them.</summary>
    private static void RefuseTowerRewards(Node mission)
    {
        foreach (var line in mission.Children.Prepend(mission))
            if (TowerRewards.FirstOrDefault(line.Settings.ContainsKey) is { } reward)
                throw line.Error(reward, $"only the tower pays {reward}=. In other missions, use goals= of the mission, or boxes= and all= of its stage");
    }

    /// <summary>
    /// Returns the level of the enemies of each mission, by the key of the mission's title. The tutorial is left out. Duplicate numbers are reported when the
    /// stages are packed.
    /// </summary>
    public static Dictionary<string, int> ReadLevels(Node source) =>
        (from stage in source.Children.SelectMany(static kind => kind.Children)
         where stage.Has("kind") && stage.Text("kind") != nameof(StageInfo.SubCategory.Tutorial)
         from mission in stage.Children
         select (Title: $"mission_{IdOf(mission)}", (int)mission.Number("level"))).DistinctBy(static mission => mission.Title).ToDictionary();

    private void AddMission(Node line, uint id, int number, Node stage)
    {
        int level = (int)line.Number("level");
        var mission = new MissionInfo
        {
            langMissionTitleId = $"mission_{id}", publicID = number, stamina = (int)line.Number("stamina", 3 + level / 5),
            difficulty = Math.Min(1 + level / 10, 5),
            exp = (int)line.Number("exp", 10 + 2 * level), charaExp = 60 + 20 * level, minCoin = 80 + 20 * level, maxCoin = 100 + 25 * level,
            subMission = Choose(goals, line, "goals"), rule = (uint)(line.Has("rule") ? line.Choice<MissionEnum.RuleBit>("rule") : 0),
            prologueEventId = (int)line.Number("prologue", 0), talkEventId = (int)line.Number("talk", 0), epilogueEventId = (int)line.Number("epilogue", 0),
            jewelLimitedClearReward = (int)line.Number("stones", 0), jewelLimitedHostReward = (int)line.Number("hosting", 0),
            jewelLimitedAllClearReward = (int)line.Number("together", 0), gemNormal = (int)line.Number("gems", 0),
            gemRare = (int)line.Number("rare_gems", 0), openJewelLimitedTotalCount = (uint)line.Number("opens", 0), onlyOnce = line.Has("once") || stage.Has("once"),
        };
        mission.title = mission.langMissionTitleId;
        mission.missionClearComplete = ReadReward(line);
        var need = new CombinedOnDemandMissionData { missionId = id };
        var firstClears = new SRoadMapClearReward { missionId = id };
        foreach (var map in line.Children)
        {
            uint mapId = Claim("map", id * 10 + (uint)mission.mapCount + 1, map);
            AddMap(map, mapId, level);
            mission.mapList.Add(mapId);
            if (ReadReward(map) is { } reward && reward.isSetParam()) mission.mapClearReward.Add(new() { mapId = (int)mapId, mapClearRewards = reward });
            if (ReadReward(map, "first_") is { } first && first.isSetParam()) firstClears.rewardList.Add(new() { mapId = mapId, reward = [first] });
            foreach (uint ground in EnemySets[mapId].enemySet.Select(wave => (uint)wave.changeMapBgId).Where(ground => ground != 0).Prepend(Maps[mapId].mapBgId))
            {
                var standing = Backgrounds[ground].mapObjList.ToLookup(thing => thing.isSpriteAnim, thing => thing.mapObjId);
                need.bgSpriteIds.AddRange(standing[true].Except(need.bgSpriteIds));
                need.gimmickIds.AddRange(Backgrounds[ground].mapGimmickList.SelectMany(effect => effect.maps)
                    .Select(shown => GameUtility.GetGimmickEffectId(shown.folderId, shown.effectId)).Except(need.gimmickIds));
                need.mapObjIds.AddRange(standing[false].Concat(Backgrounds[ground].envEffList.Select(weather => weather.mapObjId)).Except(need.mapObjIds));
            }
            need.enemyUnitIds.AddRange(EnemySets[mapId].enemySet.Where(wave => !wave.isCommand).Select(wave => wave.id).Distinct().Except(need.enemyUnitIds));
        }
        if (mission.mapCount == 0) throw line.Error("a mission needs a map");

        // Units that may join the player after the mission: first those that the source names, then the defeated enemies. In the tower, none do.
        uint[] drops = mission.missionDropComplete.dropUnits;
        if (stage.Text("kind") != nameof(StageInfo.SubCategory.SRoad))
            Names(line, "drops").Select(name => cast.Find(name, line)).Concat(need.enemyUnitIds.Select(enemy => cast.KindOf((uint)enemy) - UnitForms.Beaten).Distinct())
                .Take(drops.Length).ToArray().CopyTo(drops, 0);
        foreach (uint unit in drops.Where(unit => unit != 0)) Drops.Add(unit, id, true);
        (mission.missionDropComplete.luckDropRate, mission.missionDropComplete.luckDropRewards, mission.missionDropComplete.completeRewards) =
            ((int)stage.Number("luck", 0) * 10, Choose(finds, stage, "boxes"), Choose(finds, stage, "all"));
        mission.clearConditionsId = Maps[mission.mapList[^1]].clearCond == (int)MapInfo.ClearCond.DestroyBoss ? "clear_boss" : "clear_all";
        if (firstClears.rewardList.Count > 0) FirstClears.Add(firstClears);
        var effects = mission.mapList.SelectMany(map => Backgrounds[Maps[map].mapBgId].mapGimmickList)
            .Select(effect => (int)effect.data.type).Distinct().ToList();
        if (effects.Count > 0) Effects.Add(id, effects);
        Missions.Add(new CombinedMissionData { missionId = id, missionInfo = mission }.From(line));
        Needs.Add(need);
    }

    private void AddMap(Node line, uint id, int missionLevel)
    {
        int level = (int)line.Number("level", missionLevel);
        if (!fields.TryGetValue(line.Word, out uint field)) throw line.Error($"{line.Word} isn't a field");
        if (!layouts.TryGetValue(line.Text("layout"), out var layout)) throw line.Error("layout", $"{line.Text("layout")} isn't a layout");
        var enemies = new List<WaveInfo>();
        foreach (var wave in line.Children)
        {
            int after = (int)wave.Number("after", 0), waveLevel = (int)wave.Number("level", level), next = 0;
            // The next boss appears where a boss with the setting "leads" was defeated, perhaps on another field.
            uint ground = wave.Has("leads") && wave.Text("leads") != line.Word ? NextGround(wave, layout) : 0;
            if (wave.Has("when")) enemies.AddRange(Names(wave, "when").SelectMany(name => DefeatsOf(cast.Find(name, wave))).ToList());
            else if (enemies.Count > 0 && after == 0) enemies.Add(new() { id = (int)WaveInfo.Command.WaitDestroyAll });
            foreach (var guest in wave.Values.Prepend(wave.Word).Select(name => Guest.Read(name, wave)))
            {
                for (int i = 0; i < guest.Count; i++)
                {
                    // Each enemy uses the next entrance.
                    int entrance = layout.entrances[next++ % layout.entrances.Count];
                    if (after > 0) enemies.Add(new() { id = (int)WaveInfo.Command.WaitFrame, param = after, enterId = entrance });
                    enemies.Add(new()
                    {
                        id = (int)cast.Find(guest.Name, wave), level = (uint)waveLevel, enterId = entrance, type = (int)guest.Type,
                        bossId = guest.Boss, bossParts = (int)guest.Part, poolPosition = wave.Has("leads"), changeMapBgId = (int)ground,
                    });
                }
            }
        }
        int gems = (int)line.Number("gems", 0), rareGems = (int)line.Number("rare_gems", 0);
        EnemySets.Add(id, new(enemies) { gemDropRare = (int)line.Number("carried", 0), towerGemNormal = gems, towerGemRare = rareGems, towerExp = 20 + 15 * level });
        Maps.Add(id, new()
        {
            mapBgId = LayOut(field, layout), map = layout.chips,
            enemySetList = [new() { enemySetId = (int)id, rate = 1000, towerGemNormal = gems, towerGemRare = rareGems }],
            marutai = (int)MapInfo.Marutai.None,
            clearCond = (int)(enemies.Exists(wave => wave.isBoss) ? MapInfo.ClearCond.DestroyBoss : MapInfo.ClearCond.DestroyAll),
            deployWays = [6, 6, 6, 6, 6, 6],
            mapItemList = Choose(potions, line, "potions"),
        });

        // A wave with the setting "when" waits until all enemies of that name are defeated.
        IEnumerable<WaveInfo> DefeatsOf(uint enemy) => enemies.Index().Where(entry => entry.Item.id == enemy)
            .Select(entry => new WaveInfo { id = (int)WaveInfo.Command.WaitDestroyWave, param = entry.Index });
    }

    /// <summary>Returns the next field. It keeps the current layout, unless another one is named after a colon.</summary>
    private uint NextGround(Node line, MapLayout before)
    {
        string[] names = line.Text("leads").Split(':');
        if (!fields.TryGetValue(names[0], out uint field)) throw line.Error("leads", $"{names[0]} isn't a field");
        return names.Length == 1 ? LayOut(field, before)
            : layouts.TryGetValue(names[1], out var own) ? LayOut(field, own, isMoved: true) : throw line.Error("leads", $"{names[1]} isn't a layout");
    }

    private static SubMissionReward ReadReward(Node line, string prefix = "") => new()
    {
        jewel = (int)line.Number(prefix + "jewel", 0), coin = (int)line.Number(prefix + "coin", 0), fp = (int)line.Number(prefix + "fp", 0),
        g_ticket_id = (uint)line.Number(prefix + "ticket", 0), g_ticket_num = line.Has(prefix + "ticket") ? 1u : 0,
    };

    /// <summary>Reads a reward that, unlike those of missions, may also contain tokens, tickets, or a spirit that joins the player.</summary>
    private SubMissionReward ReadFind(Node line)
    {
        var reward = ReadReward(line);
        (reward.gemNormal, reward.gemRare) = ((int)line.Number("gems", 0), (int)line.Number("rare_gems", 0));
        (reward.battleSkipBill, reward.lottery_id, reward.lottery_num) = ((int)line.Number("skips", 0), (uint)line.Number("lottery", 0),
            line.Has("lottery") ? 1u : 0);
        if (line.Has("spirit")) reward.units[0] = new() { unitId = cast.Find(line.Text("spirit"), line) - UnitForms.Beaten, unitLv = 1, unitNum = 1 };
        return reward;
    }

    private static List<T> Choose<T>(Dictionary<string, T> known, Node line, string key) =>
        Names(line, key).Select(name => known.TryGetValue(name, out var found) ? found : throw line.Error(key, $"{name} is none of the {key} above")).ToList();

    private static string[] Names(Node line, string key) => line.Text(key, "").Split(',', StringSplitOptions.RemoveEmptyEntries);
}
