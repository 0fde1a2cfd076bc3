using Net;
using static SelectGashaData;

/// <summary>The bonus units that a draw can give. Before drawing, the player is told if their campaign has ended or will end soon.</summary>
public partial class ExternalData
{
    private static readonly TimeSpan BetweenTokkouNotices = TimeSpan.FromDays(1);

    /// <summary>The bonus units of the draws that are paid with tickets, and of all others.</summary>
    public OrderedDictionary<uint, GashaEmissionTokkouInfo> TokkouListTicketGasha = new(), TokkouListRareGasha = new();

    /// <summary>The bonus units that a draw's page names, and the stages where they count.</summary>
    public class GashaEmissionTokkouInfo
    {
        private readonly List<uint> emissionCharaIds = [], invalidTokkouCharaIds = [];
        private readonly List<TokkouCharaWithStage> validTokkouCharas = [];

        public GashaEmissionTokkouInfo() { }

        public GashaEmissionTokkouInfo(List<uint> charaIds) => SetCharaIdList(charaIds);

        public void SetCharaIdList(List<uint> charaIds)
        {
            var units = instance.GetTokkouStageInChara();
            foreach (uint id in charaIds.Distinct().ToList())
            {
                if (units.Find(unit => unit.unit.id == id) is { } unit) AddValid(unit);
                else if (!invalidTokkouCharaIds.Contains(id)) invalidTokkouCharaIds.Add(id);
                if (!emissionCharaIds.Contains(id)) emissionCharaIds.Add(id);
            }
        }

        public bool IsExistTokkou() => emissionCharaIds.Count > 0;

        public bool IsContainIdTokkouChara(uint charaId) => emissionCharaIds.Contains(charaId);

        [Offered]
        public void UpdateTokkouInfo()
        {
            validTokkouCharas.Clear();
            invalidTokkouCharaIds.Clear();
            SetCharaIdList(emissionCharaIds);
        }

        /// <summary>Returns whether a unit has lost a stage. New stages are stored without a notice.</summary>
        public bool IsChangeTokkouCharaInGasha()
        {
            var units = instance.GetTokkouStageInChara();
            foreach (var unit in units)
                if (invalidTokkouCharaIds.Remove(unit.unit.id)) AddValid(unit);
            for (int i = 0; i < validTokkouCharas.Count; i++)
            {
                var known = validTokkouCharas[i];
                if (units.Find(unit => unit.unit.id == known.unit.id) is not { } unit || known.IsExistEndTokkouStageId(unit.stages)) return true;
                validTokkouCharas[i] = unit;
            }
            return false;
        }

        /// <summary>Returns the lost stages, each in a line with its units.</summary>
        public string TellEnded()
        {
            var units = instance.GetTokkouStageInChara();
            return Tell(known => known.FindEnded(units.Find(unit => unit.unit.id == known.unit.id)?.stages ?? []), static _ => "");
        }

        /// <summary>Returns the stages that will be lost soon, each in a line with its units and its end.</summary>
        public string TellEnding() => Tell(static unit => unit.stages.FindAll(static stage => IsSoon(stage.endDate)), static end => $"\n{instance.GetTokkouEnd(end)}");

        private string Tell(Func<TokkouCharaWithStage, List<TokkouStageInChara>> find, Func<DateTime, string> tellEnd) =>
            string.Join('\n', validTokkouCharas.SelectMany(known => find(known).Select(stage => (stage: stage.tokkouStageData.stageName, stage.endDate, unit: known.unit.id)))
                .Distinct().GroupBy(static told => (told.stage, told.endDate), static told => instance.GetUnitCodeNameLanguageData(told.unit))
                .Select(told => $"{instance.GetLanguageData(told.Key.stage)}: "
                    + $"{string.Join(instance.GetLanguageData("list_comma"), told)}{tellEnd(told.Key.endDate)}"));

