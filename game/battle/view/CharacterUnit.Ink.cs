using static SpriteUserSettingManager;

/// <summary>The ink lines that some motions draw. None until it is built.</summary>
public partial class CharacterUnit
{
    public void EmitSumiBlur(SumiData data) { }

    public void AddSumiBlur() { }

    public void ResetSumiLine() { }

    private void SumiDamageSplashCaller(SumiData data) { }

    private void SumiDamageSplashTarget(SumiData data, bool isFlipX) { }
}
