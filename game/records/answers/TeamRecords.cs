namespace Net;

/// <summary>A unit that is spent or sold: by serial number, or by id and count where the kind stacks.</summary>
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

/// <summary>An entry of the picture book.</summary>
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

/// <summary>One of the player's teams. Of each kind one is the current one.</summary>
public abstract class CharaTeam : ServerRecord
{
    public uint team_no;
    public byte main_team_flag;

    /// <summary>By their places; 0 in an empty one.</summary>
    public abstract ulong[] members { get; }
}

public static class CharaTeams
{
    /// <summary>Null without any.</summary>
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

/// <summary>The most compact entry: number, level, unit id, skill level, ability level, count.</summary>
public class UnitData : ServerRecord
{
    public int no, lv, cid, slv, alv, cnt;
}
