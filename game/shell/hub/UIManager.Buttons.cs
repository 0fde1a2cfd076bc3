/// <summary>Where the bar below and the back button lead.</summary>
public partial class UIManager
{
    public void OnPressFooter(CommonFooterObject button) { }
    public void OnReleaseFooter(CommonFooterObject button) { }
    public void OnClickFooter(SceneObject button) { }

    /// <summary>A step back, with its sound.</summary>
    public void OnClickBackButton()
    {
        AudioManager.instance.SE_UI_play(AudioManager.SE_Type.SE_CANCEL_AUDIO, ed.getSEVolume, false);
        sm.BackAction();
    }
}
