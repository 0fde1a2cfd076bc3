using System.Collections;
using Net;
using static ExternalData;
using static GameConfig;

/// <summary>
/// What can be found in a mission, and how much of it the player has. Whoever was found now flies from his card to his place; the lucky
/// box lies after the last card, and opens.
/// </summary>
public sealed class DropCompleteController : LanguageUtil
{
    private const float SlotWidth = 138, FlySeconds = 0.6f, BoxSeconds = 0.5f;

    public Transform anchor;
    public DropSlot slotPrefab;
    public SceneObject unitIconPrefab, presentIconPrefab;
    /// <summary>Flies to the place that it ticks.</summary>
    public UISprite spark;
    /// <summary>The lucky box among the cards.</summary>
    public UISprite boxIcon;

    private readonly List<DropSlot> icons = [];
    private MissionDropCompleteInfo wanted;

    /// <summary>The battle has opened the lucky box.</summary>
    public bool isLucky => wanted?.luckDropRewards.Count > 0 && ed.ExistCurrentDropLuckRewards();

    /// <summary>Shows the collection as it was before the battle. A mission without one shows nothing.</summary>
    public void Initialize()
    {
        wanted = ed.isTutorialOpen ? null : ed.GetMissionInfo(ed.missionId)?.missionDropComplete;
        spark.sceneObject.SetActive(false);
        boxIcon.sceneObject.SetActive(false);
        var old = ed.GetDroppedCompleteData(ed.missionId).old;
        for (int i = 0; i < (wanted?.dropUnits.Length ?? 0); i++)
        {
            if (wanted.dropUnits[i] != 0) Add().ShowUnit(wanted.dropUnits[i], old.GetDropNormalFlagArray()[i]);
        }
        if (wanted?.luckDropRewards.Count > 0) Add().ShowBox(ed.GetTotalLuckDropRate(wanted.luckDropRate, ed.userInfo.getCurrentTeamLuckDropRate), old.drop_luck_flag);
        for (int i = 0; i < icons.Count; i++) icons[i].transform.localPosition = new Vector3((i - (icons.Count - 1) / 2f) * SlotWidth, 0);
        sceneObject.SetActive(icons.Count > 0);
    }

    private DropSlot Add()
    {
        icons.Add(slotPrefab.Copy(anchor));
        return icons[^1];
    }

    /// <summary>The box falls onto the table, closed.</summary>
    public IEnumerator LayBox(Vector3 place)
    {
        if (!isLucky) yield break;
        boxIcon.transform.localPosition = place;
        boxIcon.sceneObject.SetActive(true);
        for (float time = 0; time < BoxSeconds; time += Time.unscaledDelta)
        {
            boxIcon.transform.localScale = Vector3.one * (2 - GameUtility.EaseOutBack(time / BoxSeconds));
            yield return null;
        }
        boxIcon.transform.localScale = Vector3.one;
    }

    /// <summary>Ticks off whoever was found for the first time.</summary>
    public IEnumerator TickOff(List<DropCard> cards)
    {
        var found = ed.GetDroppedCompleteData(ed.missionId).dropped.GetDropNormalFlagArray();
        foreach (var slot in icons.Where(slot => slot.unitId != 0 && found[Array.IndexOf(wanted.dropUnits, slot.unitId)]))
        {
            if (cards.Find(card => card.drop.unit.id == slot.unitId) is var card && card != null) yield return Fly(card.transform, slot.transform);
            slot.SetIcon(true);
            PlayOpen();
        }
    }

    private IEnumerator Fly(Transform from, Transform to)
    {
        spark.sceneObject.SetActive(true);
        for (float time = 0; time < FlySeconds; time += Time.unscaledDelta)
        {
            float part = GameUtility.EaseInQuad(time / FlySeconds);
            var way = to.position - from.position;
            var aside = new Vector3(-way.y, way.x) * (0.2f * MathF.Sin(MathF.PI * part));
            spark.transform.position = from.position + way * part + aside;
            yield return null;
        }
        spark.sceneObject.SetActive(false);
    }

    /// <summary>Opens the box and shows what was in it.</summary>
    public IEnumerator OpenBox(DropIntroduction introduction)
    {
        if (!isLucky) yield break;
        boxIcon.spriteName = dropCompleteSpriteName[DropCompleteSpriteType.LuckBoxOpen];
        icons[^1].SetIcon(true);
        PlayOpen();
        for (float time = 0; time < BoxSeconds; time += Time.unscaledDelta) yield return null;
        boxIcon.enabled = false;
        var reward = ed.currentDropLuckRewards[0];
        ShowReward(reward.boxData);
        if (reward.isFirst) yield return introduction.Show(new DropResultData { unit = reward.unit });
    }

    private void ShowReward(BoxData reward)
    {
        bool isUnit = reward.ItemType == PresentItemType.Charactor;
        var icon = (isUnit ? unitIconPrefab : presentIconPrefab).Copy(boxIcon.transform);
        if (isUnit) icon.Get<UnitIconBase>().EditUnitData(new CharaData(reward));
        else icon.Get<PresentIconBase>().EditItemData(reward);
    }

    private static void PlayOpen() => AudioManager.instance.SEPlay("SE_88_char_open", ed.getSEVolume, false);
}
