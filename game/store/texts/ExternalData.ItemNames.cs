using Net;
using static GameConfig;

/// <summary>The names of units and of everything else that can be received.</summary>
public partial class ExternalData
{
    /// <summary>Returns an empty text if the unit has none.</summary>
    public string GetUnitNameLanguageData(uint unitId) => rm.getLanguageString.GetValueOrDefault(GetMaster(unitId).langId, "");

    public string GetUnitCodeNameLanguageData(uint unitId) => rm.getLanguageString.GetValueOrDefault(GetMaster(unitId).langId2, "");

    public string GetGashaTicketName(uint ticketId) => GetLanguageData(GetGashaTicketMasterData(ticketId).nameLangId);

    public string GetGemLimitedName(uint gemId) => GetLanguageData(GetGemLimitedMasterData(gemId).GetNameLangId());

    public string GetLotteryTicketName(uint lotteryId) => GetLanguageData(GetLotteryTicketMasterData(lotteryId).nameLangId);

    /// <summary>Returns the name of an item. The id selects the unit, ticket or token. With 0, the result is a general name.</summary>
    public string GetItemLanguage(uint itemType, uint internalId) => (PresentItemType)itemType switch
    {
        PresentItemType.Charactor when internalId != 0 => GetLanguageData(GetMaster(internalId).langId2), // langId is the unit's epithet
        PresentItemType.GashaTicket when internalId != 0 => GetGashaTicketName(internalId),
        PresentItemType.Gem_Limited when internalId != 0 => GetGemLimitedName(internalId),
        PresentItemType.LotteryTicket when internalId != 0 => GetLotteryTicketName(internalId),
        var type => GetLanguageData(ItemKind.Of(type).name),
    };

    /// <summary>Returns the name of any item, including units.</summary>
    public string GetItemLanguage(BoxData present) => GetItemLanguage(present.type, present.SeqId);

    /// <summary>Returns the name of any item. The names of units include their epithet.</summary>
    public string GetFullName(BoxData present) =>
        present.ItemType == PresentItemType.Charactor ? GetFullName(present.chara_id) : GetItemLanguage(present);

    /// <summary>Returns the epithet and name of a unit. Japanese has no blank between them.</summary>
    public string GetFullName(uint unitId) =>
        GetLanguageData("unit_full_name", GetUnitNameLanguageData(unitId), GetUnitCodeNameLanguageData(unitId)).Trim();

    public string GetNameAndNumber(BoxData present) => GetNameAndNumber(GetFullName(present), present.num);

    /// <summary>Returns a text such as "Jewels x7".</summary>
    public string GetNameAndNumber(string name, long number) => $"{name} {GetLanguageData("common_name_463")}{number:#,0}";

    /// <summary>Returns a line for each kind of ticket or token that has expired. It contains the exact name, since others aren't lost.</summary>
    public string GetItemExpireLanguage(BoxData[] presents) =>
        string.Concat(presents.Select(GetItemLanguage).Distinct().Select(name => $"{GetLanguageData("system_661", name)}\n"));
}
