using static ExternalData;
using static GashaTCharaListItem;

/// <summary>The stages in which a unit is worth more. The next one comes by itself, or by the arrows.</summary>
public sealed class TokkouStageRollListAdviser : LanguageUtil
{
    private const int VIEW_TOKKOU_NUM = 10;
    private const float Patience = 5, Way = 500, Seconds = 0.3f;

    /// <summary>It moves with its two pages.</summary>
    public Transform contents;
    public TokkouStageItem page;
    public SceneObject arrowButtonParent;
    public PageDots pageSymbol;

    /// <summary>The page that was seen before, or will be next.</summary>
    private TokkouStageItem other;
    /// <summary>From the one to the other; taps don't count meanwhile.</summary>
    private bool isPlayAnim;
    private float from, way;
    private List<TokkouStageInChara> stages = [];
    private int currentIndex;
    private float pageTimer;

    public void SetRollList(List<TokkouStageInChara> stages)
    {
        this.stages = stages;
        arrowButtonParent.SetActive(stages.Count > 1);
        pageSymbol.SetCount(Math.Min(stages.Count, VIEW_TOKKOU_NUM));
        if (other == null) other = page.Copy(contents);
        Rest();
        Show(0);
    }

    private void Show(int index)
    {
        (currentIndex, pageTimer) = (index, 0);
        pageSymbol.Light(index);
        page.SetTokkouStageItem(stages[index], GetComplementString(stages[index].GetGashaTokkouStageCategory()));
    }

    /// <summary>One stage of a story also says on which of its roads.</summary>
    private static string GetComplementString(GashaTokkouStageCategory category) => category switch
    {
        GashaTokkouStageCategory.StoryNormal or GashaTokkouStageCategory.SideStoryNormal => $"({ed.GetLanguageData("common_name_375")})",
        GashaTokkouStageCategory.StoryHard or GashaTokkouStageCategory.SideStoryHard => $"({ed.GetLanguageData("common_name_376")})",
        _ => "",
    };

    public void OnClickLeftPageChangeButton() => SetActiveNextItem(-1);
    public void OnClickRightPageChangeButton() => SetActiveNextItem(1);

    private void SetActiveNextItem(int direction)
    {
        if (isPlayAnim) return;
        (page, other) = (other, page);
        (isPlayAnim, from, way) = (true, direction * Way, 1);
        page.sceneObject.SetActive(true);
        page.transform.localPosition = Vector3.zero;
        other.transform.localPosition = new(-from, 0);
        contents.localPosition = new(from, 0);
        Show((currentIndex + direction + stages.Count) % stages.Count);
    }

    private void Rest()
    {
        isPlayAnim = false;
        page.transform.localPosition = contents.localPosition = Vector3.zero;
        other.sceneObject.SetActive(false);
    }

    protected override void OnFrame()
    {
        if (isPlayAnim)
        {
            way = Math.Max(0, way - Time.unscaledDelta / Seconds);
            contents.localPosition = new(from * way, 0);
            if (way == 0) Rest();
        }
        if (stages.Count < 2) return;
        pageTimer += Time.unscaledDelta;
        if (pageTimer >= Patience) SetActiveNextItem(1);
    }
}

/// <summary>One of the stages, and until when.</summary>
public sealed class TokkouStageItem : LanguageUtil
{
    public UILabel tokkouStageLabel, tokkouTermLabel;
    public TokkouIconCreater tokkouIconCreater;
    /// <summary>Blinks when it ends soon.</summary>
    public TweenColor tweenColor;

    public void SetTokkouStageItem(TokkouStageInChara stage, string road)
    {
        tokkouStageLabel.text = ed.GetLanguageData(stage.tokkouStageData.stageName) + road;
        tokkouTermLabel.text = ed.GetTokkouEnd(stage.endDate);
        tokkouIconCreater.SetIcon(stage.param.GetValidTokkouType());
        double left = (stage.endDate - TimeUtility.GetNow()).TotalSeconds;
        (tweenColor.style, tweenColor.enabled) = (TweenStyle.PingPong, left > 0 && left < ed.playerParamInfo.gashaEndTokkouNotice);
        if (!tweenColor.enabled) tweenColor.factor = 0; // the stage before may have left it red
    }
}
