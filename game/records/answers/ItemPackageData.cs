using System.Text.Json;

namespace Net;

/// <summary>A package of items. Master data contain packages as text, which is a JSON array. The values of several units are in parallel arrays.</summary>
public class ItemPackageData : ServerRecord
{
    public uint type;
    public uint num;
    public uint[] chara_id = [], chara_level = [], ability_count = [], luck = [], plus_s = [];
    public uint[] plus_a = [], plus_d = [], plus_sp = [], skill_level = [], weight = [];
    public ushort[] exlimit_count = [];
    /// <summary>1 marks the featured package of a list.</summary>
    public byte pflag;
    public uint g_ticket_id;
    /// <summary>The id of the event token or lottery ticket.</summary>
    public uint id;
    public ushort[] grade = [];
    public ushort sort_no;

    /// <summary>Reads the packages from a text. Leaves out only those that can't be read.</summary>
    public static List<ItemPackageData> ReadAll(string text)
    {
        if (string.IsNullOrEmpty(text)) return [];
        var packages = Json.ReadOrDefault<List<JsonElement>>(text) ?? [];
        return packages.Select(static package => Json.ReadOrDefault<ItemPackageData>(package.GetRawText())).Where(static package => package != null).ToList();
    }

    public GameConfig.PresentItemType ItemType => (GameConfig.PresentItemType)type;

    public uint Num => num;

    /// <summary>The id for the package's type. 0 for a package of units, which can have several ids.</summary>
    public uint SeqId => ItemType == GameConfig.PresentItemType.GashaTicket ? g_ticket_id : ItemKind.Of(ItemType).sort != null ? id : 0;
}
