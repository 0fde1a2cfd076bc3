/// <summary>What a battle has brought.</summary>
public partial class BattleResultPageManager : ManagerPageBase
{
    public static void TransitToResultGuestReward(ExternalData.MissionResultData result) { }
}
