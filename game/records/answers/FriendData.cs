namespace Net;

public enum FriendStatus { None, Friend, Accept_Friend, Null, Not_Friend }

/// <summary>A friend, a request, a search result, a possible helper, a co-op room entry or a league opponent.</summary>
public partial class FriendData : PlayerData
{
    /// <summary>A <see cref="FriendStatus"/>.</summary>
    public uint friend_status;
    public DateTime hidden_date;
    public byte favorite_flag;
    /// <summary>The friend points for taking this player's unit along.</summary>
    public ushort add_friend_point = 5;
    public string comment, password;
    public int stageId, stageType;
    public uint missionId;
    public int maxPlayers, playerCount;
    /// <summary>Whether the helper is offered by the game itself, and whether only developers see it.</summary>
    public bool isManagementSupport, isDebugAssistant;
    public CharaData[] charas = [];

    public FriendData() => player_rank = 1;

    public FriendData(PlayerData player)
    {
        CopyFields(player);
        add_friend_point = 0;
    }

    public FriendData(MultiJoinPlayerData member) : base(member)
    {
        SetLeader(member.u_chara_multi[0]);
        add_friend_point = 0;
    }

    public FriendData(string playerName, CharaData leader) : this()
    {
        player_name = playerName;
        SetLeader(leader);
        add_friend_point = 0;
    }

    /// <param name="name">The unit's name. It isn't used, since the id identifies the unit.</param>
    [Offered]
    public FriendData(string name, uint chara_id, string playerName, ushort title, ushort ability_count, ushort level, ushort exlimit_count,
        ushort luck, ushort plus_a, ushort plus_s, ushort plus_sp,
        ushort rank, bool isManagement, byte grade)
    {
        (player_name, player_rank, rtpvp_title_id, rtpvp2_title_id, isManagementSupport) = (playerName, rank, title, title, isManagement);
        (this.chara_id, this.ability_count, chara_level, this.exlimit_count, this.luck, this.grade) = (chara_id, ability_count, level,
            exlimit_count, luck, grade);
        (this.plus_a, this.plus_s, this.plus_sp) = (plus_a, plus_s, plus_sp);
    }

    public FriendData(AssistantCharacter assistant)
    {
        player_name = assistant.playerName;
        player_rank = assistant.rank;
        last_access_date = last_login_date = in_date = DateTime.Now;
        chara_id = assistant.chara_id;
        chara_level = assistant.chara_level;
        ability_count = assistant.ability_count;
        luck = assistant.luck;
        plus_s = assistant.plus_s;
        plus_a = assistant.plus_a;
        plus_sp = assistant.plus_sp;
        exlimit_count = (ushort)assistant.exlimit_count;
        add_friend_point = (ushort)assistant.friend_point;
        rtpvp_title_id = rtpvp2_title_id = assistant.title_id;
        isManagementSupport = true;
        isDebugAssistant = assistant.isDebug;
    }

    public bool IsFriend() => friend_status == (uint)FriendStatus.Friend;

    /// <summary>Returns the leader as a unit. Its serial number marks it as a unit that the player doesn't own.</summary>
    public CharaData GetCharaData() => new(this) { chara_no = ulong.MaxValue };

    private void SetLeader(CharaData leader)
    {
        SetUnit(leader);
        growth_count = (ushort)leader.growth_count;
    }
}
