/// <summary>A phantom: a stored team that can appear as an opponent in place of a player.</summary>
public class ArenaPhantomData
{
    public bool isEnable;
    /// <summary>Also used as the opponent's player id.</summary>
    public uint phantomId = 1;
    public uint openId;
    public string userName_ja = "KESTRO", userName_en = "KESTRO", userName_ko = "KESTRO";
    public uint rank = 1;
    /// <summary>A <see cref="GameConfig.PhantomRank"/>.</summary>
    public uint phantomRank = 1;
    public uint startFloor = 1, endFloor = 1, disappearanceCount = 1;
    public string consumptionTable = "1";
    public uint consumptionCount;
    public uint[] chara_id = [0, 0, 0], chara_level = [1, 1, 1], chara_luck = [1, 1, 1];
    /// <summary>The units whose battle values are used instead of the members' own.</summary>
    public uint[] eStatus_id = [0, 0, 0];
    public uint winPvPPoint = 1, losePvPPoint = 1;

    public string GetUserName(int language) => (LanguageStringParams.LANGUAGE)language switch
    {
        LanguageStringParams.LANGUAGE.ko => userName_ko,
        LanguageStringParams.LANGUAGE.en => userName_en,
        _ => userName_ja,
    };

    /// <summary>Reads the numbers from a text that separates them by commas. Invalid ones are left out.</summary>
    public static List<uint> GetConsumptionTableList(string text)
    {
        var numbers = new List<uint>();
        foreach (var piece in text.Split(','))
        {
            if (uint.TryParse(piece, out var number)) numbers.Add(number);
        }
        return numbers;
    }

    /// <summary>The copy has the default levels and luck.</summary>
    public ArenaPhantomData Clone()
    {
        var clone = (ArenaPhantomData)MemberwiseClone();
        clone.chara_id = [.. chara_id];
        clone.chara_level = [1, 1, 1];
        clone.chara_luck = [1, 1, 1];
        return clone;
    }
}
