/// <summary>Shows the animated price of a free draw at any speed: <c>./play --scene SceneFreeDrawTest</c>.</summary>
public sealed class FreeGashaEffectViewerManager : Component
{
    private enum ViewerPhaseType { Stop, Change, Play, Playing, Reset }

    private static readonly string[] PhaseNames = ["停止中", "演出速度切り替え中", "再生開始", "再生中", "初期化中"];

    public GashaButton[] gashaButtonList = [];
    public DebugMenuList controls;

    private ViewerPhaseType nowPhase = ViewerPhaseType.Reset, nextPhase;
    private float duration;

    private IEnumerable<UITween> tweens => gashaButtonList.Select(static button => button.useJewelTweens);

    protected override void OnStart()
    {
        foreach (var button in gashaButtonList)
        {
            button.free.SetActive(true);
            (button.one.text, button.one.color,
                button.useJewel.text) = (ExternalData.instance.GetLanguageData("letters_open", 1), Color.white, "0");
        }
        duration = tweens.First().duration;
        controls.Show([
            new("再生", OnPressAnimationPlay), new("停止", OnPressAnimationStop),
            LikeEditorGUILayout.FloatField("演出時間", () => duration, OnPressChangeAnimationSpeed), new("状態", value: () => PhaseNames[(int)nowPhase]),
        ]);
    }

    private void OnPressAnimationPlay() => nextPhase = ViewerPhaseType.Play;
    private void OnPressAnimationStop() => nextPhase = ViewerPhaseType.Reset;
    private void OnPressChangeAnimationSpeed(float seconds) => (duration, nextPhase) = (seconds, ViewerPhaseType.Change);

    protected override void OnFrame()
    {
        if (nowPhase == nextPhase) return;
        nowPhase = nextPhase;
        foreach (var tween in tweens)
        {
            if (nowPhase == ViewerPhaseType.Play) tween.PlayForward();
            else if (nowPhase == ViewerPhaseType.Change) tween.duration = duration;
            else if (nowPhase == ViewerPhaseType.Reset) (tween.factor, tween.enabled) = (0, false);
        }
        nextPhase = nowPhase switch
        {
            ViewerPhaseType.Reset => ViewerPhaseType.Stop,
            ViewerPhaseType.Play => ViewerPhaseType.Playing,
            ViewerPhaseType.Change => ViewerPhaseType.Reset,
            _ => nowPhase,
        };
        controls.UpdateListState();
    }
}
