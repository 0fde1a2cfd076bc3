/// <summary>Reports pressed buttons to the tutorial. Buttons of windows and bars are ignored, and those below a <see cref="TutorialEventDelete"/>.</summary>
public static class TutorialEventButton
{
    /// <summary>The last button that was pressed. Pressing it again doesn't continue the tutorial again.</summary>
    private static SceneObject last;

    private static TutorialManager tutorial => TutorialManager.instance;

    /// <summary>Called in the frame in which an object was clicked.</summary>
    public static void OnClick(SceneObject pressed)
    {
        if (pressed == null || pressed == last || pressed.Get<UIButton>() == null && !IsUnit(pressed)
            || pressed.GetAbove<TutorialEventDelete>() != null) return;
        if (pressed.layer is (int)GameConfig.ObjectLayer.UILayer or (int)GameConfig.ObjectLayer.CommonLayer or (int)GameConfig.ObjectLayer.SystemDialogLayer or (int)GameConfig.ObjectLayer.TutorialLayer) return;
        if (SceneManager.instance.getNowPlayTutorialData == null || !tutorial.isTutorialPlay) return;
        last = pressed;
        tutorial.PlayNextPage();
        if (!IsUnit(pressed)) return;
        tutorial.PlayTutorialEvent(false); // no other page opens
        Reset();
    }

    private static bool IsUnit(SceneObject pressed) => pressed.GetAbove<UnitIconBase>() != null;

    public static void Reset() => last = null;
}

/// <summary>Buttons below this component don't continue the tutorial.</summary>
public sealed class TutorialEventDelete : Component;
