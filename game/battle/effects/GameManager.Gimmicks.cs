using System.Collections;
using Gimmick;

/// <summary>The field effects of a battle. None come until it is built.</summary>
public partial class GameManager
{
    public void SetGimmickLoadList() { }

    public IEnumerator LoadEndGimmick() => null;

    /// <summary>What an attack leaves on the ground.</summary>
    public void CreateSkillGimmick(CharacterUnit.AttackParamInfo attack, Vector2 point) { }

    public void RemoveGimmick(IGimmick gimmick) => gimmicks.Remove(gimmick);
}
