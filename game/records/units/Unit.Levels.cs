using Net;

public partial class Unit
{
    /// <summary>The kind of battle for which the record is used. The league has its own curves.</summary>
    public GameConfig.BattleMode mode { get; private set; } = GameConfig.BattleMode.Normal;

    private bool isLeague => mode == GameConfig.BattleMode.League;

    /// <summary>Returns the level range after the given number of limit breaks.</summary>
    public RangeUnitParamData GetParamData(int exLimitCount) =>
        paramDatas.Count == 0 ? new() : paramDatas[Math.Clamp(exLimitCount, 0, paramDatas.Count - 1)];

    public RangeUnitParamData GetParamData(CharaData chara) => GetParamData(chara.exlimit_count);

    public RangeUnitParamData GetLastParamData() => paramDatas.LastOrDefault() ?? new();

    /// <summary>Returns the first range that includes the level, or the last range.</summary>
    public RangeUnitParamData GetParameter(uint level) => paramDatas.Find(range => range.endLevel >= level) ?? GetLastParamData();

    public int GetParameter(Func<RangeUnitParamData, ExponentParam> selector, uint level)
    {
        var range = GetParameter(level);
        return GetPowerValue(selector(range), range.endLevel - range.startLevel + 1, level - range.startLevel + 1, expRound);
    }

    public static int GetPowerValue(ExponentParam curve, uint maxLevel, uint level, int round) =>
        new Exponent(curve.GetS(), curve.GetE(), maxLevel, curve.GetP(), 1, round, true).GetValue(level);

    public int GetExp(uint level) => GetParameter(range => range.exp, level);

    public int GetHp(uint level) => isLeague ? GetLeagueHp(level) : GetParameter(range => range.hp, level);

    public int GetAtk(uint level) => isLeague ? GetLeagueAtk(level) : GetParameter(range => range.atk, level);

    public int GetDef(uint level) => GetParameter(range => isLeague ? range.l_def : range.def, level);

    public int GetDefPvP(uint level) => GetParameter(range => range.defPvP, level);

    public int GetSpeed(uint level) => GetParameter(range => range.l_spe, level);

    public int GetLeagueHp(uint level) => GetParameter(range => range.l_hp, level);

    public int GetLeagueAtk(uint level) => GetParameter(range => range.l_atk, level);

    public uint GetMaxLevel() => GetMaxLevel(exLimitMax);

    public uint GetMaxLevel(int exLimitCount) => GetParamData(exLimitCount).endLevel;

    public uint GetMaxLevel(CharaUnitData chara) => GetMaxLevel(chara.exlimit_count);

    public bool IsExLimitEnabled() => exLimitMax != 0;

    public bool IsExLimitEnabled(int exLimitCount) => exLimitCount < exLimitMax;

    public bool IsExLimitEnabled(CharaData chara) => IsExLimitEnabled(chara.exlimit_count);
}
