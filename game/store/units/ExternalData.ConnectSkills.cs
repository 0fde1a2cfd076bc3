using System.Globalization;
using Net;

/// <summary>Bonds: skills that are active if a team has the right members.</summary>
public partial class ExternalData
{
    private const int ByAttribute = 2, ByAffiliation = 3;
    private const int EitherOfTwo = 2, NobodyWith = 3;

    public ConnectSkill GetConnectSkillData(uint id) => connectSkillDataList.Find(skill => skill.id == id);

    public string GetConnectSkillEffectString(uint id) => GetConnectSkillData(id) is { } skill ? Explain(skill.effectLangId, skill.secondScript) : "";

    public Unit[] ConnectSkillMatch(uint id, CharaData[] members) =>
        ConnectSkillMatch(id, Array.ConvertAll(members, member => GetUnit(member.chara_id, GameConfig.BattleMode.Normal)));

    public Unit[] ConnectSkillMatch(uint id, Unit[] members) => ConnectSkillMatch(GetConnectSkillData(id), members);

    /// <summary>Returns the members that activate the skill, or none if it isn't active. Places of the team may be empty.</summary>
    public Unit[] ConnectSkillMatch(ConnectSkill skill, Unit[] members)
    {
        if (members.Length < 2 || skill == null || skill.id == 0) return [];
        var wanted = skill.stateParamId.Split(',')
            .Select(text => uint.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : 0).Where(value => value != 0).ToArray();
        if (wanted.Length == 0) return [];

        var present = members.Where(member => member is { id: not 0 }).ToArray();
        var isFull = present.Length == members.Length;
        return skill.limited switch
        {
            EitherOfTwo => present.Length < 2 ? [] : present.Take(2).Where(Fits).ToArray(),
            NobodyWith => isFull && !present.Any(Fits) ? present : [],
            _ when wanted.Length == 1 => isFull && present.All(Fits) ? present : [],
            _ => present.Length >= 2 && IsWhole(Held(present[0]), Held(present[1]), wanted.Length) ? members : [],
        };

        bool Fits(Unit member) => HitStateCheck(wanted, ValuesOf(member, skill.stateType));

        List<uint> Held(Unit member) => AddParamIdListUnitDataCheck(wanted, ValuesOf(member, skill.stateType));
    }

    /// <summary>Whether a member has any of the required values. The first 0 ends the member's values.</summary>
    public static bool HitStateCheck(uint[] wanted, uint[] values) => AddParamIdListUnitDataCheck(wanted, values).Count > 0;

    /// <summary>Returns the required values that a member has.</summary>
    public static List<uint> AddParamIdListUnitDataCheck(uint[] wanted, uint[] values) =>
        wanted.Where(values.TakeWhile(static value => value != 0).Contains).ToList();

    /// <summary>Adds a member to the list if it has any of the required values.</summary>
    [Offered]
    public static bool AddBuddyUnitListDataCheck(uint[] wanted, uint[] values, Unit member, List<Unit> fitting)
    {
        if (!HitStateCheck(wanted, values)) return false;
        fitting.Add(member);
        return true;
    }

    /// <summary>Whether the skill can't become active any more after a member was checked.</summary>
    [Offered]
    public static bool MatchUnitCheck(uint[] wanted, List<Unit> fitting, List<uint> held) => wanted.Length == 1 ? fitting.Count == 0 : held.Count == 0;

    private static uint[] ValuesOf(Unit member, int stateType) => stateType switch
    {
        ByAttribute => [(uint)member.attr],
        ByAffiliation => member.charaTypes,
        _ => [member.circleNormalId],
    };

    /// <summary>
    /// Whether two members together have all required values: either one has all of them and the other has at least one, or both have equally many, but
    /// different ones.
    /// </summary>
    private static bool IsWhole(List<uint> first, List<uint> second, int wanted)
    {
        if (first.Count == 0 || second.Count == 0) return false;
        if (first.Count == wanted || second.Count == wanted) return true;
        if (first.Count != second.Count) return false;
        for (var i = 0; i < first.Count; i++)
        {
            if (first[i] != second[i]) continue;
            var shared = first[i];
            first.Remove(shared);
            second.Remove(shared);
        }
        return first.Count > 0 && second.Count > 0;
    }
}
