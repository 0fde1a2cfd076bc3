using Net;

/// <summary>The unit that developers add or change, shown above its values.</summary>
public sealed class DataPageAddCharaParam : Component
{
    public UISprite ground;
    public UnitIconBase icon;
    public UILabel title, facts;
    public RadarChart chart;
    /// <summary>The unit's level, and the number of its abilities.</summary>
    public HBar level;
    public GaugeCircle traits;
    public AbilityIconManager abilityIconMgr;

    private static readonly Color Usual = new(0.9647059f, 0.8980392f, 0.7294118f), League = new(1, 0.63529414f, 0.24313726f);

    private static ExternalData ed => ExternalData.instance;

    /// <summary>Returns the name of the values that are shown.</summary>
    public static string NameOf(bool isLeague) => isLeague ? "ターンウォルド武闘場ステータス" : "通常任務ステータス";

    /// <param name="master">The unit with the values to show: leagues have their own.</param>
    /// <param name="note">An additional text.</param>
    public void Show(Unit master, CharaData values, string note)
    {
        uint top = master.GetMaxLevel();
        long attack = master.GetAtk(values.chara_level) + values.plus_a, hp = master.GetHp(values.chara_level) + values.plus_s;
        bool isMaterial = !master.IsBattleUnit() && !Unit._IsAbilityUpUnit(master.type3);
        bool isLeague = master.mode == GameConfig.BattleMode.League;
        ground.color = isLeague ? League : Usual;
        icon.EditUnitData(values);
        title.text = $"ID:{master.id:D}  {ed.GetLanguageData(master.langId)}/{ed.GetLanguageData(master.langId2)}";
        string types = string.Join('・', master.charaTypes.TakeWhile(static type => type != 0).Select((_, place) => master.GetLeagueCharaTypeName(place)));
        facts.text = $"{NameOf(isLeague)}\n★{master.rare:D}  HP {Reach(master.GetHp, values.plus_s, GameConfig.rarePlusSValues)}\n" +
            $"攻 {Reach(master.GetAtk, values.plus_a, GameConfig.rarePlusAValues)}  速 {Reach(master.GetSpeed, values.plus_sp, GameConfig.rarePlusSPValues)}\n" +
            $"{master.GetRangeTypeName()}  {(types == "" ? "なし" : types)}\nコスト：{master.cost:D}  総コスト：{ed.getMaxTeamCost:D}\n{note}";
        level.value = (float)values.chara_level / top;
        traits.viewBlock = (int)values.ability_count;
        abilityIconMgr.SetMember(master, values.ability_count);
        chart.RadarChart_Input((int)attack, (int)hp, master.CanBattle ? Math.Min(70, ed.GetCircleData(master.circleNormalId).width / 5) : 0,
            (int)values.luck, master.cost);

        // For a unit that the player has, the value at its current level is shown.
        string Reach(Func<uint, int> of, uint plus, Dictionary<int, uint> most) => isMaterial ? "1/1" : values.chara_no != 0 ? $"{of(values.chara_level)}/{of(top)}"
            : $"{of(values.chara_level) + plus}/{of(top) + most.GetValueOrDefault(master.rare)}";
    }

    /// <summary>Shows or hides the chart, which would cover a long text.</summary>
    public void OnclickRadarChart_ON_OFF() => chart.sceneObject.SetActive(!chart.sceneObject.isActiveSelf);
}
