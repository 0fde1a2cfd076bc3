using System.Text.Json;

namespace Net;

/// <summary>A package of items. Master entries carry packages as text: a JSON array of these. Its units lie in parallel arrays.</summary>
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
    /// <summary>The limited gem or lottery ticket.</summary>
    public uint id;
    public ushort[] grade = [];
    public ushort sort_no;

    /// <summary>The packages of a text. One that can't be read is left out and doesn't cost the others.</summary>
    public static List<ItemPackageData> ReadAll(string text)
    {
        if (string.IsNullOrEmpty(text)) return [];
        var packages = Json.ReadOrDefault<List<JsonElement>>(text) ?? [];
        return packages.Select(static package => Json.ReadOrDefault<ItemPackageData>(package.GetRawText())).Where(static package => package != null).ToList();
    }

    public GameConfig.PresentItemType ItemType => (GameConfig.PresentItemType)type;

    public uint Num => num;

    /// <summary>The id that goes with the type; a package of units has several, so it answers 0.</summary>
    public uint SeqId => ItemType == GameConfig.PresentItemType.GashaTicket ? g_ticket_id : ItemKind.Of(ItemType).sort != null ? id : 0;
}
