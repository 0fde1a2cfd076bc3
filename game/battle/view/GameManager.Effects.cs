using static CharacterBase;
using static SpriteUserSettingManager;

/// <summary>Makes effects by their names. There are none until it is built, which everybody must expect anyway.</summary>
public partial class GameManager
{
    public SpriteEffectController CreateEffect(string name, Transform parent, int renderQueue, Vector3 start, bool isActive) => null;

    public SpriteEffectController CreateHitTypeEffect(HitType type, Transform parent) => null;

    public void PlayWaveStartEffect() { }

    public void PlayFinishEffect(CharacterUnit unit) { }

    public void PlayHealCharaEffect(CharacterUnit unit, GameUtility.ItemLevelType level, bool isChakra) { }

    public SpriteEffectController TurnStartEffect(Transform place) => null;
}
