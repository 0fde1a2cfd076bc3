using static SpriteUserSettingManager;

/// <summary>Effects that are more than played. None show until it is built.</summary>
public partial class GameManager
{
    public SpriteEffectController CreateHitTypeEffect(HitType type, Transform parent) => null;

    public void PlayWaveStartEffect() { }

    public void PlayFinishEffect(CharacterUnit unit) { }

    public void PlayHealCharaEffect(CharacterUnit unit, GameUtility.ItemLevelType level, bool isChakra) { }

    public SpriteEffectController TurnStartEffect(Transform place) => null;

    /// <summary>The looks of a unit's lasting effects, one after another, without end.</summary>
    public IEnumerator<SceneObject> UpdateBuffEffect(CharacterUnit unit, SpriteUnitController figure) => null;

    public SumiLine CreateSumiLine(Transform parent, bool isFlipX) => null;
}
