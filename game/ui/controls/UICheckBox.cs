/// <summary>Shows whether something is checked. Its owner changes the state.</summary>
public sealed partial class UICheckBox : Component
{
    public enum CheckBoxType { Common_Btn_Check, Drop_Check, GDPR_Check }

    private static readonly (string on, string off)[] Sprites =
    [
        ("common_btn_check_on", "common_btn_check_off"), ("drop_check_normal_on", "drop_check_normal_off"),
        ("common_badge_check_on", "common_badge_check_off"),
    ];

    public UISprite _checkBox;
    public CheckBoxType _checkBoxType;
    public bool isAwakeInit = true, defaultCheckFlag = true;

    private bool checkFlag = true;

    protected override void OnCreated()
    {
        if (isAwakeInit) Init();
    }

    public void Init() => SetCheckBox(defaultCheckFlag);

    public void SetCheckBox(bool isChecked)
    {
        checkFlag = isChecked;
        UpdateSprite(isChecked);
    }

    public void UpdateSprite(bool isChecked)
    {
        var (on, off) = Sprites[(int)_checkBoxType];
        _checkBox.spriteName = isChecked ? on : off;
    }
}

[Offered]
public partial class UICheckBox
{
    public bool CheckFlag => checkFlag;
    public void Draw() => _checkBox.enabled = true;
    public void Hide() => _checkBox.enabled = false;
}
