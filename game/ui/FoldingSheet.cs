/// <summary>A window whose height can be reduced if there is less to show. Its lower part moves up, and its middle stays in place.</summary>
public sealed class FoldingSheet : Component
{
    public UISprite paper;
    public Transform foot;

    private float folded;

    /// <param name="room">By how much the layout's height is reduced.</param>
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
