public partial class GameManager
{
    /// <summary>Creates a line of ink at the parent's position, over the field.</summary>
    public SumiLine CreateSumiLine(Transform parent, bool isFlipX)
    {
        const int Queue = 3010;
        const float Up = 100;
        var line = SumiLine.Get();
        if (line == null && container.sumiLineTemplate != null) line = container.sumiLineTemplate.Copy();
        if (line == null) return null;
        GameUtility.SetTransIdentity(line.transform, container.panel.transform);
        line.sceneObject.SetLayer(viewLayer);
        line.renderQueue = Queue;
        line.transform.position = parent.position;
        line.transform.localPosition += new Vector3(0, Up);
        line.transform.localScale = new(isFlipX ? -1 : 1, 1, 1);
        return line;
    }

    /// <summary>Returns the point where a unit's ink starts: the unit's head.</summary>
    public Vector2 GetSumiMapPosition(CharacterUnit unit) =>
        unit.InvertMapPosition(screenMng.FollowConvertToPoint((Vector2)unit.HeadPosition * (ScreenHeight * 0.5f))).FlipY();
}
