namespace Net;

/// <summary>A unit that is used up or sold. It is identified by its serial number, or by id and count if units of its kind are only counted.</summary>
public class CharaMaterialData : ServerRecord
{
    public uint chara_id;
    public uint num;
    public ulong chara_no;

    public CharaMaterialData() { }

    public CharaMaterialData(uint chara_id, uint num)
    {
        this.chara_id = chara_id;
        this.num = num;
    }
}

/// <summary>An entry of the album.</summary>
public class CharaBookData : ServerRecord
{
    public uint chara_id;
    public byte get_flag;

    public CharaBookData() { }

    public CharaBookData(uint chara_id, byte get_flag)
    {
        this.chara_id = chara_id;
        this.get_flag = get_flag;
    }
}

/// <summary>One of the player's teams. There is one current team for each kind of battle.</summary>
public abstract class CharaTeam : ServerRecord
{
    public uint team_no;
    public byte main_team_flag;

    /// <summary>The members by place, with 0 for an empty place.</summary>
    public abstract ulong[] members { get; }
}

public static class CharaTeams
{
    /// <summary>Returns the current team. Null if there is none.</summary>
    public static T Current<T>(this OrderedDictionary<string, T> teams) where T : CharaTeam =>
        teams?.Values.FirstOrDefault(static team => team.main_team_flag != 0);
}

public class CharaTeamMissionData : CharaTeam
{
    public ulong member1_chara_no, member2_chara_no, member3_chara_no, member4_chara_no, member5_chara_no;

    public override ulong[] members => [member1_chara_no, member2_chara_no, member3_chara_no, member4_chara_no, member5_chara_no];

    public CharaTeamMissionData Clone() => (CharaTeamMissionData)MemberwiseClone();
}

public class CharaTeamPvPData : CharaTeam
{
    public ulong member1_chara_no, member2_chara_no, member3_chara_no;

    public override ulong[] members => [member1_chara_no, member2_chara_no, member3_chara_no];

    public CharaTeamPvPData Clone() => (CharaTeamPvPData)MemberwiseClone();
}

public class CharaTeamLeagueData : CharaTeam
{
    public ulong member1_chara_no, member2_chara_no, member3_chara_no, member4_chara_no, member5_chara_no, member6_chara_no;

    public override ulong[] members => [member1_chara_no, member2_chara_no, member3_chara_no, member4_chara_no, member5_chara_no, member6_chara_no];

    public CharaTeamLeagueData Clone() => (CharaTeamLeagueData)MemberwiseClone();
}

public class PvPMemberCharaData : CharaUnitData
{
    public ulong member_no;

    public PvPMemberCharaData() { }

    public PvPMemberCharaData(CharaUnitData unit) : base(unit) { }

    public PvPMemberCharaData(RewardCommon.Unit reward) : base(reward) { }

    public PvPMemberCharaData(Unit master) : base(master) { }

    public PvPMemberCharaData(uint id) : base(id) { }

    public PvPMemberCharaData(ItemPackageData package) : base(package) { }
}

public class PvPOopponentCharaData : CharaUnitData
{
    public ulong chara_no;

    public PvPOopponentCharaData() { }

    public PvPOopponentCharaData(CharaUnitData unit) : base(unit) { }

    public PvPOopponentCharaData(RewardCommon.Unit reward) : base(reward) { }

    public PvPOopponentCharaData(Unit master) : base(master) { }

    public PvPOopponentCharaData(uint id) : base(id) { }

    public PvPOopponentCharaData(ItemPackageData package) : base(package) { }
}

public class OpponentCharaListData : ServerRecord
{
    public ulong chara_no;
    public uint chara_id, chara_level, skill_level, ability_count;
}

/// <summary>A unit in its most compact form: number, level, unit id, skill level, ability level, count.</summary>
public class UnitData : ServerRecord
{
    public int no, lv, cid, slv, alv, cnt;
}
