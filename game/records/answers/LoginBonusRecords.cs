namespace Net;

/// <summary>The reward for a number of consecutive logins.</summary>
public class LoginBonusContinuityData : ServerRecord
{
    public ushort loginbonus_continuity_id, login_count;
    public string item_package = "";
    public DateTime op_date, ed_date;

    public LoginBonusContinuityData() { }

    public LoginBonusContinuityData(IDictionary<string, object> values) => Read(values);
}

public class LoginBonusTotalData : ServerRecord
{
    public ushort loginbonus_total_id, login_count;
    public string item_package = "";
    public DateTime op_date, ed_date;

    public LoginBonusTotalData() { }

    public LoginBonusTotalData(IDictionary<string, object> values) => Read(values);
}

/// <summary>A gift that the player gets at login.</summary>
public class PresentInfoData : ServerRecord
{
    public string message_title = "", img_url = "";
    public ushort news_id, login_count, present_id;
    public OrderedDictionary<string, EventInfoData> event_info = new();

    public PresentInfoData Clone() => (PresentInfoData)MemberwiseClone();
}

/// <summary>The gift for a returning player.</summary>
public class LoginBonusComebackInfoData : PresentInfoData
{
    public new LoginBonusComebackInfoData Clone() => (LoginBonusComebackInfoData)MemberwiseClone();
}

/// <summary>A special login-bonus sheet, and where the date and the message are drawn on it.</summary>
public class PresentLoginCountData : ServerRecord
{
    public ushort present_id;
    public string img_url = "", default_message = "";
    public ushort pos_x_date, pos_y_date, pos_x_message, pos_y_message;
    public DateTime op_date, ed_date;
}

/// <summary>One day of a special login-bonus sheet.</summary>
public class PresentLoginCountDetailData : ServerRecord
{
    public ushort login_count;
    public string item_package = "", custom_message = "";
}
