/// <summary>The large picture of an offer, and after it those who may have written. It leafs on by itself.</summary>
public sealed class GashaSlides : LanguageUtil
{
    private const float Seconds = 8;

    public UITexture banner, ground, card;
    public SceneObject unitInfo, leftArrow, rightArrow;
    public UILabel charaName, charaName2;
    public UISprite attribute, dotPrefab;
    public UIGrid PageSymbol;

    private readonly List<UISprite> dots = [];
    private List<Unit> units = [];
    private int shown;
    private float time;

    private Unit unit => units[shown - 1];

    public void Initialize(GashaOffer offer)
    {
        units = [.. offer.units.Split(',').Select(static id => uint.TryParse(id, out uint unit) && ed.IsExistUnit(unit) ? ed.GetUnit(unit, GameConfig.BattleMode.Normal) : null).Where(static unit => unit != null)];
        banner.mainTexture = ed.banners[offer.bannerId];
        foreach (var old in dots) DestroyImmediate(old.sceneObject);
        dots.Clear();
        bool hasMore = units.Count > 0;
        for (int i = 0; hasMore && i <= units.Count; i++) dots.Add(dotPrefab.Copy(PageSymbol.transform));
        PageSymbol.Reposition();
        foreach (var arrow in (SceneObject[])[leftArrow, rightArrow]) arrow.SetActive(hasMore);
        Show(0);
    }

    private void Show(int number)
    {
        (shown, time) = (number, 0);
        for (int i = 0; i < dots.Count; i++) dots[i].spriteName = i == number ? "slide_paging_02_on" : "slide_paging_02_off";
        banner.sceneObject.SetActive(number == 0);
        foreach (var part in (SceneObject[])[ground.sceneObject, card.sceneObject, unitInfo]) part.SetActive(number > 0);
        if (number == 0) return;
        charaName.text = ed.GetLanguageData(unit.langId);
        charaName2.text = ed.GetLanguageData(unit.langId2);
        attribute.spriteName = GameConfig.mainAttrIconLargeNameList[unit.attr];
        int background = unit.gashaBgImageId_2 != 0 ? (int)unit.gashaBgImageId_2 : unit.gashaBgImageId;
        ground.mainTexture = card.mainTexture = null;
        StartRoutine(ABRManager.instance.LoadUnitGashaBgTextureCoroutine(background, picture => Fill(ground, picture, number)));
        StartRoutine(ABRManager.instance.LoadUnitCardTextureCoroutine(unit.cardImageId, picture => Fill(card, picture, number)));
    }

    /// <summary>He may have leafed on before it came.</summary>
    private void Fill(UITexture place, Texture picture, int number)
    {
        if (place != null && shown == number) place.mainTexture = picture;
    }

    protected override void OnFrame()
    {
        if (units.Count == 0 || ed.isNowTutorialPlay) return;
        time += Time.delta;
        if (time >= Seconds) Turn(1);
    }

    private void Turn(int direction) => Show(RollListAdviser.Wrap(shown + direction, units.Count + 1));

    public void OnClickLeftArrow()
    {
        Play();
        Turn(-1);
    }

    public void OnClickRightArrow()
    {
        Play();
        Turn(1);
    }

    /// <summary>All about the one who is shown.</summary>
    public void OnClickDetailButton()
    {
        if (shown == 0) return;
        Play();
        ed.SetLongPressCharaDataDetail(new Net.CharaData(unit));
        SceneManager.instance.LoadScene(SceneList.SceneUnitDetail, TransitMode.UnitDetail_Status_Gasha_Top, false, false, null);
    }

    private static void Play() => AudioManager.instance.SE_UI_play(AudioManager.SE_Type.SE_SELECT, ed.getSEVolume, false);
}
