using BattleCompute;

/// <summary>Shows the status changes that an action gave to a unit.</summary>
public partial class CharacterUnit
{
    public void CreateStatusUp()
    {
        if (statusUpEffectCreate == null || !_computeResult.isBuff) return;
        var text = ListLabels(_computeResult.fine.Values);
        if (text != "") statusUpEf = PlayStatusEffect(statusUpEffectCreate);
        Tell(text);
    }

    public void CreateStatusDown()
    {
        if (statusDownEffectCreate == null) return;
        var result = _computeResult;
        if (result.isDeBuff || lineBack != 0)
        {
            var text = ListLabels(result.bad.Values);
            if (lineBack != 0) text += GameUtility.LineBackLabel;
            if (text != "")
            {
                PlayStatusDown();
                if (isPlayer && gm != null) gm.AddSubAchivement((int)GameConfig.SubMissionConditionType.Disease, 1);
            }
            Tell(text);
        }
        else if (result.isMiss) missEmit?.Invoke(ToCanvas(WaistPosition));
        else if (result.isDeBuffAtk) Tell("");
    }

    public void LineBackTest()
    {
        if (statusDownEffectCreate == null || lineBack == 0) return;
        Tell(GameUtility.LineBackLabel);
        PlayStatusDown();
    }

    public bool IsFinishedStatusUp() => statusUpEf == null;

    public bool IsFinishedStatusDown() => statusDownEf == null;

    private static string ListLabels(IEnumerable<IBuff> given) => string.Concat(given.Select(kind => kind.label + "\n"));

    /// <summary>Shows the text over the unit. If it is empty, shows that the action had no effect.</summary>
    private void Tell(string text) => statusLabelCreate?.Invoke((text == "" ? GameUtility.IneffLabel : text).TrimEnd('\n', '\r'), ctrlPos);

    private void PlayStatusDown()
    {
        statusDownEf = PlayStatusEffect(statusDownEffectCreate);
        ReplaceSpeedIcon(statusDownEf);
    }

    private SpriteEffectController PlayStatusEffect(Func<Transform, SpriteEffectController> create, bool isAtWaist = false)
    {
        var effect = controller == null ? null : create?.Invoke(isAtWaist ? controller.waistTransform : controller.transform);
        if (effect == null) return null;
        effect.SetPlayEndDestroy(true);
        effect.PlayEffect();
        return effect;
    }
}
