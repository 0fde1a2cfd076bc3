using System.Text;
using static GameConfig;

public partial class ExternalData
{
    /// <summary>Adds up rewards that are received together, and tells of them in one text.</summary>
    public class ReceiveRewardData
    {
        private const string Times = "common_name_463";

        private readonly OrderedDictionary<uint, int> units = new(), gem_limited = new(), g_ticket = new(), lottery = new();
        private int jewel, coin, fp, gemNormal, gemRare, gemSpecial, battleSkipBill;

        public void AddReward(DadododAchievementsReward reward)
        {
            if (reward == null) return;
            foreach (var unit in reward.units) AddRewardItem(units, unit.unitId, unit.unitNum);
            AddRewardItem(gem_limited, reward.gem_limited_id, (int)reward.gem_limited_num);
            AddRewardItem(g_ticket, reward.g_ticket_id, (int)reward.g_ticket_num);
            AddRewardItem(lottery, reward.lottery_id, (int)reward.lottery_num);
            battleSkipBill += reward.battleSkipBill;
            jewel += reward.jewel;
            gemSpecial += reward.gemSpecial;
            gemRare += reward.gemRare;
            gemNormal += reward.gemNormal;
            coin += reward.coin;
            fp += reward.fp;
        }

        public string GetMessage() => GetPanelMissionRewardMessage(Times);

        /// <param name="symbolLanguageId">The text between a name and its number.</param>
        public string GetPanelMissionRewardMessage(string symbolLanguageId)
        {
            var text = new StringBuilder();
            AddAll(PresentItemType.GashaTicket, g_ticket);
            AddAll(PresentItemType.LotteryTicket, lottery);
            Add(PresentItemType.BattleSkipBill, battleSkipBill);
            Add(PresentItemType.Jewel, jewel);
            Add(PresentItemType.Gem_Special, gemSpecial);
            Add(PresentItemType.Gem_Rare, gemRare);
            Add(PresentItemType.Gem, gemNormal);
            Add(PresentItemType.Coin, coin);
            Add(PresentItemType.FriendPoint, fp);
            AddAll(PresentItemType.Gem_Limited, gem_limited);
            AddAll(PresentItemType.Charactor, units);
            return text.ToString();

            void Add(PresentItemType kind, int count, uint id = 0) => text.Append(GetPanelMissionItemMessage(kind, symbolLanguageId, count, id));

            void AddAll(PresentItemType kind, OrderedDictionary<uint, int> items)
            {
                foreach (var (id, count) in items) Add(kind, count, id);
            }
        }

        public static string GetItemMessage(PresentItemType kind, int count, uint id) => GetPanelMissionItemMessage(kind, Times, count, id);

        public static string GetPanelMissionItemMessage(PresentItemType kind, string symbolLanguageId, int count, uint id) =>
            count < 1 ? "" : $"{instance.GetItemLanguage((uint)kind, id)} {instance.GetLanguageData(symbolLanguageId)}{count}\n";

        private static void AddRewardItem(OrderedDictionary<uint, int> items, uint id, int count)
        {
            if (id != 0 && count > 0) items[id] = items.GetValueOrDefault(id) + count;
        }
    }
}
