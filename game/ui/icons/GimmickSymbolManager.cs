using System.Collections;

/// <summary>What lies on the fields of a mission: a row of signs with their names. Whoever holds one reads what it does.</summary>
public class GimmickSymbolManager : LanguageUtil
{
    public UIGrid gimmickGrid;
    public GimmickSymbolLoader symbolPrefab;
    public SceneObject noneText;
    /// <summary>For signs that can't say it themselves.</summary>
    [Optional] public Popup popupPrefab;

    private Popup popup;

    public void InitGimmickData(uint missionId)
    {
        Delete();
        foreach (var kind in FindKinds(missionId)) symbolPrefab.Copy(gimmickGrid.transform).Initialize(kind, this);
        gimmickGrid.Reposition();
        noneText.SetActive(gimmickGrid.transform.childCount == 0);
        if (popup != null) popup.sceneObject.SetActive(false);
    }

    public static IEnumerable<GimmickData> FindKinds(uint missionId)
    {
        var kinds = ed.GetGimmickDataList();
        return ed.mapGimmickListData.GetValueOrDefault(missionId, []).Select(type => kinds.Find(kind => kind.typeId == type))
            .Where(static kind => kind != null);
    }

    public void Delete()
    {
        GimmickSymbolLoadManager.instance.CancelLoadRequest([]);
        while (gimmickGrid.transform.childCount > 0) DestroyImmediate(gimmickGrid.transform.GetChild(0).sceneObject);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (GimmickSymbolLoadManager.isInstance) GimmickSymbolLoadManager.instance.DestoryTextures();
    }

    /// <param name="position">What it explains, seen from the row.</param>
    public void ShowWindow(Vector3 position, string title, string text)
    {
        if (popup == null) popup = popupPrefab.Copy(transform);
        popup.Initialize(title, text, position);
    }

    public void HideWindow()
    {
        if (popup != null) popup.Fade();
    }
}

public sealed class GimmickSymbolLoadManager : IconLoadManagerBase<int, GimmickSymbolLoadManager>
{
    protected override IEnumerator OnLoadTextureCoroutine(int imageId, Action<Texture> callback) =>
        ABRManager.instance.LoadGimmickSymbolTextureCoroutine(imageId, true, callback);
}

/// <summary>The sign of something on a field.</summary>
public class GimmickSymbolLoader : IconLoaderBase<int, GimmickSymbolLoadManager>
{
    public UILabel title;
    /// <summary>What it does, where there is room for it.</summary>
    [Optional] public UILabel text;

    private GimmickData data;
    private GimmickSymbolManager row;

    public void Initialize(GimmickData data, GimmickSymbolManager row)
    {
        (this.data, this.row) = (data, row);
        title.text = ExternalData.instance.GetLanguageData(data.titleLangId);
        if (text != null) text.text = ExternalData.instance.GetLanguageData(data.textLangId);
        Load(data.imageId, null);
    }

    public void OnPress(bool isDown)
    {
        if (text != null) return; // he reads it already
        if (isDown) row.ShowWindow(row.transform.ToLocal(texture.transform.position), title.text, ExternalData.instance.GetLanguageData(data.textLangId));
        else row.HideWindow();
    }

    /// <summary>A finger that slides along the row reads one after another.</summary>
    public void OnDragOver(SceneObject pressed)
    {
        if (pressed.Get<GimmickSymbolLoader>() != null) OnPress(true);
    }

    public void OnDragOut(SceneObject pressed) => OnPress(false);
}
