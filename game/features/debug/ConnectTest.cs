/// <summary>Draws the line of a bond from one target to the next, then removes it again: <c>./play --scene SceneConnectTest</c>.</summary>
public sealed class ConnectTest : Component
{
    public ConnectLine lineTemplate;
    public UIPanel way;
    public Transform[] targets = [];
    public DebugMenuList controls;
    public float startWidth = 32, endWidth = 32, time = 0.1f;

    private GameUtility.CLerp lerp;
    private ConnectLine line;
    private int index = int.MaxValue; // nothing runs yet
    private bool start;

    protected override void OnStart()
    {
        line = lineTemplate.Copy(way.transform);
        line.renderQueue = way.startingRenderQueue + 1;
        line.SetStartPosition(targets[0].localPosition);
        controls.Show([
            new("スタート", () => start = true), LikeEditorGUILayout.FloatField("時間", () => time, value => time = value),
            LikeEditorGUILayout.FloatField("開始幅", () => startWidth, value => startWidth = value),
            LikeEditorGUILayout.FloatField("終了幅", () => endWidth, value => endWidth = value),
            .. targets.SelectMany(static (target, index) => LikeEditorGUILayout.Vector2($"{index + 1}", () => target.localPosition,
                place => target.localPosition = place)),
        ]);
    }

    protected override void OnFrame()
    {
        if (start)
        {
            line.SetStartPosition(targets[0].localPosition);
            (line.startWidth, line.endWidth, lerp, index, start) = (startWidth, endWidth, new(time) { start = 0, next = 1 }, 0, false);
        }
        if (index >= targets.Length - 1)
        {
            line.EndRemove();
            return;
        }
        lerp.time = 1;
        line.UpdatePoint(Vector2.Lerp(targets[index].localPosition, targets[index + 1].localPosition, lerp));
        if (!lerp.isEnd) return;
        index++;
        (lerp.start, lerp.next) = (0, 1);
    }
}
