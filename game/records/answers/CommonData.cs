namespace Net;

/// <summary>The envelope that every answer carries beside the call's own keys.</summary>
public class CommonData : ServerRecord
{
    /// <summary>The error of a server that can't save anything now. There may be room the next time.</summary>
    public const string NothingKept = "nothing can be kept";

    public DateTime date;
    public int status_code;
    public string reason_phrase = "";
    public DialogData dialog_message = new();
    public string error_message = "";
    public ulong player_id;
    public int news_id;
    public int main_revision, assetbundle_revision;
    /// <summary>Achievements that this request completed.</summary>
    public List<uint> achievement_id_list;
    public uint achievement_badge_count, panel_badge_count;
    /// <summary>What the player's box holds now. Without a hash the answer says nothing about it.</summary>
    public string box_hash;
    public uint box_count;

    public CommonData() { }

    public CommonData(IDictionary<string, object> values) => BaseInitialize(values);

    /// <summary>Takes the keys that an answer has already decoded; the others keep their values.</summary>
    public void BaseInitialize(IDictionary<string, object> values)
    {
        Read(values, nameof(date), nameof(status_code), nameof(reason_phrase), nameof(error_message));
        Read(values, nameof(main_revision), nameof(assetbundle_revision));
        dialog_message = HttpConnect.DeserializeObjectToSingle<DialogData>(values, nameof(dialog_message));
    }
}
