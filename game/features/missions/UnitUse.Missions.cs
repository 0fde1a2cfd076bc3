/// <summary>Units that can take part in missions.</summary>
public sealed partial class UnitUse
{
    private const int MissionPlaces = 5;

    public static readonly UnitUse
        MissionPlace = new()
        {
            showsNew = true, withoutOrders = ExternalData.disableButtonsAtMission,
            decide = static look =>
            {
                look.ChooseOne(ed.IsExsistCurrentTeamMember(look.charaNo), "comnon_name_477");
                if (!look.isGrey && ed.IsLocationChangeCostOver(look.unit.GetCostWithAbility(look.chara))) look.Refuse(isCostOver: true);
            },
        },
        MissionTeam = new()
        {
            showsNew = true, withoutOrders = ExternalData.disableButtonsAtMission,
            decide = static look => look.ChooseTeam(MissionPlaces, ed.IsLocationChangeCostOverMulti(look.unit.GetCostWithAbility(look.chara))),
        },
        // the team on the page with a mission's goals
        Goals = new() { decide = static look => look.isFriend = !look.isOpen };
}
