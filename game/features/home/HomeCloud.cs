/// <summary>A cloud that crosses the sky from right to left again and again, each time at another height and in another size.</summary>
public class HomeCloud : Component
{
    public TweenPosition tweenPosition;

    private float halfWidth, halfHeight, minScale, maxScale;

    public void SetCloud(float width, float height, float minDuration, float maxDuration, float minScale, float maxScale)
    {
        (halfWidth, halfHeight, this.minScale, this.maxScale) = (width / 2, height / 2, minScale, maxScale);
        Place();
        tweenPosition.duration = Between(minDuration, maxDuration);
        tweenPosition.factor = Between(0, 1); // spreads the clouds over the whole sky from the beginning
        tweenPosition.onFinished.Add(CrossAgain);
        tweenPosition.PlayForward();
    }

    private void CrossAgain()
    {
        Place();
        tweenPosition.ResetToBeginning();
        tweenPosition.PlayForward();
    }

    private void Place()
    {
        float y = Between(-halfHeight, halfHeight), scale = Between(minScale, maxScale);
        transform.localScale = new Vector3(scale, scale, 1);
        (tweenPosition.from, tweenPosition.to) = (new Vector3(halfWidth, y, 0), new Vector3(-halfWidth, y, 0));
    }

    private static float Between(float least, float most) => least + (most - least) * Random.Shared.NextSingle();
}
