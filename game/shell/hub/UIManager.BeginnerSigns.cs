/// <summary>Signs that point new players to buttons, stages and missions.</summary>
public partial class UIManager
{
    /// <summary>Adds a sign. If the player's rank is too high for signs, removes the old ones instead.</summary>
    public void CreateBeginnerIcon(Transform parent, float x, float y, SceneObject template)
    {
        string name = BeginnerSignAsset.GetBeginnerMarkPrefabName();
        var common = ed.beginnerSignCommonParameters;
        if (ed.getPlayerRank >= common.beginnerMaxPlayerRank)
        {
            DestroyChildObject(parent, name);
            return;
        }
        var sign = ResourceManager.CreateObject(template, parent, new Vector3(x, y));
        sign.name = name;
        var picture = sign.Get<UITexture>();
        (picture.width, picture.height) = (common.uiSizeX, common.uiSizeY);
        var blinking = sign.Get<TweenAlpha>();
        (blinking.duration, blinking.style) = (common.uiAnimDuration, TweenStyle.PingPong);
    }

    public void DestroyChildObject(Transform parent, string name)
    {
        foreach (var child in parent)
            if (child.sceneObject.name == name) LiveObject.Destroy(child.sceneObject);
    }

    /// <summary>Adds the sign to a stage's row. The row may have shown another stage before, so the old sign is removed first.</summary>
    public void CreateStageBeginnerMark(StageData stage, Transform parent, SceneObject template)
    {
        DestroyChildObject(parent, BeginnerSignAsset.GetBeginnerMarkPrefabName());
        if (ed.IsOpenStage((uint)stage.id) && !stage.missionList.TrueForAll(ed.IsMissionClear)
            && ed.beginnerSignDataList.Find(sign => sign.stageId == stage.id) is { isEnabld: true } sign)
            CreateBeginnerIcon(parent, sign.signPosX, sign.signPosY, template);
    }

    /// <summary>Adds the sign to the rows of a stage's easier missions.</summary>
    public void CreateMissionListBeginnerIcon(int stageId, MissionInfo mission, Transform parent, SceneObject template)
    {
        DestroyChildObject(parent, BeginnerSignAsset.GetBeginnerMarkPrefabName());
        if (mission.difficulty > ed.beginnerSignCommonParameters.difficulty) return;
        if (ed.beginnerSignDataList.FindLast(sign => sign.categoryId == (int)BeginnerSignAsset.categoryType.stage
            && sign.stageId == stageId) is { isEnabld: true } sign)
            CreateBeginnerIcon(parent, sign.signMissionPosX, sign.signMissionPosY, template);
    }
}
