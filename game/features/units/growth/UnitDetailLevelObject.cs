using Net;
using static GameConfig;

/// <summary>A unit's level and its maximum.</summary>
public class UnitDetailLevelObject : LanguageUtil
{
    public UILabel currentLevel, currentSlashLabel, currentMaxLevel;
    /// <summary>The number of limits that can still be broken.</summary>
    [Optional] public UILabel restExLimitCountLabel;

    public virtual void Initialize(CharaData before, CharaData after, Unit unit)
    {
        Show(before, unit, currentLevel, currentSlashLabel, currentMaxLevel);
        if (restExLimitCountLabel == null) return;
        restExLimitCountLabel.sceneObject.SetActive(unit.IsExLimitEnabled()); // together with its icon
        restExLimitCountLabel.text = ed.GetLanguageData("system_636", unit.exLimitMax - before.exlimit_count);
    }

    /// <summary>At the highest level of all, a word is shown instead of a number.</summary>
    protected static void Show(CharaData chara, Unit unit, UILabel level, UILabel slash, UILabel most)
    {
        uint highest = unit.GetMaxLevel(chara);
        bool isLast = chara.chara_level >= highest && chara.exlimit_count >= unit.exLimitMax;
        level.text = isLast ? ed.GetLanguageData("system_576") : $"{chara.chara_level:#,0}";
        most.text = isLast && highest == 1 ? "" : $"{highest:#,0}";
        slash.enabled = most.text != "";
        UnitDetailInfo.ColorLevel(chara, level, slash, most, isLast);
    }
}

/// <summary>The level before and after a training, with the progress to the next level.</summary>
public sealed class UnitDetailMixObject : UnitDetailLevelObject
{
    public UILabel afterLevelLabel, afterSlashLabel, afterMaxLevelLabel, nextLevelNeedExpLabel;
    public UIProgressBar needExpSlider;

    private float filled;

    public override void Initialize(CharaData before, CharaData after, Unit unit)
    {
        base.Initialize(before, after, unit);
        bool isRising = after.chara_level > before.chara_level, isMost = before.chara_level >= unit.GetMaxLevel(before);
        Show(after, unit, afterLevelLabel, afterSlashLabel, afterMaxLevelLabel);
        var color = afterLevelLabel.color;
        UnitDetailInfo.SetMixStatus(afterLevelLabel, isRising, before.exlimit_count > 0 || color == UnitDetailInfo.LevelMaxColor);
        afterLevelLabel.color = color;
        int needed = isMost ? 0 : unit.GetExp(before.chara_level);
        nextLevelNeedExpLabel.text = $"{Math.Max(0, needed - (int)before.chara_exp):#,0}";
        filled = isMost || isRising || needed == 0 ? 1 : (float)after.chara_exp / needed;
    }

    protected override void OnFrame()
    {
        if (needExpSlider.value != filled) needExpSlider.value += Math.Clamp(filled - needExpSlider.value, -Time.unscaledDelta * 3, Time.unscaledDelta * 3);
    }
}
