/// <summary>If the player ticks this box, the explanation isn't shown again.</summary>
public sealed class DescriptionHiddenCheckBox : CommonDescriptionTagScript
{
    private const string checkBoxOn = "common_btn_check_on", checkBoxOff = "common_btn_check_off";

    public UILabel label;
    public UISprite checkBox;

    private bool checkFlag;

    /// <param name="scripts">The key of the text, and "on" if the box is ticked at the start.</param>
    public override void Create(string[] scripts)
    {
        base.Create(scripts);
        if (scripts.Length > 0) label.text = ed.GetLanguageData(scripts[0]);
        SetCheckBox(scripts.Length > 1 && scripts[1].Equals("on", StringComparison.OrdinalIgnoreCase));
    }

    public void SetCheckBox(bool check)
    {
        checkFlag = check;
        checkBox.spriteName = check ? checkBoxOn : checkBoxOff;
    }

    public void OnClick()
    {
        SetCheckBox(!checkFlag);
        Play(SE_Type.SE_SELECT);
    }

    public override void Destroy()
    {
        if (checkFlag && parentDescription.id > 0) ed.userInfo.SetPlayDescriptionNo(parentDescription.id);
    }
}
