/// <summary>The helpers that the game provides, for Japan and for all other regions.</summary>
public class AssistantCharacterData
{
    private const int JapanRegion = 1;

    public List<AssistantCharacter> assistantCharacterDatas_jp = [], assistantCharacterDatas_en = [];

    public List<AssistantCharacter> assistantCharacterDatas => IsForJapan ? assistantCharacterDatas_jp : assistantCharacterDatas_en;

    private static bool IsForJapan => !ExternalData.isInstance || ExternalData.instance.userInfo.region_code == JapanRegion;
}
