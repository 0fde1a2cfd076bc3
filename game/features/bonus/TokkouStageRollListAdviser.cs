using static ExternalData;
using static GashaTCharaListItem;

/// <summary>The stages where a unit has a bonus, one at a time. They change by themselves, or when the player taps an arrow.</summary>
public sealed class TokkouStageRollListAdviser : LanguageUtil
{
    private const int VIEW_TOKKOU_NUM = 10;
    private const float Patience = 5, Way = 500, Seconds = 0.3f;

    /// <summary>The parent of both pages, which moves them.</summary>
    public Transform contents;
    public TokkouStageItem page;
    public SceneObject arrowButtonParent;
    public PageDots pageSymbol;

    /// <summary>The page that was visible before, or will be next.</summary>
    private TokkouStageItem other;
    /// <summary>Whether one page is replacing the other. Taps are ignored until then.</summary>
    private bool isPlayAnim;
    private float from, way;
    private List<TokkouStageInChara> stages = [];
    private int currentIndex;
    private float pageTimer;

    public void SetRollList(List<TokkouStageInChara> stages)
    {
        this.stages = stages;
        arrowButtonParent.SetActive(stages.Count > 1);
        pageSymbol.CreatePageSymbol(Math.Min(stages.Count, VIEW_TOKKOU_NUM));
        if (other == null) other = page.Copy(contents);
        FinishedActiveOff();
        SetRollItem(0);
    }

    private void SetRollItem(int index)
    {
        (currentIndex, pageTimer) = (index, 0);
        pageSymbol.SetIndexSymbolSprite(index);
        page.SetTokkouStageItem(stages[index], GetComplementString(stages[index].GetGashaTokkouStageCategory()));
    }

    /// <summary>For a single stage of a story, says whether it is normal or hard.</summary>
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
        SetRollItem((currentIndex + direction + stages.Count) % stages.Count);
    }

    private void FinishedActiveOff()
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
            if (way == 0) FinishedActiveOff();
        }
        if (stages.Count < 2) return;
        pageTimer += Time.unscaledDelta;
        if (pageTimer >= Patience) SetActiveNextItem(1);
    }
}

/// <summary>One of the stages, with the end of the bonus.</summary>
public sealed class TokkouStageItem : LanguageUtil
{
    public UILabel tokkouStageLabel, tokkouTermLabel;
    public TokkouIconCreater tokkouIconCreater;
    /// <summary>Blinks if the bonus ends soon.</summary>
    public TweenColor tweenColor;

    public void SetTokkouStageItem(TokkouStageInChara stage, string road)
    {
        tokkouStageLabel.text = ed.GetLanguageData(stage.tokkouStageData.stageName) + road;
        tokkouTermLabel.text = ed.GetTokkouEnd(stage.endDate);
        tokkouIconCreater.SetIcon(stage.param.GetValidTokkouType());
        double left = (stage.endDate - TimeUtility.GetNow()).TotalSeconds;
        (tweenColor.style, tweenColor.enabled) = (TweenStyle.PingPong, left > 0 && left < ed.playerParamInfo.gashaEndTokkouNotice);
        if (!tweenColor.enabled) tweenColor.factor = 0; // the previous stage may have left it red
    }
}
