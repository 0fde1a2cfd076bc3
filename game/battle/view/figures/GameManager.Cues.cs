/// <summary>Handles the commands of motions that affect the whole battle.</summary>
public partial class GameManager
{
    private void HearMotions() => SpriteUserSettingManager.SetUserDataCallback(new()
    {
        hit = static cue => Play(cue, pitch: Dice.Range(0.8f, 1.2f)),
        voice = PlayVoice,
        se = static cue => Play(cue),
        stop = GameStop,
        shake = screenMng.Shake, shakeVertical = screenMng.ShakeVertical, shakeHorizon = screenMng.ShakeHorizon,
    });

    /// <summary>At double speed, voices would only disturb.</summary>
    private void PlayVoice(string cue)
    {
        if (!IsTimeSpeed) AudioManager.PlayVoice(cue);
    }

    /// <summary>Sets how the unit creates its effects.</summary>
    private void GiveEffects(CharacterUnit unit)
    {
        unit.smokeEffectCreate = CreateSmokeEffect;
        unit.transEndEffectCreate = CreateTransEndEffect;
        unit.teleportEffectCreate = CreateTeleportEffect;
        unit.chainTeleportCreate = CreateChainTeleportEffect;
        unit.scapeGoatEffectCreate = CreateScapeGoatEffect;
        unit.removeShadowEfCreate = CreateRemoveShadowEffect;
        unit.standEffect = CreateStandByEffect;
        unit.startEffect = CreateStartEffect;
        unit.standRareEffect = CreateStandByRareEffect;
        unit.standExtremeEffect = CreateExtremeUnitEffect;
        unit.chakraEffect = CreateChakraSignEffect;
        unit.statusUpEffectCreate = CreateStatusUpEffect;
        unit.statusDownEffectCreate = CreateStatusDownEffect;
        unit.hitTypeCall = CreateHitTypeEffect;
        unit.sumiLineCreate = CreateSumiLine;
    }
}
