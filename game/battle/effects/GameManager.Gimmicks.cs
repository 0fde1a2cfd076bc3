using System.Collections;
using Gimmick;

/// <summary>The field effects of a battle. None come until it is built.</summary>
public partial class GameManager
{
    public void SetGimmickLoadList() { }

    public IEnumerator LoadEndGimmick() => null;

    /// <summary>What an attack leaves on the ground.</summary>
    public void CreateSkillGimmick(CharacterUnit.AttackParamInfo attack, Vector2 point) { }

    /// <summary>Gives a new one what it shows itself with.</summary>
    public void GimmickSetup(IGimmick gimmick) { }

    /// <summary>Draws the areas on the ground anew.</summary>
    public void UpdateGimmickMesh(bool force) { }

    public void RemoveGimmick(IGimmick gimmick) => gimmicks.Remove(gimmick);
}
