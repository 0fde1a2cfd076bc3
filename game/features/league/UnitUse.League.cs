using static InfiniteScrollItemBase;

/// <summary>The units that can fight in the league, and the opponents' units.</summary>
public sealed partial class UnitUse
{
    private const int LeaguePlaces = 6;

    public static readonly UnitUse
        LeaguePlace = new()
        {
            withoutOrders = ExternalData.disableButtonsAtLeague,
            decide = static look => look.ChooseOne(ed.IsExsistCurrentLeagueTeamMember(look.charaNo), "common_name_633"),
        },
        LeagueTeam = new() { withoutOrders = ExternalData.disableButtonsAtLeague, decide = static look => look.ChooseTeam(LeaguePlaces) },
        Rivals = new() { decide = static look => look.LookAt(), choose = ShowKind, findLabel = static () => SortType.Level };
}
