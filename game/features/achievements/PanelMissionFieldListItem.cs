using System.Collections;

/// <summary>A panel of tasks, with a prize for all of it.</summary>
public partial class PanelMissionFieldListItem : LanguageUtil
{
    /// <summary>Switches between what a task asks and what it gives; covered while it can't be used.</summary>
    public BoxCollider changeRewardTextButtonBoxCollider;
    public UISprite changeRewardTextButtonMask;
    public SceneObject completeStampObj;
    /// <summary>What is seen when the last task is done.</summary>
    public ClipPlayer panelClearEffect;

    public void SetChangeRewardTextButton(bool isEnabled)
    {
        changeRewardTextButtonBoxCollider.enabled = isEnabled;
        changeRewardTextButtonMask.enabled = !isEnabled;
        changeRewardTextButtonMask.sceneObject.SetActive(!isEnabled);
    }

    public void SetAllClearStamp(bool isClear)
    {
        SetChangeRewardTextButton(!isClear);
        completeStampObj.SetActive(isClear);
    }

    /// <summary>Begins when no window is open any more.</summary>
    public IEnumerator PlayAllClear(Action ended)
    {
        while (CommonManager.instance.isOpenPaymentDialog || TutorialManager.isInstance && TutorialManager.instance.IsOpenDescriptionPage()) yield return null;
        SceneManager.instance.SetTransitMaskCollider(true);
        AudioManager.instance.SE_UI_play(AudioManager.SE_Type.SE_RANK_UP_AUDIO, ed.getSEVolume, false);
        SetAllClearStamp(true);
        panelClearEffect.sceneObject.SetActive(true);
        panelClearEffect.Play();
        while (panelClearEffect != null && panelClearEffect.isPlaying) yield return null;
        ended?.Invoke();
    }
}
