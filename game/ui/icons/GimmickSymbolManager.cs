using System.Collections;

/// <summary>The field effects of a mission: a row of symbols with their names. A pressed symbol shows what it does.</summary>
public class GimmickSymbolManager : LanguageUtil
{
    public UIGrid gimmickGrid;
    public GimmickSymbolLoader symbolPrefab;
    public SceneObject noneText;
    /// <summary>Used by symbols that don't show their texts themselves.</summary>
    [Optional] public Popup popupPrefab;

    private Popup gimmickSymbolPopup;

    public void InitGimmickData(uint missionId)
    {
        Delete();
        foreach (var kind in FindKinds(missionId)) symbolPrefab.Copy(gimmickGrid.transform).Initialize(kind, this);
        gimmickGrid.Reposition();
        noneText.SetActive(gimmickGrid.transform.childCount == 0);
        if (gimmickSymbolPopup != null) gimmickSymbolPopup.sceneObject.SetActive(false);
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

    /// <param name="position">The position of the symbol, relative to the row.</param>
    public void ShowWindow(Vector3 position, string title, string text)
    {
        if (gimmickSymbolPopup == null) gimmickSymbolPopup = popupPrefab.Copy(transform);
        gimmickSymbolPopup.Initialize(title, text, position);
    }

    public void HideWindow()
    {
        if (gimmickSymbolPopup != null) gimmickSymbolPopup.Fade();
    }
}

public sealed class GimmickSymbolLoadManager : IconLoadManagerBase<int, GimmickSymbolLoadManager>
{
    protected override IEnumerator OnLoadTextureCoroutine(int imageId, Action<Texture> callback) =>
        ABRManager.instance.LoadGimmickSymbolTextureCoroutine(imageId, true, callback);
}

/// <summary>The symbol of a field effect.</summary>
public class GimmickSymbolLoader : IconLoaderBase<int, GimmickSymbolLoadManager>
{
    public UILabel title;
    /// <summary>The description, if there is room for it.</summary>
    [Optional] public UILabel text;

    private GimmickData gimmickData;
    private GimmickSymbolManager row;

    public void Initialize(GimmickData data, GimmickSymbolManager row)
    {
        (gimmickData, this.row) = (data, row);
        title.text = ExternalData.instance.GetLanguageData(data.titleLangId);
        if (text != null) text.text = ExternalData.instance.GetLanguageData(data.textLangId);
        Load(data.imageId, null);
    }

    public void OnPress(bool isDown)
    {
        if (text != null) return; // the description is already visible
        if (isDown) row.ShowWindow(row.transform.ToLocal(texture.transform.position), title.text, ExternalData.instance.GetLanguageData(gimmickData.textLangId));
        else row.HideWindow();
    }

    /// <summary>When a finger moves along the row, one symbol after another shows its description.</summary>
    public void OnDragOver(SceneObject pressed)
    {
        if (pressed.Get<GimmickSymbolLoader>() != null) OnPress(true);
    }

    public void OnDragOut(SceneObject pressed) => OnPress(false);
}
