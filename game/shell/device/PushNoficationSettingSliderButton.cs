/// <summary>Lets the service's messages come, or not.</summary>
[Awaiting("settings with sliders in the place of two buttons")]
public sealed class PushNoficationSettingSliderButton : SliderButton
{
    public override void SetButtonBg()
    {
        base.SetButtonBg();
        ExternalData.instance.userInfo.isPush = IsState;
        PushNotificationManager.SetPushNotification(IsState);
    }
}
