/// <summary>Turns push messages on or off.</summary>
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
