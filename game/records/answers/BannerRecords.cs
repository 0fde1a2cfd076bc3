namespace Net;

public class BannerData : ServerRecord
{
    public ushort banner_id;
    public string weeks = "", hours = "";
    /// <summary>Where it is shown: a <see cref="GameConfig.BannerType"/>.</summary>
    public ushort banner_division;
    public string banner_img_url = "", scene = "", url = "";
    public ushort mission_stage_open_id;
    public byte comeback_limit_flag;
    public string summary = "", popup = "";
    public uint sort_no;
    /// <summary>The checksum with which the client checks whether its copy of the picture is current.</summary>
    public string crc = "";
    public DateTime op_date, ed_date;

    public BannerData() { }

    public BannerData(IDictionary<string, object> values) => Read(values);
}

/// <summary>A background of the home screen.</summary>
public class BackgroundData : BannerData
{
    public ushort background_id, background_type;
    public string background_img_url = "";
    public uint mission_id;

    public BackgroundData() { }

    public BackgroundData(IDictionary<string, object> values) : base(values) { }
}
