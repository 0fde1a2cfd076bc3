/// <summary>A window that gets lower where there is less to show: what lies at its foot moves up, and its middle stays where it is.</summary>
public sealed class FoldingSheet : Component
{
    public UISprite paper;
    public Transform foot;

    private float folded;

    /// <param name="room">How much of the layout's height is spared.</param>
    public void Fold(float room)
    {
        float more = room - folded;
        folded = room;
        paper.height -= (int)more;
        paper.transform.localPosition += new Vector3(0, more / 2);
        foot.localPosition += new Vector3(0, more);
        transform.localPosition -= new Vector3(0, more / 2);
    }
}
