/// <summary>A unit's details, over the battle. Shows nothing until it is built.</summary>
public partial class BattlePageManager
{
    public void OpenCharaDetail(Net.CharaData data, CharacterUnit unit, Skill skill, Skill secret, Skill limited) { }

    public void CloseCharaDetail() { }
}
