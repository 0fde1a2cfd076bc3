using System.Collections;
using static ExternalData;

/// <summary>A card that was found. At first one only sees how rare it is.</summary>
public sealed class DropCard : LanguageUtil
{
    private const float LandSeconds = 0.5f, TurnSeconds = 0.12f;

    public UISprite dropIcon;
    public SceneObject face, newMark;
    public UnitIconBase unitIcon;

    public DropResultData drop { get; private set; }

    public void Show(DropResultData drop)
    {
        this.drop = drop;
        dropIcon.spriteName = GameConfig.dropIconList.GetValueOrDefault(drop.unit.rare, dropIcon.spriteName);
        unitIcon.EditUnitData(drop.charaData);
        newMark.SetActive(drop.isNew);
        face.SetActive(false);
        dropIcon.alpha = 0;
    }

    /// <summary>Falls onto its place.</summary>
    public IEnumerator Land(float delay)
    {
        for (float time = -delay; time < LandSeconds; time += Time.unscaledDelta)
        {
            float part = Math.Clamp(time / LandSeconds, 0, 1);
            dropIcon.alpha = GameUtility.EaseOutQuad(part);
            dropIcon.transform.localScale = Vector3.one * (2 - GameUtility.EaseOutBack(part));
            yield return null;
        }
        dropIcon.alpha = 1;
        dropIcon.transform.localScale = Vector3.one;
    }

    public IEnumerator TurnOver()
    {
        AudioManager.instance.SEPlay("SE_88_char_open", ed.getSEVolume, false);
        yield return Narrow(dropIcon.transform, 1, 0);
        dropIcon.sceneObject.SetActive(false);
        face.SetActive(true);
        yield return Narrow(face.transform, 0, 1);
    }

    private static IEnumerator Narrow(Transform side, float from, float to)
    {
        for (float time = 0; time < TurnSeconds; time += Time.unscaledDelta)
        {
            side.localScale = new Vector3(from + (to - from) * time / TurnSeconds, 1, 1);
            yield return null;
        }
        side.localScale = new Vector3(to, 1, 1);
    }
}
