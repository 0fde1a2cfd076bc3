/// <summary>The gloss that moves over the plates of the highest leagues.</summary>
public class LeaguePlateGloss : Component
{
    public UISprite glossSprite;
    public TweenPosition tweenPosition;
    public TweenAlpha tweenAlpha;
    public TweenScale tweenScale;

    public void SetGloss(bool isActive) => glossSprite.sceneObject.SetActive(isActive);

    public void ResetToBeginningAllTween()
    {
        tweenAlpha.ResetToBeginning();
        tweenPosition.ResetToBeginning();
        tweenScale.ResetToBeginning();
    }
}
