/// <summary>A helper that the game itself offers on a stage.</summary>
public class AssistantCharacter
{
    public bool isDebug;
    public string playerName = "_";
    public uint rank, title_id;
    public uint chara_id, chara_level, luck, plus_s, plus_a, plus_sp, ability_count, exlimit_count;
    public int stageId;
    public uint friend_point = 5;
    public int stageIdListIndex;
    public uint titleIdListIndex, charaIdListIndex;

    public AssistantCharacter Clone() => (AssistantCharacter)MemberwiseClone();
}
