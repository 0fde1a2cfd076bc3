using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using static GameStateXML;

namespace Net;

/// <summary>
/// The battle as it stands, so that it can go on after the program was closed. It is kept on this device alone; the server only knows
/// that a battle is open.
/// </summary>
public partial class BattleInterruptedData
{
    private static readonly byte[] NameKey = Encoding.UTF8.GetBytes(DeploymentKeys.current.savedNameKey);

    /// <summary>It holds a battle that can go on. Before that it tells who fights.</summary>
    public bool useInterruption;
    public string enemyPlayerName = "";
    /// <summary>Both sides as they came.</summary>
    public CharaData[] startUnits = [], startEnemies = [];
    public uint[] towerUsedTeams = [], towerSentTeams = [];
    public uint towerDefeat;
    /// <summary>The opponent, when it is a phantom.</summary>
    public ulong phantomId;
    /// <summary>The program that wrote it. Another one may not know how to go on.</summary>
    public string version = "";

    /// <summary>What the player has last chosen for the battle to play by itself.</summary>
    public static int gAutoType
    {
        get => Preferences.GetInt(keyAutoType);
        set => Preferences.Set(keyAutoType, value);
    }

    /// <summary>Before the battle itself knows where it is.</summary>
    public partial void SetMission(uint missionId);

    public void Save() => Keep(GetSh256HexInterruptedTitle(), this);

    /// <summary>A new record when there is none.</summary>
    public static BattleInterruptedData Load() => Find<BattleInterruptedData>(GetSh256HexInterruptedTitle()) ?? new();

    public static bool CheckVersion() =>
        Find<BattleInterruptedData>(GetSh256HexInterruptedTitle()) is { version.Length: > 0 } battle && battle.version == NetworkManager.appVersion;

    public static void Destroy() => Preferences.Delete(GetSh256HexInterruptedTitle());

    /// <summary>The name under which something is kept, which doesn't tell what it is.</summary>
    public static string ConvertSh256Hex(string name) => Convert.ToHexStringLower(HMACSHA256.HashData(NameKey, Encoding.UTF8.GetBytes(name + server)));

    /// <summary>What is open on one server stays while the player is on another.</summary>
    private static string server => ExternalData.instance.userInfo.saveSlot is > 0 and var slot ? $"{slot}" : "";

    public static string GetSh256HexInterruptedTitle() => ConvertSh256Hex("Interrupted");
    public static string keyFromDmg => ConvertSh256Hex("fromDmg");
    public static string keyToDmg => ConvertSh256Hex("toDmg");
    public static string keyReport => ConvertSh256Hex("battleReport");
    public static string keyAutoType => ConvertSh256Hex("battleAutoType");

    // ---- a league battle, which can't go on but is reported -----------------------------------------------------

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

    /// <summary>Without a readable one the caller's stays.</summary>
    public static void ReflectReport(ref ExternalData.LeagueBattleReport report) =>
        report = Find<ExternalData.LeagueBattleReport>(keyReport) ?? report;

    public static void ResetReport() => Preferences.Delete(keyReport);

    // ---- the tower ----------------------------------------------------------------------------------------------

    /// <summary>The teams that have fought, in their order. Without any it is the first that has somebody.</summary>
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
