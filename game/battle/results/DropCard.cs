using static ExternalData;

/// <summary>A card that was found. At first one only sees how rare it is.</summary>
public sealed class DropCard : LanguageUtil
{
    public UISprite dropIcon;
    public UIWidget face;
    public SceneObject newMark;
    public UnitIconBase unitIcon;

    public DropResultData drop { get; private set; }

    public void Show(DropResultData drop)
    {
        this.drop = drop;
        dropIcon.spriteName = GameConfig.dropIconList.GetValueOrDefault(drop.unit.rare, dropIcon.spriteName);
        unitIcon.EditUnitData(drop.charaData);
        newMark.SetActive(drop.isNew);
        face.sceneObject.SetActive(false);
        Fall(0);
    }

    /// <summary>Onto its place on the table.</summary>
    /// <param name="part">Of the way, from 0 to 1.</param>
    public void Fall(float part)
    {
        dropIcon.alpha = GameUtility.EaseOutQuad(part);
        dropIcon.transform.localScale = Vector3.one * (2 - GameUtility.EaseOutBack(part));
    }

    public void TurnOver(float part)
    {
        float width = Math.Abs(1 - 2 * part);
        if (part < 0.5f) dropIcon.transform.localScale = new Vector3(width, 1, 1);
        else
        {
            ShowFace();
            face.transform.localScale = new Vector3(width, 1, 1);
        }
    }

    public void ShowFace()
    {
        HideSeal();
        face.sceneObject.SetActive(true);
        face.transform.localScale = Vector3.one;
    }

    public void HideSeal() => dropIcon.sceneObject.SetActive(false);
}
