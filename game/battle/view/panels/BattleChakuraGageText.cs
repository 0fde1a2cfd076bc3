using static CharacterBase;

/// <summary>The name of the selected technique on a place's frame. The normal attack has no name.</summary>
public class BattleChakuraGageText : Component
{
    /// <summary>In the order of the techniques.</summary>
    public TweenAlpha[] names = [];

    private UseAttackType currentType;

    public void IconChange(UseAttackType type)
    {
        if (type == currentType || (int)type > names.Length) return;
        if (currentType != UseAttackType.Attack) names[currentType - UseAttackType.Skill].PlayReverse();
        currentType = type;
        if (type == UseAttackType.Attack) return;
        var shown = names[type - UseAttackType.Skill];
        shown.sceneObject.SetActive(true);
        shown.PlayForward();
    }
}
