namespace Content;

/// <summary>Calculates a unit's values from its rarity, its weapon and its temper.</summary>
internal sealed class UnitGrowth
{
    private readonly Dictionary<string, OrderedDictionary<string, Node>> groups;
    private readonly Dictionary<string, CircleData> areas = [];

    public UnitGrowth(Node source)
    {
        groups = source.Children.ToDictionary(group => group.Word, group => group.ByWord());
        foreach (var line in groups["areas"].Values) areas.Add(line.Word, Area(line));
    }

    public IReadOnlyDictionary<string, CircleData> Areas => areas;

    public IReadOnlyDictionary<string, Node> Group(string name) => groups[name];

    /// <summary>Returns the id of the area that a weapon's attacks reach.</summary>
    public uint ReachOf(string weapon) => areas[groups["weapons"][weapon].Text("reach")].id;

    /// <summary>Creates a unit. The group contains its rarity, since players' units and enemies grow differently.</summary>
    public Unit Make(CastMember member, string group, int rare)
    {
        var rarity = Find(group, rare.ToString(), member);
        var weapon = Find("weapons", member.Weapon, member);
        var temper = Find("tempers", member.Temper, member);
        int picture = (int)member.FigureId;
        var unit = new Unit
        {
            id = member.Id, sameId = member.Id, charaNameId = member.Id,
            imageId = picture, cardImageId = picture, iconImageId = picture, cutInImageId = picture, gashaBgImageId = picture,
            criId = MovieStep.NameOf(member.Like ?? member.Key),
            langId = member.Title.Count > 0 ? member.TitleKey : "", langId2 = member.NameKey,
            attr = (int)member.Attribute, attr2 = (int)member.Second, type = 1, rare = rare,
            cost = (int)rarity.Number("cost", 0), price = (uint)rarity.Number("price", 0), mixExp = (uint)rarity.Number("exp", 0),
            trendPoint = (int)rarity.Number("worth", 0),
            exLimitMax = (ushort)(rarity.Numbers("levels").Length - 1), paramDatas = Ranges(rarity, weapon, temper, member.Level),
            circleNormalId = areas.TryGetValue(weapon.Text("reach"), out var area) ? area.id
                : throw weapon.Error("reach", $"{weapon.Text("reach")} isn't an area"),
            boneId = MotionBook.BodyOf(member.FigureId), attackBoneId = MotionBook.Attack, standBoneId = MotionBook.Stance,
            standbySkillId = MotionBook.Ready, standbySSkillId = MotionBook.Ready,
            charaTypes = [(uint)member.Home, 0, 0, 0, 0],
        };
        // Characters have voices of their own, and enemies share those of their temper.
        var (voice, takes) = member.Title.Count > 0 ? (member.Key, (string[])["_1", "_2"]) : (member.Temper, ["", ""]);
        (unit.attackVoice1, unit.attackVoice2) = ($"voice_{voice}_atk{takes[0]}", $"voice_{voice}_atk{takes[1]}");
        (unit.skillVoice, unit.sSkillVoice) = ($"voice_{voice}_ski", $"voice_{voice}_oug");
        SourcePlace.Remember(unit, new(Cast.Source, member.Line));
        return unit;
    }

    private Node Find(string group, string name, CastMember member) =>
        groups[group].TryGetValue(name, out var line) ? line : throw member.Error($"there is no {name} among the {group}");

    private static List<RangeUnitParamData> Ranges(Node rarity, Node weapon, Node temper, float first)
    {
        var ranges = new List<RangeUnitParamData>();
        float[] levels = rarity.Numbers("levels");
        foreach (float level in levels)
        {
            float from = ranges.Count == 0 ? 1 : levels[ranges.Count - 1] + 1;
            ranges.Add(new()
            {
                startLevel = (uint)from, endLevel = (uint)level, exp = new(ExpAt(from), ExpAt(level), 0),
                hp = Curve("hp"), atk = Curve("atk"), def = Curve("def"), defPvP = Curve("def"),
                l_hp = Curve("hp"), l_atk = Curve("atk"), l_def = Curve("def"), l_spe = Curve("speed"),
            });

            ExponentParam Curve(string value) => new(At(value, Math.Max(from, first)), At(value, level), (int)temper.Number("growth"));
        }
        return ranges;

        int At(string value, float level)
        {
            if (rarity.Numbers(value) is not { Length: 2 } ends) throw rarity.Error(value, $"{value} needs two numbers: at level 1, and at the first limit");
            float plain = ends[0] + (ends[1] - ends[0]) * (level - 1) / (levels[0] - 1);
            return (int)MathF.Round(plain * weapon.Number(value, 1) * temper.Number(value, 1));
        }
    }

    /// <summary>The experience from a level to the next.</summary>
    private static int ExpAt(float level) => (int)(30 + 10 * (level - 1));

    private static CircleData Area(Node line)
    {
        var (type, shape) = line.Settings.Keys.Select(key => (Array.IndexOf(["circle", "box", "cross", "ring"], key), key))
            .FirstOrDefault(shape => shape.Item1 >= 0, (-1, ""));
        if (type < 0) throw line.Error("an area is a circle, a box, a cross or a ring");
        float[] size = line.Numbers(shape);
        return new CircleData
        {
            id = (uint)line.Number("id"), name = line.Word, langId = $"area_{line.Word}", type = type, width = (int)size[0],
            param = type == 0 && size.Length < 2 ? 360 : (int)size[1], circleAngle = (int)line.Number("turn", 0),
            circleOffsetX = line.Has("off") ? (int)line.Numbers("off")[0] : 0, circleOffsetY = line.Has("off") ? (int)line.Numbers("off")[1] : 0,
            blowScalar = (int)line.Number("push", 0), blowProbability = (int)line.Number("chance", 0),
        }.From(line);
    }
}
