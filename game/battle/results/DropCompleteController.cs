using System.Collections;
using Net;
using static DropCompleteParticle;
using static ExternalData;
using static GameConfig;

/// <summary>
/// The collection of a mission: which units can be found there, and which of them the player has. When a unit is found for the first time, sparks fly from its
/// card to its slot and tick it. The lucky box is placed after the last card, and opens.
/// </summary>
public sealed class DropCompleteController : LanguageUtil
{
    private const float DROP_COMPLETE_ICON_WIDTH = 128, DROP_COMPLETE_ICON_MARGIN = 10, BOX_SET_TIME = 0.5f, BOX_WAIT_TIME = 0.5f, BOX_OPEN_TIME = 1;
    private const float FlySeconds = 1, FlightSeconds = 1.5f, FadeSeconds = 1, MostBend = 0.2f;

    public enum FadeType { In, Out }

    /// <summary>The row of the collection, and the part of it that fades in and out.</summary>
    public SceneObject row;
    public UIWidget anchor;
    public DropCompleteIcon slotPrefab;
    public SceneObject unitIconPrefab, presentIconPrefab;
    public DropCompleteParticle sparks;
    /// <summary>The lucky box among the cards, and its picture, which is hidden once the reward is shown.</summary>
    public UIWidget boxIcon;
    public UISprite luckBox;

    private readonly List<DropCompleteIcon> icons = [];
    private MissionDropCompleteInfo wanted;

    public static DropCompleteEventData GetCurrentDropLuckRewards() => ed.currentDropLuckRewards.FirstOrDefault();

    /// <summary>Whether the battle has opened the lucky box.</summary>
    public bool ExistCurrentDropLuckRewards() => wanted?.luckDropRewards.Count > 0 && ed.ExistCurrentDropLuckRewards();

    /// <summary>Returns the rarity of a unit that the player gets from the box for the first time.</summary>
    public IEnumerable<int> GetLuckDropRares() =>
        ExistCurrentDropLuckRewards() && GetCurrentDropLuckRewards() is { isFirst: true } reward ? [reward.unit.rare] : [];

    /// <summary>There is no collection in lessons, against other players and in the tower.</summary>
    private static bool IsDropCompleteSkipped => ed.isTutorialOpen || ed.battleMode is BattleMode.PvP or BattleMode.Tower;

    /// <summary>In a room, only the host collects units. The others only get their box.</summary>
    public static bool IsNormalDropSkipped => ed.battleMode is BattleMode.PvP or BattleMode.Tower ||
        ed.battleMode == BattleMode.Multi && ed.GetMissionPlayMode() != MissionPlayMode.MultiHost;

    /// <summary>Shows the collection as it was before the battle. Missions without a collection show nothing.</summary>
    public void InitializeBeforeDropViewController()
    {
        wanted = IsDropCompleteSkipped ? null : ed.GetMissionInfo(ed.missionId)?.missionDropComplete;
        boxIcon.sceneObject.SetActive(false);
        if (ed.battleMode == BattleMode.Multi) ed.userInfo.DecideCurrentTeamLuckDropRate(MultiplayManager.instance.leftPlayerIdList);
        var old = ed.GetDroppedCompleteData(ed.missionId).old;
        for (int i = 0; i < (wanted?.dropUnits.Length ?? 0); i++)
        {
            if (wanted.dropUnits[i] != 0) CreateDropCompleteIcon().ShowUnit(wanted.dropUnits[i], old.GetDropNormalFlagArray()[i]);
        }
        if (wanted?.luckDropRewards.Count > 0)
            CreateDropCompleteIcon().ShowBox(ed.GetTotalLuckDropRate(wanted.luckDropRate, ed.userInfo.getCurrentTeamLuckDropRate), old.drop_luck_flag);
        for (int i = 0; i < icons.Count; i++)
            icons[i].transform.localPosition = new Vector3((i - (icons.Count - 1) / 2f) * (DROP_COMPLETE_ICON_WIDTH + DROP_COMPLETE_ICON_MARGIN), 0);
        row.SetActive(icons.Count > 0 && !IsNormalDropSkipped);
        StartFade(FadeType.In);
    }

    /// <summary>Fades the collection in or out. The box on the table fades out with it.</summary>
    public void StartFade(FadeType type) => ABRManager.instance.StartRoutine(UpdateFade(type));

    private IEnumerator UpdateFade(FadeType type)
    {
        for (float left = FadeSeconds; this != null; left = Math.Max(0, left - Time.unscaledDelta))
        {
            anchor.alpha = type == FadeType.In ? 1 - GameUtility.EaseInQuart(left) : GameUtility.EaseOutQuart(left);
            if (type == FadeType.Out) boxIcon.alpha = anchor.alpha;
            if (left == 0) yield break;
            yield return null;
        }
    }

