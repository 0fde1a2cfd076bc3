public partial class Unit
{
    private const int FavoriteHues = 64;
    private const string NoName = "-";

    private int[] gradeIcons => [iconImageId, iconImageId_2, iconImageId_3, iconImageId_4, iconImageId_5];

    /// <summary>Returns the icon of a grade, counted from 1. If there is none, returns the first icon.</summary>
    public int GetIconImageId(int grade) => grade is >= 2 and <= 5 ? gradeIcons[grade - 1] : iconImageId;

    public int gradeCount => gradeIcons.TakeWhile(icon => icon != 0).Count();

    public uint getBattleLimitedId() => sSkillId_2;

    public uint getBattleLimitedIdPvP() => sSkillId_2;

    public bool IsUseSSkillId_2() => sSkillId_2 != 0;

    public int GetTotalTrendPoint() => trendPoint + appendTrendPoint;

    public int GetRange() => Range.width;

    public int GetLeagueRange() => GetRange();

    public string GetRangeTypeName() => CanBattle ? ExternalData.instance.GetLanguageData(Range.langId) : NoName;

    public string GetLeagueRangeTypeName() => GetRangeTypeName();

    /// <summary>Returns the name of one of the unit's companies.</summary>
    public string GetLeagueCharaTypeName(int index)
    {
        var type = ExternalData.instance.GetUnitTypeDataList(charaTypes[index]);
        return type == null ? NoName : ExternalData.instance.GetLanguageData(type.typeNameLangID);
    }

    private CircleData Range => ExternalData.instance.GetCircleData(circleNormalId);
}

[Offered]
public partial class Unit
{
    public int getGrade() => gradeIcons.TakeWhile(icon => icon >= 1).Count();

    public List<int> getGradeIconList() => gradeIcons.TakeWhile(icon => icon != 0).Distinct().ToList();

    /// <summary>Returns the colour of a favourite's mark in a frame. It changes through all hues.</summary>
    public static Color GetFavoriteColor(int frame) => Utility.Hsv.ToColor(frame % FavoriteHues / (float)FavoriteHues, 0.5f, 1);

    public string GetName() => nameJP + name2;
    public string getBattleLimitedVoice() => sSkillVoice_2;
    public bool IsUseSkill() => skillId != 0;
    public bool IsUseSSkill() => sSkillId != 0;
    public uint GetRangeId() => Range.id;
}
