using Net;
using static InfiniteScrollItemBase;

/// <summary>What a page wants to see of a unit, and what can be done with it there. It is decided before the portrait is drawn.</summary>
public sealed class UnitLook(CharaData chara, Unit unit, Func<SortType, string> labelOf)
{
    private static ExternalData ed => ExternalData.instance;

    // ---- whom it is about, and what the list wants --------------------------------------------------------------

    public CharaData chara { get; } = chara;
    public Unit unit { get; } = unit;
    public SortType sortType { get; init; }
    /// <summary>The place can be given to another unit.</summary>
    public bool isOpen { get; init; }
    /// <summary>The list collects several units.</summary>
    public bool isSelecter { get; init; }
    public FriendData friend { get; init; }
    /// <summary>Somebody who was drawn, and can raise one of the player's units.</summary>
    public bool canRaise { get; init; }

    public ulong charaNo => chara.chara_no;
    public bool isLoved => chara.favorite_flag == 1;
    public bool isInTeam => ed.IsExsistAllTeamMember(charaNo);
    /// <summary>In a team, or lent to friends.</summary>
    public bool isNeeded => isInTeam || charaNo != 0 && charaNo == ed.helperCharaNo;
    /// <summary>It may leave all the same, but nobody shall forget it.</summary>
    public bool isInTower => charaNo != 0 && ed.GetTowerTeamContainsCharacter(charaNo) > 0;
    public bool isChosen => ed.IsExistSelectChara(chara);
    public string chosenNumber => charaNo != 0 ? $"{ed.GetSelectCharaIndex(charaNo) + 1}" : $"{ed.GetSelectMaterialNum(chara.chara_id)}";
    private string chosenPlace => $"{ed.selectCharaList.Find(entry => entry.chara_no == charaNo)?.location_id}";

    // ---- what is decided ----------------------------------------------------------------------------------------

    public string label = "";
    /// <summary>The number under which it was chosen; null for none.</summary>
    public string selector;
    /// <summary>What it is used for, where one use counts more than others.</summary>
    public string use;
    /// <summary>The key of what it lacks for its next step; null for nothing.</summary>
    public string missing;
    public bool isSelectable = true, isLongPress, isChangePosition, isFriend;
    public bool isCollider, isUsing, isFavorite, isFavoriteFriend, isCostOver, isGrey;
    public bool isLuckUp, isAbilityUp, isEvoGlimmax, isEvoRevert, isNotExLimit;
    /// <summary>Without the signs of how far it has grown.</summary>
    public bool isPlain;
    /// <summary>An entry of the picture book that is still a riddle.</summary>
    public bool isUnseen;

    // ---- what several pages want --------------------------------------------------------------------------------

    public void Label(SortType type) => label = labelOf(type);

    public void Rest() => isLongPress = isChangePosition = false;

    /// <summary>Whoever holds it sees the unit's details.</summary>
    public void LookAt() => (isChangePosition, isLongPress) = (false, chara.chara_id != 0);

    public void Refuse(bool isUsing = false, bool isCostOver = false)
    {
        isSelectable = false;
        (isGrey, this.isUsing, this.isCostOver) = (true, isUsing, isCostOver);
    }

    /// <summary>For one place of a team.</summary>
    /// <param name="team">The key of its name: whoever is in it may be in others, too.</param>
    public void ChooseOne(bool isThere, string team)
    {
        (isFavorite, use) = (isLoved, ed.GetLanguageData(team));
        if (!unit.CanBattle || isThere) Refuse(unit.CanBattle);
    }

    /// <summary>For all places of a team.</summary>
    public void ChooseTeam(int most, bool isCostOver = false)
    {
        if (!isSelecter)
        {
            label = "";
            return;
        }
        isFavorite = isLoved;
        if (!unit.CanBattle) Refuse();
        else if (isChosen) selector = chosenPlace;
        else if (isCostOver) Refuse(isCostOver: true);
        else if (ed.GetActiveCharaCount() >= most) Refuse();
    }

    /// <summary>To be used up or sent away.</summary>
    public void Collect(int most)
    {
        if (isChosen) selector = chosenNumber;
        else if (ed.GetSelectCharaCount() >= most) Refuse();
    }
}
