using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using static GameStateXML;

/// <summary>Loads and saves the record. It is stored encrypted in the preferences, in one of several slots.</summary>
public partial class UserInfo
{
    private const string RecordName = "UserInfo", DamagedName = "UserInfo.damaged", ServersName = "UserInfo.servers";

    public UserInfo() => SetupAfterDeserialize();

    /// <summary>Returns the key of a record in the preferences.</summary>
    public static string ConvertSh256Hex(string fileName, int saveSlot) =>
        Convert.ToHexStringLower(HMACSHA256.HashData(Encoding.UTF8.GetBytes($"{saveSlot}"), Encoding.UTF8.GetBytes(fileName)));

    public string Serialize() => EncryptRJ128(Json.Write(this), KEY16, IV16);

    /// <summary>Returns null if the text can't be read.</summary>
    public static UserInfo Deserialize(string text)
    {
        try
        {
            var player = Json.Read<UserInfo>(DecryptRJ128(text, KEY16, IV16).TrimEnd('\0'));
            player?.SetupAfterDeserialize();
            return player;
        }
        catch (Exception error) when (error is CryptographicException or FormatException or JsonException)
        {
            return null;
        }
    }

    public void Save() => Save(saveSlot);

    /// <summary>Saves the record at the end of the frame, once for all changes.</summary>
    public void Save(int slotId) => Preferences.Set(ConvertSh256Hex(RecordName, slotId), Serialize);

    /// <summary>
    /// Loads the player's record for a server. Each server has its own slot. On a new server, only the device's settings are copied. The first slot is older
    /// than the others: if the program's own server has ever run, the slot belongs to it.
    /// </summary>
    /// <param name="server">The server's address. Empty for the program's own server, whose address may change.</param>
    public static UserInfo LoadFor(string server)
    {
        var servers = Json.ReadOrDefault<List<string>>(Preferences.GetText(ServersName, "null")) ?? (Directory.Exists(Folders.players) ? [""] : []);
        if (!servers.Contains(server))
        {
            if (servers.Count > 0)
            {
                var settings = Load(0);
                settings.ParamReset();
                settings.Save(servers.Count);
            }
            servers.Add(server);
            Preferences.Set(ServersName, Json.Write(servers));
        }
        return Load(servers.IndexOf(server));
    }

    /// <summary>Loads the record of a slot. If it is damaged, it is stored under another name, and the player gets a new one.</summary>
    public static UserInfo Load(int slotId)
    {
        var key = ConvertSh256Hex(RecordName, slotId);
        var text = Preferences.GetText(key);
        var player = text == "" ? null : Deserialize(text);
        if (player == null && text != "")
        {
            Preferences.Set(ConvertSh256Hex(DamagedName, slotId), text);
            Log.Error($"The player's record in slot {slotId} can't be read and was moved aside");
        }
        var isNew = player == null;
        player ??= FirstStart();
        player.ckey = LoadSystemData(slotId).ckey;
        player.saveSlot = slotId;
        if (isNew) player.Save();
        return player;
    }

    /// <summary>Adds what older records lack.</summary>
    public void SetupAfterDeserialize()
    {
        towerTeams ??= [new(), new(), new()];
        isGetTowerTavolenPoint ??= new();
        newBeginners ??= [];
        readArenaPoints ??= playerData?.u_pvp?.Values.LastOrDefault()?.pvp_point;
        readLeagueTitle ??= playerData?.rtpvp2_title_id;
    }
}
