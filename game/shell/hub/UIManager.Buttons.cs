/// <summary>Where the bar below and the back button lead.</summary>
public partial class UIManager
{
    public void OnClickFooter(CommonFooterObject button)
    {
        if (ed.isNowTutorialPlay || sm.isTransiting) return;
        AudioManager.instance.SE_UI_play(AudioManager.SE_Type.SE_FOOTER_AUDIO, ed.getSEVolume, false);
        if (!SceneManager.IsExsistNowScene(button.scene[0])) sm.LoadScene(button.scene[0], button.page, false, false, null);
    }

    /// <summary>A step back, with its sound.</summary>
    public void OnClickBackButton()
    {
        AudioManager.instance.SE_UI_play(AudioManager.SE_Type.SE_CANCEL_AUDIO, ed.getSEVolume, false);
        sm.BackAction();
    }
}
