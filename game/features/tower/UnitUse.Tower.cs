/// <summary>Units that can climb the tower. A unit can only be in one of the teams, but may move to another.</summary>
public sealed partial class UnitUse
{
    private const int TowerPlaces = 6;

    public static readonly UnitUse
        TowerPlace = new()
        {
            withoutOrders = ExternalData.disableButtonsAtMission,
            decide = static look =>
            {
                look.ChooseOne(ed.GetTowerTeamContainsCharacter(look.charaNo) > 0, "common_name_561");
                look.isSelectable = look.unit.CanBattle;
            },
        },
        TowerTeam = new()
        {
            withoutOrders = ExternalData.disableButtonsAtMission,
            decide = static look =>
            {
                int team = ed.GetTowerTeamContainsCharacter(look.charaNo);
                look.ChooseTeam(TowerPlaces);
                if (look.isSelecter && team > 0 && team != ed.currentTowerTeamNo)
                    (look.isUsing, look.isGrey, look.use) = (true, true, ed.GetLanguageData("common_name_561"));
            },
        };
}