        /// <summary>Whether a campaign ends soon.</summary>
        public bool IsExistEndTokkouNotice() => validTokkouCharas.Count > 0 && IsSoon(validTokkouCharas.Min(unit => unit.GetPreviousLimitTokkokuTime()));

        private static bool IsSoon(DateTime end) =>
            (end - TimeUtility.GetNow()).TotalSeconds is > 0 and var left && left < instance.playerParamInfo.gashaEndTokkouNotice;

        private void AddValid(TokkouCharaWithStage unit)
        {
            if (!validTokkouCharas.Exists(known => known.unit.id == unit.unit.id)) validTokkouCharas.Add(unit);
        }
    }

    public partial class TokkouCharaWithStage
    {
        /// <summary>Whether a stage is missing in the new list.</summary>
        public bool IsExistEndTokkouStageId(List<TokkouStageInChara> now) => FindEnded(now).Count > 0;

        public List<TokkouStageInChara> FindEnded(List<TokkouStageInChara> now) =>
            stages.FindAll(old => !now.Exists(stage => stage.tokkouStageData.id == old.tokkouStageData.id));
    }

    // ---- queries of the pages -----------------------------------------------------------------------------------

    public void SetGashaTokkouInfo(uint gashaId, GashaType type)
    {
        if (type is GashaType.None or GashaType.Friend or GashaType.Tutorial) return;
        if (type != GashaType.Ticket)
        {
            if (nm.startUpData?.m_gasha_rare?.GetValueOrDefault($"{gashaId}") is { } rare) TokkouListRareGasha[gashaId] = new(rare.GetTokkouCharaIds());
            return;
        }
        if (nm.startUpData?.m_gasha_g_ticket?.GetValueOrDefault($"{gashaId}") is not { } ticket) return;
        TokkouListTicketGasha[gashaId] = new(ticket.GetTokkouCharaIds());
        if (ticket.gasha_rare_id != 0) TokkouListRareGasha[ticket.gasha_rare_id] = new(ticket.GetTokkouCharaIds());
    }

    public OrderedDictionary<uint, GashaEmissionTokkouInfo> GetGashaTokkouList(GashaType type) => type switch
    {
        GashaType.None or GashaType.Friend or GashaType.Tutorial => new(),
        GashaType.Ticket => TokkouListTicketGasha,
        _ => TokkouListRareGasha,
    };

    public bool IsChangeTokkou(GashaType type, uint gashaId) =>
        GetGashaTokkouList(type).GetValueOrDefault(gashaId) is { } units && units.IsExistTokkou() && units.IsChangeTokkouCharaInGasha();

    public List<uint> GetLatestValidTokkouCharaIds() => GetTokkouStageInChara().ConvertAll(unit => unit.unit.id);

    /// <summary>
    /// Returns whether the player has to be told that a campaign ends. If so, the time is stored, so that the notice appears once a day for each draw.
    /// </summary>
    public bool IsOpenEndTokkouNoticeDialog(SelectGashaData gasha)
    {
        var type = (GashaType)gasha.gasha_type;
        if (isViewTokkouTermDialog || GetGashaTokkouList(type).GetValueOrDefault(gasha.gasha_id) is not { } units) return false;
        if (!units.IsExistTokkou() || !units.IsExistEndTokkouNotice()) return false;
        string key = type switch
        {
            GashaType.Ticket when gasha.gasha_id != 0 => $"t{gasha.gasha_id}",
            GashaType.DailyFree when gasha.gasha_free_id != 0 => $"d{gasha.gasha_free_id}",
            GashaType.Stepup when gasha.gasha_stepup_id != 0 => $"s{gasha.gasha_stepup_id}",
            _ => $"{gasha.gasha_id}",
        };
        var now = TimeUtility.GetNow();
        if (!IsOneDayElapsed(now - userInfo.GetGashaEndTokkouNotice(key, now - BetweenTokkouNotices))) return false;
        userInfo.SetGashaEndTokkouNotice(key, now);
        return true;
    }

    public static bool IsOneDayElapsed(TimeSpan time) => time >= BetweenTokkouNotices;
}
