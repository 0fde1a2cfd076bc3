using static RTPvPChampCPUAsset;

/// <summary>A computer opponent. Each array contains a value for each of the six places. A unit id of 0 means an empty place.</summary>
public partial class RTPvPChampCPUData
{
    /// <summary>Its player id.</summary>
    public uint id = 1;
    public string userName = "KESTRO", userName_en = "KESTRO", userName_ko = "KESTRO";
    public uint rank = 1;
    public uint titleId, titlePoint;
    public uint[] chara_id = new uint[6], chara_level = new uint[6];
    /// <summary>Plus points.</summary>
    public uint[] chara_hp = new uint[6], chara_atk = new uint[6], chara_sp = new uint[6];
    public uint[] chara_luck = new uint[6], ability_count = new uint[6];
    public bool isPractuceGame;
    /// <summary>A <see cref="CPUCategory"/>.</summary>
    public int cpuCategory;

    /// <summary>The strength of its team.</summary>
    public int getTrentPT => chara_id.Where(id => id != 0).Sum(id => ExternalData.instance.GetUnit(id, GameConfig.BattleMode.Normal).trendPoint);

    public string GetUserName(int language)
    {
        if ((CPUCategory)cpuCategory is not (CPUCategory.CPULimited or CPUCategory.S10)) return userName;
        return (LanguageStringParams.LANGUAGE)language switch
        {
            LanguageStringParams.LANGUAGE.ko => userName_ko,
            LanguageStringParams.LANGUAGE.en => userName_en,
            _ => userName,
        };
    }

    [Offered]
    public RTPvPChampCPUData Clone()
    {
        var clone = (RTPvPChampCPUData)MemberwiseClone();
        clone.chara_id = [.. chara_id];
        clone.chara_level = [.. chara_level];
        clone.chara_hp = [.. chara_hp];
        clone.chara_atk = [.. chara_atk];
        clone.chara_sp = [.. chara_sp];
        clone.chara_luck = [.. chara_luck];
        clone.ability_count = [.. ability_count];
        return clone;
    }
}