    private DropCompleteIcon CreateDropCompleteIcon()
    {
        icons.Add(slotPrefab.Copy(anchor.transform));
        return icons[^1];
    }

    // ---- steps --------------------------------------------------------------------------------------------------

    /// <summary>Drops the closed box onto the table.</summary>
    public IEnumerator StartBoxIcon(Vector3 place)
    {
        if (!ExistCurrentDropLuckRewards()) yield break;
        boxIcon.transform.localPosition = place;
        boxIcon.sceneObject.SetActive(true);
        for (float time = 0; time < BOX_SET_TIME; time += Time.unscaledDelta)
        {
            float part = GameUtility.EaseInQuart(time / BOX_SET_TIME);
            boxIcon.alpha = part;
            boxIcon.transform.localScale = Vector3.one * (2 - GameUtility.EaseOutBack(part));
            yield return null;
        }
        boxIcon.alpha = 1;
        boxIcon.transform.localScale = Vector3.one;
    }

    /// <summary>Ticks the units that were found for the first time.</summary>
    public IEnumerator StartNormalDrop(List<DropEffect> cards)
    {
        if (IsNormalDropSkipped) yield break;
        var found = ed.GetDroppedCompleteData(ed.missionId).dropped.GetDropNormalFlagArray();
        foreach (var card in cards.DistinctBy(static card => card.drop.unit.id))
        {
            var slot = icons.Find(slot => slot.unitId == card.drop.unit.id);
            if (slot == null || !found[Array.IndexOf(wanted.dropUnits, slot.unitId)]) continue;
            yield return Fly(card.unitIcon.transform, slot.transform);
            sparks.Play(ParticleType.End, slot.transform.position);
            slot.SetIcon(true);
            Play(SE_Type.SE_CHAR_OPEN_AUDIO);
        }
    }

    /// <summary>Each flight has a different curve.</summary>
    private IEnumerator Fly(Transform start, Transform end)
    {
        float particleCurve = Dice.Range(-MostBend, MostBend);
        sparks.Play(ParticleType.Start, start.position);
        var flying = sparks.Play(ParticleType.Move, start.position);
        for (float time = 0; time < FlightSeconds; time += Time.unscaledDelta)
        {
            float part = Math.Min(1, time / FlySeconds), along = 1 - MathF.Sqrt(1 - part * part);
            var way = end.position - start.position;
            var aside = new Vector3(-way.y, way.x) * (MathF.Sin(MathF.PI * part) * particleCurve);
            flying.transform.position = start.position + way * along + aside;
            yield return null;
        }
        flying.Stop();
    }

    /// <summary>Opens the box and shows what was in it. A unit that the player gets for the first time is introduced.</summary>
    public IEnumerator StartLuckDrop(DropIntroduction introduction)
    {
        if (!ExistCurrentDropLuckRewards()) yield break;
        var reward = GetCurrentDropLuckRewards();
        if (reward.isFirst) introduction.Fetch(new DropResultData { unit = reward.unit, charaData = new CharaData(reward.boxData), isNew = reward.isNew });
        yield return Wait(BOX_WAIT_TIME);
        OpenBoxIcon();
        icons[^1].SetIcon(true);
        if (row.isActiveSelf && ed.GetDroppedCompleteData(ed.missionId).dropped.drop_luck_flag) sparks.Play(ParticleType.Open, icons[^1].transform.position);
        Play(SE_Type.SE_CHAR_OPEN_AUDIO);
        yield return Wait(BOX_OPEN_TIME);
        ChangeBoxIcon(reward);
        Play(SE_Type.SE_CHAR_OPEN_AUDIO);
        yield return Wait(BOX_OPEN_TIME);
        if (reward.isFirst) yield return introduction.Show();
    }

    private void OpenBoxIcon()
    {
        luckBox.spriteName = dropCompleteSpriteName[DropCompleteSpriteType.LuckBoxOpen];
        sparks.Play(ParticleType.Open, boxIcon.transform.position);
    }

    /// <summary>Replaces the open box with the reward.</summary>
    private void ChangeBoxIcon(DropCompleteEventData reward)
    {
        luckBox.enabled = false;
        sparks.Play(ParticleType.Open, boxIcon.transform.position);
        bool isUnit = reward.boxData.ItemType == PresentItemType.Charactor;
        var icon = (isUnit ? unitIconPrefab : presentIconPrefab).Copy(boxIcon.transform);
        if (!isUnit)
        {
            icon.Get<PresentIconBase>().EditItemDataExceptNum(reward.boxData);
            return;
        }
        var unit = icon.Get<UnitIconBase>();
        unit.EditUnitData(new CharaData(reward.boxData));
        unit.SetNew(reward.isNew);
    }

    private static IEnumerator Wait(float seconds)
    {
        for (; seconds > 0; seconds -= Time.unscaledDelta) yield return null;
    }
}
