using System.Collections;
using Net;

/// <summary>One side of a match: shows the leader's card first, then the units one by one.</summary>
public sealed class LeagueMatchingPlayer : LanguageUtil
{
    private const string FriendBattleTextureName = "tarnwold_icon_grade_training_grounds";

    public Transform cardAnchor;
    public UnitCardBase card;
    public List<UnitIconBase> unitIcons = [];
    public SceneObject battleTypeAnchor;
    public TextureString battleTypeTexture;

    private TweenGroup cardTweens, battleTypeTweens;
    private TweenGroup[] unitTweens;
    private Routine entrance;

    /// <summary>Whether the leader's card is still loading.</summary>
    public bool IsInitializing { get; private set; }

    /// <summary>Whether all units have been shown.</summary>
    public bool IsFinished { get; private set; }

    protected override void OnCreated()
    {
        (cardTweens, battleTypeTweens) = (new(cardAnchor.sceneObject), new(battleTypeAnchor));
        unitTweens = [.. unitIcons.Select(static icon => new TweenGroup(PlaceOf(icon)))];
        Hide();
    }

    private void Hide()
    {
        cardAnchor.sceneObject.SetActive(false);
        battleTypeAnchor.SetActive(false);
        foreach (var icon in unitIcons) PlaceOf(icon).SetActive(false);
    }

    private static SceneObject PlaceOf(UnitIconBase icon) => icon.transform.parent.sceneObject;

    public void Initialize(ExternalData.LeagueTeam team)
    {
        StopRoutine(entrance);
        (IsInitializing, IsFinished) = (true, false);
        Hide();
        entrance = StartRoutine(Enter(team.teamCharacters ?? []));
    }

    private IEnumerator Enter(CharaData[] members)
    {
        for (int i = 0; i < unitIcons.Count; i++)
        {
            if (members.ElementAtOrDefault(i) is { chara_id: not 0 } member) unitIcons[i].EditUnitData(member);
            else unitIcons[i].SetEject(false);
            unitIcons[i].SetSortLabel(""); // also in friend battles, whose other pages show levels
        }
        if (members.FirstOrDefault(static member => member is { chara_id: not 0 }) is { } leader)
        {
            Texture picture = null;
            yield return ABRManager.instance.LoadUnitCardTextureCoroutine(ed.GetUnit(leader.chara_id,
                GameConfig.BattleMode.Normal).cardImageId, loaded => picture = loaded);
            if (picture != null) card.Initialize(picture);
            card.ReflectTrimming(ExternalData.rm.GetCardTrimming((int)leader.chara_id, TrimmingCardType.CharaDetail));
        }
        IsInitializing = false;
        yield return cardTweens.Enter();
        for (int i = 0; i < unitIcons.Count; i++)
            if (unitIcons[i].id != 0) yield return unitTweens[i].Enter();
        if (ed.isFriendBattle)
        {
            battleTypeTexture.SetTexture(FriendBattleTextureName);
            yield return battleTypeTweens.Enter();
        }
        IsFinished = true;
    }
}
