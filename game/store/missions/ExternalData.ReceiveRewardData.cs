using Net;
using static GameConfig;

public partial class ExternalData
{
    /// <summary>Adds up rewards that are received together, and lists them in one text.</summary>
    public class ReceiveRewardData
    {
        private const string Times = "common_name_463";

        private readonly OrderedDictionary<(PresentItemType type, uint id), int> items = [];

        public void AddReward(DadododAchievementsReward reward)
        {
            if (reward != null) AddRewards(BoxData.GetConvertRewardDataToBoxData(reward));
        }

        public void AddRewards(List<BoxData> rewards)
        {
            foreach (var item in rewards) items[(item.ItemType, item.SeqId)] = items.GetValueOrDefault((item.ItemType, item.SeqId)) + (int)item.num;
        }

        public string GetMessage() => GetPanelMissionRewardMessage(Times);

        /// <param name="symbolLanguageId">The text between a name and its number.</param>
        public string GetPanelMissionRewardMessage(string symbolLanguageId) => string.Concat(items
            .OrderBy(static item => ItemKind.Of(item.Key.type).rarity).ThenByDescending(static item => ItemKind.Of(item.Key.type).worth)
            .Select(item => GetPanelMissionItemMessage(item.Key.type, symbolLanguageId, item.Value, item.Key.id)));

        [Offered]
        public static string GetItemMessage(PresentItemType kind, int count, uint id) => GetPanelMissionItemMessage(kind, Times, count, id);

        public static string GetPanelMissionItemMessage(PresentItemType kind, string symbolLanguageId, int count, uint id) =>
            count < 1 ? "" : $"{instance.GetItemLanguage((uint)kind, id)} {instance.GetLanguageData(symbolLanguageId)}{count:#,0}\n";
    }
}
