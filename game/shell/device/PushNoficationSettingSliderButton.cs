/// <summary>Lets the service's messages come, or not.</summary>
[Offered]
public sealed class PushNoficationSettingSliderButton : SliderButton
{
    public override void SetButtonBg()
    {
        base.SetButtonBg();
        ExternalData.instance.userInfo.isPush = IsState;
        PushNotificationManager.SetPushNotification(IsState);
    }
}
