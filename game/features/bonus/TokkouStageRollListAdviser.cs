using static ExternalData;
using static GashaTCharaListItem;

/// <summary>The stages in which a unit is worth more. The next one comes by itself, or by the arrows.</summary>
public sealed class TokkouStageRollListAdviser : LanguageUtil
{
    private const string DotOff = "slide_paging_02_off", DotOn = "slide_paging_02_on";
    private const int VIEW_TOKKOU_NUM = 10;
    private const float Patience = 5, Way = 420, Quickness = 14;

    /// <summary>The page, which comes from the side that it lies on.</summary>
    public Transform contents;
    public UILabel tokkouStageLabel, tokkouTermLabel;
    public TokkouIconCreater tokkouIconCreater;
    public SceneObject arrowButtonParent;
    public UIGrid pageSymbol;
    public UISprite pageSymbolPrefab;
    /// <summary>Blinks when it ends soon.</summary>
    public TweenColor tweenColor;

    private readonly List<UISprite> symbolSpriteList = [];
    private List<TokkouStageInChara> stages = [];
    private int currentIndex;
    private float pageTimer;

    public void SetRollList(List<TokkouStageInChara> stages)
    {
        this.stages = stages;
        arrowButtonParent.SetActive(stages.Count > 1);
        int dots = stages.Count > 1 ? Math.Min(stages.Count, VIEW_TOKKOU_NUM) : 0;
        while (symbolSpriteList.Count < dots) symbolSpriteList.Add(pageSymbolPrefab.Copy(pageSymbol.transform));
        for (int i = 0; i < symbolSpriteList.Count; i++) symbolSpriteList[i].sceneObject.SetActive(i < dots);
        pageSymbol.Reposition();
        Show(0);
    }

    private void Show(int index)
    {
        (currentIndex, pageTimer) = (index, 0);
        for (int i = 0; i < symbolSpriteList.Count; i++) symbolSpriteList[i].spriteName = i == index ? DotOn : DotOff;
        var stage = stages[index];
        tokkouStageLabel.text = ed.GetLanguageData(stage.tokkouStageData.stageName) + GetComplementString(stage.GetGashaTokkouStageCategory());
        tokkouTermLabel.text = ed.GetTokkouEnd(stage.endDate);
        tokkouIconCreater.SetIcon(stage.param.GetValidTokkouType());
        double left = (stage.endDate - TimeUtility.GetNow()).TotalSeconds;
        (tweenColor.style, tweenColor.enabled) = (TweenStyle.PingPong, left > 0 && left < ed.playerParamInfo.gashaEndTokkouNotice);
        if (!tweenColor.enabled) tweenColor.factor = 0; // the stage before may have left it red
    }

    /// <summary>One stage of a story also says on which of its roads.</summary>
    private static string GetComplementString(GashaTokkouStageCategory category) => category switch
    {
        GashaTokkouStageCategory.StoryNormal or GashaTokkouStageCategory.SideStoryNormal => $" ({ed.GetLanguageData("common_name_375")})",
        GashaTokkouStageCategory.StoryHard or GashaTokkouStageCategory.SideStoryHard => $" ({ed.GetLanguageData("common_name_376")})",
        _ => "",
    };

    public void OnClickLeftPageChangeButton() => Turn(-1);
    public void OnClickRightPageChangeButton() => Turn(1);

    private void Turn(int direction)
    {
        Play(SE_Type.SE_SELECT);
        SetActiveNextItem(direction);
    }

    private void SetActiveNextItem(int direction)
    {
        Show((currentIndex + direction + stages.Count) % stages.Count);
        contents.localPosition = new(direction * Way, 0);
        UISpring.Begin(contents.sceneObject, Vector3.zero, Quickness);
    }

    protected override void OnFrame()
    {
        if (stages.Count < 2) return;
        pageTimer += Time.unscaledDelta;
        if (pageTimer >= Patience) SetActiveNextItem(1);
    }
}
