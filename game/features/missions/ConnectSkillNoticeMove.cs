/// <summary>The title of the notice about active bonds, or one of its rows. A row slides in from the right, stays for a while, rises and fades out.</summary>
public class ConnectSkillNoticeMove : Component
{
    private const float FadeTime = 0.35f;

    private enum MoveState { LeftMove, UpMove, End }

    [Optional] public UILabel Label_UILabel;
    [Optional] public UnitIconLoader iconLoader;

    private ConnectSkillProducer producer;
    private MoveState Movestate;
    private float LeftMoveStopTime_count, seen = 1;
    private (UIWidget widget, float alpha)[] widgets;

    public void CharaListDataSet(ConnectSkillProducer.NoticeCharaSetData notice, ConnectSkillProducer producer)
    {
        this.producer = producer;
        Label_UILabel.text = notice.cSkillDetailText;
        var unit = ExternalData.instance.GetUnit(notice.chara.chara_id, GameConfig.BattleMode.Normal);
        iconLoader.LoadIconTexture(unit.GetIconImageId(notice.chara.grade));
    }

    protected override void OnFrame()
    {
        if (producer == null) return;
        if (Movestate == MoveState.LeftMove && LeftMove(producer.ListGoalPositionX_Adjustment, producer.LeftSpeed_Value)) Movestate = MoveState.UpMove;
        else if (Movestate == MoveState.UpMove && (LeftMoveStopTime_count += Time.delta) > producer.UpMoveIntervalTime) SecondUpMove();
        else if (Movestate == MoveState.End) Destroy(sceneObject);
    }

    /// <summary>Returns true when the target is reached.</summary>
    public bool LeftMove(float goal, float speed)
    {
        var at = transform.localPosition;
        at.x = Math.Max(goal, at.x - speed * Time.delta);
        transform.localPosition = at;
        return at.x <= goal;
    }

    private void SecondUpMove()
    {
        float goal = producer.GoalNoticeCharaListPositionY_Adjustment;
        var at = transform.localPosition;
        at.y = Math.Min(goal, at.y + producer.UpSpeed_Value * Time.delta);
        transform.localPosition = at;
        if (goal - at.y < producer.TweenAlphaActive_RangeError) FadeOut();
        if (at.y >= goal) Movestate = MoveState.End;
    }

    /// <summary>Fades out by one step. Returns true when nothing is visible any more.</summary>
    public bool FadeOut()
    {
        widgets ??= sceneObject.GetAllBelow<UIWidget>(true).Select(static widget => (widget, widget.alpha)).ToArray();
        seen = Math.Max(0, seen - Time.delta / FadeTime);
        foreach (var (widget, alpha) in widgets) widget.alpha = alpha * seen;
        return seen <= 0;
    }
}
