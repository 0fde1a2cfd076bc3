using System.Collections;

/// <summary>The light around the card that is being turned over.</summary>
public sealed partial class DropViewController
{
    private const string cDropFolder = "Drop", CardEffect = "12_03_end01";
    private const int cEffectQueueOffset = 500;

    private SSController template, cardEffect;
    private float fadeOutTime, iconTime;

    private bool isCardEffect => cardEffect != null && !cardEffect.cachedSSYWPlayer.stop;

    private IEnumerator LoadCardEffect()
    {
        if (template != null) yield break;
        bool isLoaded = false;
        var abr = ABRManager.instance;
        abr.StartRoutine(abr.LoadCommonUXSpriteCoroutine(CardEffect, cDropFolder, found => (template, isLoaded) = (found, true)));
        while (!isLoaded) yield return null;
    }

    /// <param name="end">The label at which it ends. If empty, it plays to its last frame.</param>
    private void PlayCardEffect(Vector3 place, string end)
    {
        if (template == null) return;
        if (cardEffect == null)
        {
            cardEffect = template.Copy(transform);
            cardEffect.SetLayer(sceneObject.layer);
            cardEffect.SetRenderQueue(UIPanel.FindOrAdd(transform, sceneObject.layer).startingRenderQueue + cEffectQueueOffset);
            fadeOutTime = Math.Max(0, cardEffect.cachedSSYWPlayer.animeData.GetLabelTime("fadeout"));
            iconTime = Math.Max(0, cardEffect.cachedSSYWPlayer.animeData.GetLabelTime("icon"));
        }
        cardEffect.sceneObject.SetActive(true);
        cardEffect.transform.localPosition = place;
        cardEffect.cachedSSYWPlayer.endLabel = end;
        cardEffect.cachedSSYWPlayer.Play(null, 1, false);
    }

    private void HideCardEffect()
    {
        if (cardEffect != null) cardEffect.sceneObject.SetActive(false);
    }

    protected override void OnDestroyed()
    {
        if (template != null) template.Free();
    }
}
