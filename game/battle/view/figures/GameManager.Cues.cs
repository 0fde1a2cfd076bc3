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
        unit.smokeEffectCreate = () => CreateEffect(BattleEffects.Smoke);
        unit.transEndEffectCreate = () => CreateEffect(BattleEffects.TransEnd);
        unit.teleportEffectCreate = () => CreateEffect(BattleEffects.Teleport);
        unit.chainTeleportCreate = () => CreateEffect(BattleEffects.ChainTeleport);
        unit.scapeGoatEffectCreate = place => CreateEffectAt(BattleEffects.ScapeGoat, place);
        unit.removeShadowEfCreate = place => CreateEffect(BattleEffects.RemoveShadow, place);
        unit.standEffect = type => CreateEffect(BattleEffects.StandBy[(int)type]);
        unit.startEffect = type => CreateEffect(BattleEffects.StartOfAttack[(int)type]);
        unit.standRareEffect = () => CreateEffect(BattleEffects.StandByRare);
        unit.standExtremeEffect = () => CreateEffect(BattleEffects.ExtremeUnit);
        unit.chakraEffect = () => CreateEffect(BattleEffects.ChakraSign);
        unit.statusUpEffectCreate = place => CreateEffectAt(BattleEffects.StatusUp, place);
        unit.statusDownEffectCreate = place => CreateEffectAt(BattleEffects.StatusDown, place);
        unit.hitTypeCall = CreateHitTypeEffect;
        unit.sumiLineCreate = CreateSumiLine;
    }
}
