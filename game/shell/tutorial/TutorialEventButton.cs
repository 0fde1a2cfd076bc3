/// <summary>The guide sees which button was pressed. Those of windows and of the bars don't count, nor any below a <see cref="TutorialEventDelete"/>.</summary>
public static class TutorialEventButton
{
    /// <summary>Pressing it again doesn't lead on once more.</summary>
    private static SceneObject last;

    private static TutorialManager tutorial => TutorialManager.instance;

    /// <summary>A button has heard of its click in this frame.</summary>
    public static void OnClick(SceneObject pressed)
    {
        if (pressed == null || pressed == last || pressed.Get<UIButton>() == null && !IsUnit(pressed)
            || pressed.GetAbove<TutorialEventDelete>() != null) return;
        if (pressed.layer is (int)GameConfig.ObjectLayer.UILayer or (int)GameConfig.ObjectLayer.CommonLayer or (int)GameConfig.ObjectLayer.SystemDialogLayer or (int)GameConfig.ObjectLayer.TutorialLayer) return;
        if (SceneManager.instance.getNowPlayTutorialData == null || !tutorial.isTutorialPlay) return;
        last = pressed;
        tutorial.PlayNextPage();
        if (!IsUnit(pressed)) return;
        tutorial.PlayTutorialEvent(false); // no page follows
        Reset();
    }

    private static bool IsUnit(SceneObject pressed) => pressed.GetAbove<UnitIconBase>() != null;

    public static void Reset() => last = null;
}

/// <summary>Buttons below it lead no tutorial on.</summary>
public sealed class TutorialEventDelete : Component;
