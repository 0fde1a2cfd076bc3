namespace Net;

/// <summary>The values that every answer has, in addition to those of the call itself.</summary>
public class CommonData : ServerRecord
{
    /// <summary>The error message of a server that can't save anything at the moment. The next attempt may succeed.</summary>
    public const string NothingKept = "nothing can be kept";

    public DateTime date;
    public int status_code;
    public string reason_phrase = "";
    public DialogData dialog_message = new();
    public string error_message = "";
    public ulong player_id;
    public int news_id;
    public int main_revision, assetbundle_revision;
    /// <summary>Tasks that this request completed.</summary>
    public List<uint> achievement_id_list;
    public uint achievement_badge_count, panel_badge_count;
    /// <summary>The state of the player's gift box. Without a hash, the answer has no information about it.</summary>
    public string box_hash;
    public uint box_count;

    public CommonData() { }

    public CommonData(IDictionary<string, object> values) => BaseInitialize(values);

    /// <summary>Reads the common values from a decoded answer. All other fields keep their values.</summary>
    public void BaseInitialize(IDictionary<string, object> values)
    {
        Read(values, nameof(date), nameof(status_code), nameof(reason_phrase), nameof(error_message));
        Read(values, nameof(main_revision), nameof(assetbundle_revision));
        dialog_message = HttpConnect.DeserializeObjectToSingle<DialogData>(values, nameof(dialog_message));
    }
}
