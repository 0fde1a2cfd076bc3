namespace Net;

public class AchievementData : ServerRecord
{
    public const string daily_date_default = "0000-00-00", expire_date_default = "9999-12-31 23:59:59", daily_date_format = "yyyy-MM-dd";

    public uint achievement_id;
    /// <summary>The day that a daily task belongs to.</summary>
    public string daily_date = daily_date_default;
    public uint counter;
    public byte achieved_flag, send_flag;
    public string expire_date = expire_date_default;
}

/// <summary>Identifies a task. A daily one has a different key on each day.</summary>
public class AchievementKeyData : ServerRecord
{
    public uint achievement_id;
    public string daily_date = AchievementData.daily_date_default;

    public AchievementKeyData() { }

    public AchievementKeyData(uint achievement_id, string daily_date)
    {
        this.achievement_id = Math.Max(achievement_id, 1);
        this.daily_date = daily_date;
    }

    public AchievementKeyData(uint achievement_id, bool isDaily)
        : this(achievement_id, isDaily ? Today : AchievementData.daily_date_default) { }

    private static string Today => TimeUtility.GetNow().ToString(AchievementData.daily_date_format);
}

public class AchievementListData : ServerRecord
{
    public OrderedDictionary<string, OrderedDictionary<string, AchievementData>> u_achievement = new();
}

/// <summary>The reward received for a task.</summary>
public class AchievementEventInfoData : ServerRecord
{
    public uint achievement_id;
    public string daily_date;
    public EventInfoData info = new();
}

/// <summary>When a task is open, and the page on which it can be done.</summary>
public class AchievementOpenData : ServerRecord
{
    public uint achievement_open_id;
    public int achievement_id;
    public string weeks = "", hours = "", scene = "", url = "";
    public uint sort_no;
    public DateTime op_date, ed_date;
}
