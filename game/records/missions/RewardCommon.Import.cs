/// <summary>Reads a reward from a table whose columns are separated by tabs and named in the first line.</summary>
public partial class RewardCommon
{
    private static readonly Dictionary<string, Action<RewardCommon, string>> Columns = new()
    {
        ["name"] = (reward, cell) => reward.name = cell,
        ["langId"] = (reward, cell) => reward.langId = cell,
        ["title"] = (reward, cell) => reward.title = cell,
        ["langId2"] = (reward, cell) => reward.langId2 = cell,
        ["jewel"] = (reward, cell) => reward.jewel = int.Parse(cell),
        ["coin"] = (reward, cell) => reward.coin = int.Parse(cell),
        ["fp"] = (reward, cell) => reward.fp = int.Parse(cell),
        ["nor_gem"] = (reward, cell) => reward.gemNormal = int.Parse(cell),
        ["rare_gem"] = (reward, cell) => reward.gemRare = int.Parse(cell),
        ["sp_gem"] = (reward, cell) => reward.gemSpecial = int.Parse(cell),
        ["g_ticket_id"] = (reward, cell) => reward.g_ticket_id = uint.Parse(cell),
        ["g_ticket_num"] = (reward, cell) => reward.g_ticket_num = uint.Parse(cell),
        ["gem_limited_id"] = (reward, cell) => reward.gem_limited_id = uint.Parse(cell),
        ["gem_limited_num"] = (reward, cell) => reward.gem_limited_num = uint.Parse(cell),
    };

    /// <summary>The columns of each unit. The unit's number, starting with 0, follows the column's name.</summary>
    private static readonly Dictionary<string, Action<Unit, string>> UnitColumns = new()
    {
        ["unit"] = (unit, cell) => unit.unitId = uint.Parse(cell),
        ["ulv"] = (unit, cell) => unit.unitLv = uint.Parse(cell),
        ["unum"] = (unit, cell) => unit.unitNum = int.Parse(cell),
        ["ability"] = (unit, cell) => unit.ability = int.Parse(cell),
        ["plus_s"] = (unit, cell) => unit.plus_s = int.Parse(cell),
        ["plus_a"] = (unit, cell) => unit.plus_a = int.Parse(cell),
        ["plus_d"] = (unit, cell) => unit.plus_d = int.Parse(cell),
        ["plus_sp"] = (unit, cell) => unit.plus_sp = int.Parse(cell),
        ["luck"] = (unit, cell) => unit.luck = int.Parse(cell),
    };

    /// <summary>Stops at the first cell that can't be read, reports an error, and leaves out the units.</summary>
    public static DadododAchievementsReward Import(string text, List<string> errors)
    {
        var reward = new DadododAchievementsReward();
        var units = NewUnits(reward.units.Length);
        foreach (var (line, cells) in TabSheet.Read(text))
        foreach (var (column, cell) in cells)
        {
            if (Set(reward, units, column, cell)) continue;
            errors.Add($"報酬データ「{column}」のカラムに「{cell}」をインポートすることができませんでした\n報酬データのインポートを終了します({line}行目)\n");
            return reward;
        }
        reward.units = units;
        return reward;
    }

    private static bool Set(RewardCommon reward, Unit[] units, string column, string cell)
    {
        try
        {
            if (Columns.TryGetValue(column, out var set)) set(reward, cell);
            else if (column != "" && column[^1] is >= '0' and <= '3' && UnitColumns.TryGetValue(column[..^1], out var setUnit))
            {
                setUnit(units[column[^1] - '0'], cell);
            }
            return true;
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            return false;
        }
    }
}
