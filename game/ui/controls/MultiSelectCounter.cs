/// <summary>Lets the player choose a number by arrows or by a slider. Its owner checks in each frame whether the number has changed.</summary>
public sealed class MultiSelectCounter : Component
{
    /// <summary>If there are more choices, the slider has no steps.</summary>
    private const int MostSteps = 98;

    public UISprite leftArrow, rightArrow;
    public BoxCollider leftCollider, rightCollider;
    public UILabel countLabel;
    [Optional] public UISlider slider;

    private int minSelectableCnt = 1, minMaxSelectableCnt = 2, possibleCount, count = 1;

    /// <summary>Whether the player has chosen another number since the last reset.</summary>
    [NotKept] public bool isUpdateOnSlider, isUpdateOnButton;

    public int maxSelectableCount => Math.Max(minMaxSelectableCnt, possibleCount);

    public int currentCnt
    {
        get => count;
        set => count = Math.Clamp(value, minSelectableCnt, maxSelectableCount);
    }

    private bool isSliderActive => slider != null && slider.sceneObject.isActiveSelf;

    /// <summary>The distance of a step on the slider.</summary>
    private float rate => 1f / Math.Max(1, maxSelectableCount - minSelectableCnt);

    public void Initialize(int maxPossibleCnt, int defaultCnt)
    {
        (minSelectableCnt, possibleCount) = (defaultCnt, maxPossibleCnt);
        minMaxSelectableCnt = isSliderActive ? defaultCnt + 1 : defaultCnt;
        currentCnt = defaultCnt;
        bool isFixed = possibleCount <= 1;
        if (isSliderActive)
        {
            slider.steps = 0; // otherwise, the new steps may use the old position
            slider.value = isFixed ? 0.5f : 0;
            slider.steps = isFixed ? 3 : possibleCount < minMaxSelectableCnt ? 2 : possibleCount > MostSteps ? 0 : possibleCount + 1 - defaultCnt;
            slider.foreground.sceneObject.SetActive(!isFixed);
        }
        ChangeGrayOutModeSlider(isFixed);
        UpdateCurrentCount();
        isUpdateOnSlider = isUpdateOnButton = false;
    }

    public void SetCurrentCnt(int wanted)
    {
        currentCnt = wanted;
        UpdateSliderOnButton();
    }

    /// <summary>Reads the number from the slider.</summary>
    public int UpdateCountOnSlider()
    {
        if (isSliderActive && possibleCount > 1) currentCnt = (int)MathF.Round(slider.value / rate) + minSelectableCnt;
        UpdateCurrentCount();
        return count;
    }

    /// <summary>Moves the slider to the number.</summary>
    public int UpdateSliderOnButton()
    {
        if (isSliderActive && possibleCount > 1) slider.value = rate * (count - minSelectableCnt);
        UpdateCurrentCount();
        return count;
    }

    public void UpdateCurrentCount()
    {
        countLabel.text = $"{count:#,0}/{Math.Max(1, possibleCount):#,0}";
        if (possibleCount < 2) return;
        leftArrow.color = count > minSelectableCnt ? Color.white : Color.grey;
        rightArrow.color = count < maxSelectableCount ? Color.white : Color.grey;
    }

    /// <summary>Used when there is nothing to choose.</summary>
    public void ChangeGrayOutModeSlider(bool isGray)
    {
        var color = isGray ? Color.grey : Color.white;
        (leftArrow.color, rightArrow.color) = (color, color);
        leftCollider.enabled = rightCollider.enabled = !isGray;
        if (slider == null) return;
        var touched = slider.Get<BoxCollider>();
        if (touched != null) touched.enabled = !isGray;
        foreach (var piece in slider.thumb.sceneObject.GetAllBelow<UISprite>()) piece.color = color;
    }

    public bool CanExecute() => possibleCount >= count;

    public void IncreaseCnt() => Step(1);

    public void DecreaseCnt() => Step(-1);

    private void Step(int way)
    {
        currentCnt += way;
        isUpdateOnButton = true;
        Play(SE_Type.SE_TAB_CHOICE);
    }

    public void OnValueChangeOnSlider() => isUpdateOnSlider = true;
}
