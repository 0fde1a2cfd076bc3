using System.Collections;
using static ExternalData;

/// <summary>Introduces a unit that the player has never had: its large picture fills the screen until he touches it.</summary>
public sealed class DropIntroduction : LanguageUtil
{
    public UITexture cardTexture;
    public UILabel epithet, unitName;

    private bool isTouched;

    private Tween tween => Get<Tween>();

    public void OnClickIntroduction() => isTouched = true;

    public IEnumerator Show(DropResultData drop)
    {
        Texture picture = null;
        yield return ABRManager.instance.LoadUnitCardTextureCoroutine(drop.unit.cardImageId, loaded => picture = loaded);
        cardTexture.mainTexture = picture;
        cardTexture.enabled = picture != Texture.white;
        epithet.text = ed.GetUnitNameLanguageData(drop.unit.id);
        unitName.text = ed.GetUnitCodeNameLanguageData(drop.unit.id);
        sceneObject.SetActive(true);
        AudioManager.instance.SEPlay("JG_1_feature_chara", ed.getSEVolume, false);
        tween.SetOnImmediate(false);
        isTouched = false;
        tween.isOn = true;
        while (!isTouched || tween.IsActive) yield return null;
        tween.isOn = false;
        while (tween.IsActive) yield return null;
        sceneObject.SetActive(false);
    }
}
