using static GameConfig;

/// <summary>A slot of a mission's collection: a unit that can be found there, or the lucky box with its chance.</summary>
public sealed class DropCompleteIcon : LanguageUtil
{
    public UnitIconBase unitIcon;
    public UISprite check, box;
    public SceneObject rateBg;
    public UILabel rate;

    /// <summary>0 for the box.</summary>
    public uint unitId { get; private set; }

    public void ShowUnit(uint unitId, bool isFound)
    {
        this.unitId = unitId;
        unitIcon.EditUnitData(new Net.CharaData { chara_id = unitId });
        SwitchBox(false);
        SetIcon(isFound);
    }

    /// <param name="chance">In tenths of a percent.</param>
    public void ShowBox(int chance, bool isOpen)
    {
        rate.text = chance % 10 == 0 ? $"{chance / 10:#,0}%" : $"{chance / 10:#,0}.{chance % 10:#,0}%";
        SwitchBox(true);
        SetIcon(isOpen);
    }

    public void SetIcon(bool isFound)
    {
        unitIcon.SetDisableColor(!isFound);
        check.spriteName = dropCompleteSpriteName[isFound ? DropCompleteSpriteType.NormalCheck : DropCompleteSpriteType.NormalUncheck];
        box.spriteName = dropCompleteSpriteName[isFound ? DropCompleteSpriteType.LuckBoxOpen : DropCompleteSpriteType.LuckBoxClose];
    }

    private void SwitchBox(bool isBox)
    {
        unitIcon.sceneObject.SetActive(!isBox);
        check.sceneObject.SetActive(!isBox);
        box.sceneObject.SetActive(isBox);
        rateBg.SetActive(isBox);
    }
}
