using static BattleItemManager;

/// <summary>The descriptions of league items, before and during a battle.</summary>
public partial class BattleItemLeagueData
{
    public ItemDetail GetItemDetail(int index) => itemDetails.ElementAtOrDefault(index);

    /// <summary>An unknown type has no name and affects all units.</summary>
    public ExTypeContains GetExContains(int type) => exTypes.ElementAtOrDefault(type) ?? new();

    public string GetExTitleString(int type, bool inBattle)
    {
        string title = TextOf(GetExContains(type).titleLangId);
        return inBattle ? title : title.Replace("\n", "").Replace("\r", "");
    }

    public string GetExString(int type)
    {
        string text = TextOf(GetExContains(type).langId);
        return (RandomExType)type switch
        {
            RandomExType.AtkUp => text.Fill(exParam.atkUpRate, exParam.atkUpCount),
            RandomExType.Damage => text.Fill(exParam.damage.min, exParam.damage.max),
            _ => text,
        };
    }

    public string GetExFieldString(int kind) => TextOf(exParam.fieldLangIds.ElementAtOrDefault(kind));

    private static string TextOf(string key) => string.IsNullOrEmpty(key) ? "" : ExternalData.instance.GetLanguageData(key);

    public partial class ExTypeContains
    {
        /// <summary>Whether the user isn't affected.</summary>
        public bool IsInoreSelf => ignoreSelf && (Target)selectType is not (Target.Self or Target.Foe);
    }

    public partial class ExTypeParam
    {
        [Offered]
        public IEnumerable<Gimmick.Type> GetUseField() => Enum.GetValues<Gimmick.Type>().Where(type => type >= 0 && (fieldMask >> (int)type & 1) != 0);
    }

    public partial class ItemDetail
    {
        public string GetImageName(GameUtility.ItemLevelType level) => Choose(level, imageNomal, imageRare, imageSRara);

        public string GetString(GameUtility.ItemLevelType level) => TextOf(Choose(level, textNomalLangId, textRareLangId, textSRareLangId));

        /// <summary>Whether a level that can occur has neither a text nor a picture.</summary>
        public bool IsDetailWarning()
        {
            int levels = type == PotionType.None ? 0 : Math.Max(1, GrowthStage(type));
            return Enumerable.Range(0, levels).Any(level =>
                Choose((GameUtility.ItemLevelType)level, textNomalLangId, textRareLangId, textSRareLangId) == ""
                    && GetImageName((GameUtility.ItemLevelType)level) == "");
        }

        private static string Choose(GameUtility.ItemLevelType level, params string[] byLevel) => byLevel.ElementAtOrDefault((int)level) ?? "";
    }
}
