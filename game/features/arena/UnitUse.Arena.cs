/// <summary>Units that can fight in the arena, and those of opponents.</summary>
public sealed partial class UnitUse
{
    private const int ArenaPlaces = 3;

    public static readonly UnitUse
        ArenaPlace = new()
        {
            withoutOrders = ExternalData.disableButtonsAtMission,
            decide = static look => look.ChooseOne(ed.IsExsistCurrentPvPTeamMember(look.charaNo), "common_name_55"),
        },
        ArenaTeam = new() { withoutOrders = ExternalData.disableButtonsAtMission, decide = static look => look.ChooseTeam(ArenaPlaces) },
        CarriedInArena = new() { isCarried = true, decide = static look => look.isLongPress = false },
        Opponents = new()
        {
            decide = static look =>
            {
                look.Rest();
                look.isSelectable = false;
            },
        };
}
