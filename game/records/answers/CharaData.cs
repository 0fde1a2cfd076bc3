namespace Net;

/// <summary>A unit that the player owns, or a unit placed in a team.</summary>
public class CharaData : CharaUnitData
{
    /// <summary>The server's serial number of this unit, which is also its key in the player's list of units.</summary>
    public ulong chara_no;
    public uint chara_exp;
    public uint growth_count;
    public byte favorite_flag;

    public CharaData() { }

    public CharaData(CharaUnitData unit) : base(unit) { }

    public CharaData(RewardCommon.Unit reward) : base(reward) { }

    public CharaData(Unit master) : base(master) { }

    public CharaData(uint id) : base(id) { }

    public CharaData(ItemPackageData package) : base(package) { }

    public CharaData(CharaData source) : base(source)
    {
        chara_no = source.chara_no;
        chara_exp = source.chara_exp;
        growth_count = source.growth_count;
        favorite_flag = source.favorite_flag;
    }

    public CharaData(FriendData friend) : base(friend)
    {
        growth_count = friend.growth_count;
        favorite_flag = friend.favorite_flag;
    }

    public CharaData(PvPOopponentData opponent) : base(opponent) => growth_count = opponent.growth_count;

    public CharaData Clone() => (CharaData)MemberwiseClone();
}
