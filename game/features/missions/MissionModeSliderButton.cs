/// <summary>Switches between the normal and the hard version of the story.</summary>
[Offered]
public sealed class MissionModeSliderButton : SliderButton
{
    private static readonly Vector3 AtNormal = new(-63, -5, 0), AtHard = new(-16, -5, 0);

    public SceneObject labelObject;
    public UILabel buttonLabel;
    public string normalString = "", hardString = "";

    public override void SetButtonBg()
    {
        (Bg.spriteName, ThumbSprite.spriteName) = IsState ? ("05_switch_red", "05_botan") : ("05_switch_bl", "05_botan_bl");
        labelObject.transform.localPosition = IsState ? AtHard : AtNormal;
        string own = IsState ? hardString : normalString;
        buttonLabel.text = own != "" ? own : ExternalData.instance.GetLanguageData(IsState ? "common_name_376" : "common_name_375");
    }
}
