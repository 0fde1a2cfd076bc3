using System.Collections;
using Net;

/// <summary>A unit and its new experience. The bar fills level by level.</summary>
public sealed class ResultTowerUnitIconItem : LanguageUtil
{
    /// <summary>The number of frames for each level.</summary>
    private const int Frames = 60;

    public SceneObject unitIconPrefab, levelUpFixObject, expObject;
    public Transform unitIconAnchor;
    public UIProgressBar expGauge;
    public UILabel next;

    private UnitIconBase unitIcon;
    private CharaData beforeCharaData, afterCharaData;
    private Unit charaUnit;
    private bool isSkipped;

    /// <summary>Whether its bar is still filling.</summary>
    public bool isRunningEffect { get; private set; }

    public bool isLevelMax => beforeCharaData.chara_level >= charaUnit.GetMaxLevel(beforeCharaData);

    private bool isEmpty => beforeCharaData.chara_no == 0;

    /// <param name="before">Without a number, the place is empty.</param>
    public void SetItem(CharaData before, CharaData after)
    {
        (beforeCharaData, afterCharaData, isRunningEffect, isSkipped) = (before.Clone(), after, false, false);
        charaUnit = ed.GetUnit(before.chara_id, GameConfig.BattleMode.Normal);
        if (unitIcon == null) unitIcon = unitIconPrefab.Copy(unitIconAnchor).Get<UnitIconBase>();
        levelUpFixObject.SetActive(false);
        expObject.SetActive(!isEmpty);
        if (isEmpty)
        {
            unitIcon.SetEject(false);
            return;
        }
        unitIcon.EditUnitData(before);
        ShowExp(before.chara_exp);
    }

    /// <summary>Returns false if it has gained no experience.</summary>
    public bool StartExpUpEffect()
    {
        if (isEmpty || (beforeCharaData.chara_level, beforeCharaData.chara_exp) == (afterCharaData.chara_level, afterCharaData.chara_exp)) return false;
        (isRunningEffect, isSkipped) = (true, false);
        StartRoutine(Learn());
        return true;
    }

    public void SkipExpUpEffect() => isSkipped = true;

    private IEnumerator Learn()
    {
        while (beforeCharaData.chara_level < afterCharaData.chara_level)
        {
            yield return Fill(charaUnit.GetExp(beforeCharaData.chara_level));
            StartLevelUpEffect();
        }
        yield return Fill(afterCharaData.chara_exp);
        isRunningEffect = false;
    }

    private IEnumerator Fill(float to)
    {
        float from = beforeCharaData.chara_exp;
        for (int frame = 1; frame < Frames && !isSkipped; frame++)
        {
            ShowExp(from + (to - from) * frame / Frames);
            Play(SE_Type.SE_GAUGE_AUDIO);
            yield return null;
        }
        ShowExp(to);
    }

    /// <summary>The mark appears again with each level.</summary>
    private void StartLevelUpEffect()
    {
        (beforeCharaData.chara_level, beforeCharaData.chara_exp) = (beforeCharaData.chara_level + 1, 0);
        levelUpFixObject.SetActive(false);
        levelUpFixObject.SetActive(true);
        unitIcon.LevelUpEditUnitData(beforeCharaData, setIcon: false);
    }

    private void ShowExp(float exp)
    {
        int needed = charaUnit.GetExp(beforeCharaData.chara_level);
        bool isFull = isLevelMax || needed <= 0;
        expGauge.value = isFull ? 1 : exp / needed;
        next.text = isFull ? "0" : $"{needed - (int)exp:#,0}";
    }
}
