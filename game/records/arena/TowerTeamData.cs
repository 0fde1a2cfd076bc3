/// <summary>One of the player's three tower teams; a member of 0 is an empty place.</summary>
public class TowerTeamData
{
    public uint teamNo;
    public ulong member1CharaNo, member2CharaNo, member3CharaNo, member4CharaNo, member5CharaNo, member6CharaNo;

    public void Initialize() =>
        (teamNo, member1CharaNo, member2CharaNo, member3CharaNo, member4CharaNo, member5CharaNo, member6CharaNo) = (0, 0, 0, 0, 0, 0, 0);

    public bool ValidTeam() => (member1CharaNo | member2CharaNo | member3CharaNo | member4CharaNo | member5CharaNo | member6CharaNo) != 0;

    public TowerTeamData Clone() => (TowerTeamData)MemberwiseClone();
}
