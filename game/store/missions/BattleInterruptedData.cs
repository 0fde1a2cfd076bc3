using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using static GameStateXML;

namespace Net;

/// <summary>
/// The state of the current battle, so that it can continue after the program was closed. It is only stored on this device. The server only stores that a
/// battle is open.
/// </summary>
public partial class BattleInterruptedData
{
    private static readonly byte[] NameKey = Encoding.UTF8.GetBytes(DeploymentKeys.current.savedNameKey);

    /// <summary>Whether the record contains a battle that can continue. Before that, it only contains the units.</summary>
    public bool useInterruption;
    public string enemyPlayerName = "";
    /// <summary>The units of both sides at the start.</summary>
    public CharaData[] startUnits = [], startEnemies = [];
    public uint[] towerUsedTeams = [], towerSentTeams = [];
    public uint towerDefeat;
    /// <summary>The id of the opponent, if it is a phantom.</summary>
    public ulong phantomId;
    /// <summary>The version of the program that saved the battle. Another version may not be able to continue it.</summary>
    public string version = "";

    /// <summary>The player's last setting for automatic battles.</summary>
    public static int gAutoType
    {
        get => Preferences.GetInt(keyAutoType);
        set => Preferences.Set(keyAutoType, value);
    }

    /// <summary>Sets the mission before the battle itself has saved its state.</summary>
    public partial void SetMission(uint missionId);

    public void Save() => Keep(GetSh256HexInterruptedTitle(), this);

    /// <summary>Returns a new record if none is stored.</summary>
    public static BattleInterruptedData Load() => Find<BattleInterruptedData>(GetSh256HexInterruptedTitle()) ?? new();

    public static bool CheckVersion() =>
        Find<BattleInterruptedData>(GetSh256HexInterruptedTitle()) is { version.Length: > 0 } battle && battle.version == NetworkManager.appVersion;

    public static void Destroy() => Preferences.Delete(GetSh256HexInterruptedTitle());

    /// <summary>Returns the key under which a record is stored. The key doesn't show what the record contains.</summary>
    public static string ConvertSh256Hex(string name) => Convert.ToHexStringLower(HMACSHA256.HashData(NameKey, Encoding.UTF8.GetBytes(name + server)));

    /// <summary>Each server has its own record, so that an open battle is kept while the player is on another server.</summary>
    private static string server => ExternalData.instance.userInfo.saveSlot is > 0 and var slot ? $"{slot}" : "";

    public static string GetSh256HexInterruptedTitle() => ConvertSh256Hex("Interrupted");
    public static string keyFromDmg => ConvertSh256Hex("fromDmg");
    public static string keyToDmg => ConvertSh256Hex("toDmg");
    public static string keyReport => ConvertSh256Hex("battleReport");
    public static string keyAutoType => ConvertSh256Hex("battleAutoType");

    // ---- league battles, which can't continue but are reported --------------------------------------------------

    public static void RecordDamage(int from, int to)
    {
        Preferences.Set(keyFromDmg, from);
        Preferences.Set(keyToDmg, to);
    }

    public static void ReflectDamage(out int from, out int to) =>
        (from, to) = (Preferences.GetInt(keyFromDmg), Preferences.GetInt(keyToDmg));

    public static void ResetDamage()
    {
        Preferences.Delete(keyFromDmg);
        Preferences.Delete(keyToDmg);
    }

    public static void RecordReport(ExternalData.LeagueBattleReport report) => Keep(keyReport, report);

    /// <summary>If no report can be read, the given one stays unchanged.</summary>
    public static void ReflectReport(ref ExternalData.LeagueBattleReport report) =>
        report = Find<ExternalData.LeagueBattleReport>(keyReport) ?? report;

    public static void ResetReport() => Preferences.Delete(keyReport);

    // ---- the tower ----------------------------------------------------------------------------------------------

    /// <summary>Returns the teams that have fought, in their order. If there are none, returns the first team that has members.</summary>
    public string GetUsedTowerTeam()
    {
        if (towerUsedTeams.Length > 0) return string.Join(",", towerUsedTeams.TakeWhile(team => team != 0));
        int first = Array.FindIndex(startUnits, chara => chara != null && chara.chara_no != 0);
        return $"{(first < 0 ? 3 : Math.Min(first / TowerTeamSize + 1, 3))}";
    }

    public string GetTowerAnalysis() => "";

    private const int TowerTeamSize = 6;

    private static void Keep(string key, object record) =>
        Preferences.Set(key, EncryptRJ128(Json.Write(record), KEY16, IV16));

    private static T Find<T>(string key) where T : class
    {
        string text = Preferences.GetText(key);
        if (text == "") return null;
        try
        {
            return Json.Read<T>(DecryptRJ128(text, KEY16, IV16).TrimEnd('\0'));
        }
        catch (Exception error) when (error is CryptographicException or FormatException or JsonException)
        {
            Log.Error($"{typeof(T).Name} can't be read");
            return null;
        }
    }
}
