namespace Net;

/// <summary>The music of a period, for a sub-category of missions or for certain stages.</summary>
public class BGMOpenData : ServerRecord
{
    public int bgm_open_id;
    public string custom_param = "";
    public int sub_category;
    public string file_name = "", boss_file_name = "";
    public DateTime op_date, ed_date;

    public CustomParamData getCustomParamData => Json.ReadOrDefault<CustomParamData>(custom_param);

    public bool IsOpenStage(int stageId) => getCustomParamData?.stageIds?.Contains(stageId) == true;
}

public class CustomParamData : ServerRecord
{
    public List<int> stageIds = [];
}

/// <summary>A help text with the key by which screens find it.</summary>
public class DescriptionData : ServerRecord
{
    public ushort description_id;
    public string id = "", ls = "";
}

public class DescriptionOpenData : ServerRecord
{
    public int description_open_id;
    public DateTime op_date, ed_date;
}

public class NewsData : ServerRecord
{
    public ushort news_id, page_id, count;
    public uint sort_no;
    public DateTime op_date, ed_date;
}

public class NewsImportantData : ServerRecord
{
    public ushort news_id;
    public DateTime op_date, ed_date;
}

/// <summary>A notification for this player alone, shown on the title screen.</summary>
public class PlayerNotificationData : ServerRecord
{
    public ulong notification_id;
    public string message_title = "", message_detail = "";
}

/// <summary>A local file, for listings.</summary>
public class AssetData : ServerRecord
{
    public string path = "", name = "";
    public int mtime;

    public override string ToString() => $"path={path}, name={name}, mtime={mtime}";

    public static string ToStringList(List<AssetData> assets) => string.Concat(assets.Select(asset => $"    {asset}\n"));
}
