using static ExternalData;

/// <summary>A card that was found. At first, only its rarity is visible.</summary>
public sealed class DropEffect : LanguageUtil
{
    public UISprite dropIcon;
    public UIWidget face;
    public SceneObject newMark;
    public UnitIconBase unitIcon;

    private const float SealSeconds = 0.3f, FaceSeconds = 0.12f;

    public DropResultData drop { get; private set; }

    public void Show(DropResultData drop)
    {
        this.drop = drop;
        dropIcon.spriteName = GameConfig.dropIconList.GetValueOrDefault(drop.unit.rare, dropIcon.spriteName);
        unitIcon.useAbilityUp = drop.isExpress;
        unitIcon.EditUnitData(drop.charaData);
        newMark.SetActive(drop.isNew);
        face.sceneObject.SetActive(false);
        Fall(0);
    }

    /// <summary>Drops the card onto its place on the table.</summary>
    /// <param name="part">The fraction of the fall, from 0 to 1.</param>
    public void Fall(float part)
    {
        dropIcon.alpha = GameUtility.EaseOutQuad(part);
        dropIcon.transform.localScale = Vector3.one * (2 - GameUtility.EaseOutBack(part));
    }

    /// <param name="time">The time since the seal has started to disappear.</param>
    public void HideSeal(float time) => dropIcon.alpha = 1 - Math.Clamp(time / SealSeconds, 0, 1);

    /// <param name="time">The time since the face has appeared. It turns towards the player.</param>
    public void ShowFace(float time)
    {
        face.sceneObject.SetActive(time >= 0);
        face.transform.localScale = new Vector3(Math.Clamp(time / FaceSeconds, 0, 1), 1, 1);
    }

    public void ShowFace()
    {
        HideSeal();
        ShowFace(FaceSeconds);
    }

    public void HideSeal() => dropIcon.sceneObject.SetActive(false);
}
