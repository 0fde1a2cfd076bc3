/// <summary>
/// Lightning on the frames of the rarest units. The pictures flash up and fade out one after the other, while the frame is visible. The icons in a list
/// start at different times.
/// </summary>
public sealed class UnitIconThunderEffect : Component
{
    [Serializable]
    public sealed class EffectTexture
    {
        public List<Texture> textures = [];
    }

    /// <summary>A flash. Its duration is in frames, with 60 frames per second. The delay after the previous flash is in seconds.</summary>
    [Serializable]
    public sealed class EffectKey
    {
        public float toAlpha, fromAlpha, delay, duration;
        public int texIdx;
    }

    private const float RANDOM_RANGE_MAX = 0.5f;
    private const int EFFECT_DEPTH = 1;

    private UITexture uiTexture;
    private TweenColor tweenColor;
    private EffectTexture effectTexture = new();
    private List<EffectKey> keyList = [];
    private int keyIndex;
    private bool isGrayOut;

    /// <summary>Without keys, nothing is shown.</summary>
    /// <param name="adjustPos">The distance from the parent's centre.</param>
    public void InitializeEffect(Transform parent, Vector2 adjustPos, EffectTexture textures, List<EffectKey> keys)
    {
        sceneObject.SetActive(keys.Count > 0);
        if (keys.Count == 0) return;
        (effectTexture, keyList, keyIndex) = (textures, keys, 0);
        transform.SetParent(parent, false);
        transform.localPosition = adjustPos;
        sceneObject.SetLayer(parent.sceneObject.layer);
        if (uiTexture == null) (uiTexture, tweenColor) = (sceneObject.Add<UITexture>(), sceneObject.Add<TweenColor>());
        uiTexture.depth = EFFECT_DEPTH;
        SetAnimationParameter(keys[0]);
        tweenColor.delay += Dice.Range(0, RANDOM_RANGE_MAX);
        Flash();
    }

    /// <summary>Takes effect with the next flash.</summary>
    public bool isEnabled { set => isGrayOut = !value; }

    [Offered]
    public void ChangeGrayOut(bool isNormalColor) => isEnabled = isNormalColor;

    private void SetAnimationParameter(EffectKey key)
    {
        var colour = isGrayOut ? Color.grey : Color.white;
        (tweenColor.from, tweenColor.to) = (colour with { a = key.fromAlpha }, colour with { a = key.toAlpha });
        (tweenColor.delay, tweenColor.duration) = (key.delay, key.duration / Time.FramesPerSecond);
        tweenColor.onFinished.Set(NextKeyEvent);
        if (key.texIdx >= effectTexture.textures.Count) return;
        var texture = effectTexture.textures[key.texIdx];
        uiTexture.mainTexture = texture;
        uiTexture.SetSize(texture.width, texture.height);
    }

    private void Flash()
    {
        tweenColor.ResetToBeginning();
        tweenColor.PlayForward();
    }

    private void NextKeyEvent()
    {
        keyIndex = (keyIndex + 1) % keyList.Count;
        SetAnimationParameter(keyList[keyIndex]);
        Flash();
    }
}
