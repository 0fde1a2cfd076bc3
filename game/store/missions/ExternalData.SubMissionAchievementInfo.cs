using static GameConfig;

public partial class ExternalData
{
    /// <summary>The progress of the current battle towards the mission's goals.</summary>
    public SubMissionAchievementInfo subMissionAchievementInfo = new([]);

    /// <summary>The ids of the goals that were reached in the battle.</summary>
    public List<uint> getSubMissionAchievements => subMissionAchievementInfo?.getSubMissionAchievements ?? [];

    /// <summary>Counts the events of a battle that the goals depend on.</summary>
    public class SubMissionAchievementInfo
    {
        public OrderedDictionary<SubMissionConditionType, int> subMissionValues = new();
        public List<SubMissionDetail> subMissionInfoList;

        public SubMissionAchievementInfo(List<SubMissionInfo> goals)
        {
            subMissionInfoList = goals.ConvertAll(goal => new SubMissionDetail((SubMissionConditionType)goal.state, goal));
            foreach (var goal in subMissionInfoList) subMissionValues.TryAdd(goal.type, 0);
        }

        public void AddAchievementValue(SubMissionConditionType type, int amount) =>
            SetAchievementValue(type, GetAchievementValue(type) + amount);

        public void SetAchievementValue(SubMissionConditionType type, int value)
        {
            if (subMissionValues.ContainsKey(type)) subMissionValues[type] = value;
        }

        public void SetAchievementMaxValue(SubMissionConditionType type, int value) =>
            SetAchievementValue(type, Math.Max(GetAchievementValue(type), value));

        public int GetAchievementValue(SubMissionConditionType type) => subMissionValues.GetValueOrDefault(type);

        /// <summary>The ids of the reached goals.</summary>
        public List<uint> getSubMissionAchievements =>
            subMissionInfoList.Where(IsCondition).Select(goal => (uint)goal.info.id).Distinct().ToList();

        public bool IsCondition(SubMissionDetail goal) => subMissionValues.TryGetValue(goal.type, out int value) && goal.type switch
        {
            SubMissionConditionType.TypeLimited or SubMissionConditionType.AttrLimited or SubMissionConditionType.SetCharaCount
                or SubMissionConditionType.Affiliation or SubMissionConditionType.Max => false,
            SubMissionConditionType.TeamCost => IsSign(goal, instance.getCurrentTeamCost),
            SubMissionConditionType.CharaCost => Party().All(unit => IsSign(goal, unit.master.GetCostWithAbility(unit.chara))),
            SubMissionConditionType.MultiPlay => instance.getMultiPlayerList.Count > 0,
            SubMissionConditionType.Sex =>
                Known(instance.getCurrentTeamAddFriendCharaDatas).All(unit => unit.master.sex == goal.info.value),
            _ => IsSign(goal, value),
        };

        /// <param name="s">The required value.</param>
        /// <param name="v">The value that was reached.</param>
        public static bool IsSign(SubMissionSignType sign, int s, int v) => sign switch
        {
            SubMissionSignType.Same => v == s,
            SubMissionSignType.UnderMore => v < s,
            SubMissionSignType.TopMore => v > s,
            SubMissionSignType.LessThan => v <= s,
            SubMissionSignType.OrMore => v >= s,
            _ => false,
        };

        public static bool IsSign(int sign, int s, int v) => IsSign((SubMissionSignType)sign, s, v);

        private static bool IsSign(SubMissionDetail goal, int value) => IsSign(goal.info.sign, goal.info.value, value);

        private static IEnumerable<(Net.CharaData chara, Unit master)> Party() =>
            Known(instance.battleMode == BattleMode.Multi ? instance.getMultiTeamCharaData : instance.getCurrentTeamCharaDatas);

        private static IEnumerable<(Net.CharaData chara, Unit master)> Known(IEnumerable<Net.CharaData> party) =>
            party.Where(chara => chara != null).Select(chara => (chara, instance.GetMaster(chara.chara_id))).Where(unit =>
                unit.Item2.id != 0);

        public sealed record SubMissionDetail(SubMissionConditionType type, SubMissionInfo info);
    }
}
