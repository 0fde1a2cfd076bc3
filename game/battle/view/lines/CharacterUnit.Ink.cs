using static SpriteUserSettingManager;

/// <summary>The ink that some motions draw: behind the unit, and across its targets.</summary>
public partial class CharacterUnit
{
    private const int InkPoints = 50;

    public void EmitSumiBlur(SumiData data)
    {
        const float LeastHeight = 100;
        ResetSumiLine();
        if (controller == null || gm == null) return;
        var line = sumiLineCreate?.Invoke(controller.transform, false);
        if (line == null) return;
        var height = Math.Max(LeastHeight, ToCanvas(HeadPosition - WaistPosition).y);
        line.transform.localPosition = new(0, -height * 2 / 5);
        line.SetSumiBlur(data.textureNo, data.color, InkPoints, gm.GetSumiMapPosition(this), data.startWidth, data.endWidth, data.splashMin, data.splashMax);
        sumiLines.Add(line);
        _enableSumiBlur = true;
    }

    /// <summary>Extends the ink lines to the unit's current place.</summary>
    public void AddSumiBlur()
    {
        if (!_mount) return;
        foreach (var line in sumiLines)
        {
            if (line != null) line.AddSumiBlur(gm.GetSumiMapPosition(this));
        }
    }

    public void ResetSumiLine()
    {
        _enableSumiBlur = false;
        foreach (var line in sumiLines)
        {
            if (line != null) line.StopSumiBlur();
        }
        sumiLines.Clear();
    }

    private void SumiDamageSplashCaller(SumiData data)
    {
        foreach (var target in controller.getTargets?.OfType<SpriteUnitController>() ?? [])
        {
            if (target != controller) target.SumiDamageSplashTargetCallback(data, WaistPosition.x < target.waistPosition.x);
        }
    }

    private void SumiDamageSplashTarget(SumiData data, bool isFlipX)
    {
        var line = sumiLineCreate?.Invoke(controller.transform, isFlipX);
        if (line != null) line.SumiWordDamage(data.textureNo, data.color, data.startWidth, data.endWidth, Dice.Range(data.lengthMin, data.lengthMax));
    }
}
