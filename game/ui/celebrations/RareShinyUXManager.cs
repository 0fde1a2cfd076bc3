using System.Collections;

/// <summary>The light around units of the highest rarity. It shines until it is stopped.</summary>
public sealed class RareShinyUXManager : Component
{
    public enum ShinyPattern { None, CharaDetail, HomeChara }

    private const string SUB_FOLDER_PATH = "UX";
    /// <summary>Plays the animation in an endless loop.</summary>
    private const int UX_PLAY_ANIM_COUNT = 0;

    private SSController template, copy;
    private Action endCallBack;
    private int turn;

    public bool IsPlay => copy != null && !copy.cachedSSYWPlayer.stop;

    /// <param name="startDelay">In seconds.</param>
    /// <param name="end">Called when the effect has ended, was stopped or doesn't exist. If it is stopped while loading, the call comes after loading.</param>
    public void PlayShiny(ShinyPattern pattern, float startDelay, int sortingOrder, Action end)
    {
        StopUX();
        if (pattern != ShinyPattern.None)
            ABRManager.instance.StartRoutine(Play(++turn,
                pattern == ShinyPattern.HomeChara ? "ux_00024_shiny_sato" : "ux_00025_shiny_chara", startDelay, sortingOrder, end));
    }

    public void StopUX()
    {
        turn++; // an effect that is still loading is dropped
        if (copy != null) Destroy(copy.sceneObject);
        if (template != null) template.Free();
        copy = template = null;
        var end = endCallBack;
        endCallBack = null;
        end?.Invoke();
    }

    private IEnumerator Play(int wanted, string name, float startDelay, int sortingOrder, Action end)
    {
        SSController found = null;
        yield return ABRManager.instance.LoadCommonUXSpriteCoroutine(name, SUB_FOLDER_PATH, loaded => found = loaded);
        if (startDelay > 0) yield return new WaitSeconds(startDelay);
        if (this == null || wanted != turn)
        {
            end?.Invoke();
            yield break;
        }
        endCallBack = end;
        if (found == null)
        {
            StopUX();
            yield break;
        }
        template = found;
        copy = template.Copy(transform);
        copy.transform.localPosition = new Vector3(0, 0, -1);
        copy.SetLayer(sceneObject.layer);
        copy.SetSortingOrder(sortingOrder);
        copy.SetRenderQueue(UIPanel.FindOrAdd(transform, sceneObject.layer).startingRenderQueue + 50);
        copy.cachedSSYWPlayer.Play(null, UX_PLAY_ANIM_COUNT, false);
    }

    protected override void OnFrame()
    {
        if (copy != null && !IsPlay) StopUX();
    }

    protected override void OnDestroyed() => StopUX();
}
