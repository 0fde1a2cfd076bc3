using Net;
using static InfiniteScrollItemBase;

/// <summary>What a page shows of a unit, and what the player can do with it there. This is determined before the portrait is drawn.</summary>
public sealed class UnitLook(CharaData chara, Unit unit, Func<SortType, string> labelOf)
{
    private static ExternalData ed => ExternalData.instance;

    // ---- the unit, and the properties of the list ---------------------------------------------------------------

    public CharaData chara { get; } = chara;
    public Unit unit { get; } = unit;
    public SortType sortType { get; init; }
    /// <summary>Whether the place can be given to another unit.</summary>
    public bool isOpen { get; init; }
    /// <summary>Whether several units can be selected in the list.</summary>
    public bool isSelecter { get; init; }
    public FriendData friend { get; init; }
    /// <summary>Whether the unit was drawn and can raise the abilities of one of the player's units.</summary>
    public bool canRaise { get; init; }

    public ulong charaNo => chara.chara_no;
    public bool isLoved => chara.favorite_flag == 1;
    public bool isInTeam => ed.IsExsistAllTeamMember(charaNo);
    /// <summary>Whether the unit is in a team or lent to friends.</summary>
    public bool isNeeded => isInTeam || charaNo != 0 && charaNo == ed.helperCharaNo;
    /// <summary>Whether the unit is in a team of the tower. It can still be given away, but the player should notice it.</summary>
    public bool isInTower => charaNo != 0 && ed.GetTowerTeamContainsCharacter(charaNo) > 0;
    public bool isChosen => ed.IsExistSelectChara(chara);
    public string chosenNumber => charaNo != 0 ? $"{ed.GetSelectCharaIndex(charaNo) + 1}" : $"{ed.GetSelectMaterialNum(chara.chara_id)}";
    private string chosenPlace => $"{ed.selectCharaList.Find(entry => entry.chara_no == charaNo)?.location_id}";

    // ---- the result ---------------------------------------------------------------------------------------------

    public string label = "";
    /// <summary>The number of a selected unit. Null for none.</summary>
    public string selector;
    /// <summary>What the unit is used for, if one use is more important than others.</summary>
    public string use;
    /// <summary>The key of what the unit lacks for its next step. Null for nothing.</summary>
    public string missing;
    public bool isSelectable = true, isLongPress, isChangePosition, isFriend;
    public bool isCollider, isUsing, isFavorite, isFavoriteFriend, isCostOver, isGrey;
    public bool isLuckUp, isAbilityUp, isEvoGlimmax, isEvoRevert, isNotExLimit;
    /// <summary>Whether to hide how far the unit has grown.</summary>
    public bool isPlain;
    /// <summary>Whether this is an entry of the album that the player hasn't met yet.</summary>
    public bool isUnseen;

    // ---- rules that several pages share -------------------------------------------------------------------------

    public void Label(SortType type) => label = labelOf(type);

    public void Rest() => isLongPress = isChangePosition = false;

    /// <summary>A long press shows the unit's details.</summary>
    public void LookAt() => (isChangePosition, isLongPress) = (false, chara.chara_id != 0);

    public void Refuse(bool isUsing = false, bool isCostOver = false)
    {
        isSelectable = false;
        (isGrey, this.isUsing, this.isCostOver) = (true, isUsing, isCostOver);
    }

    /// <summary>For pages on which the player selects a unit for one place of a team.</summary>
    /// <param name="team">The key of the team's name. It is shown because the unit may be in other teams, too.</param>
    public void ChooseOne(bool isThere, string team)
    {
        (isFavorite, use) = (isLoved, ed.GetLanguageData(team));
        if (!unit.CanBattle || isThere) Refuse(unit.CanBattle);
    }

    /// <summary>For pages on which the player selects all members of a team.</summary>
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

    /// <summary>For pages on which the player selects units to use them up or to sell them.</summary>
    public void Collect(int most)
    {
        if (isChosen) selector = chosenNumber;
        else if (ed.GetSelectCharaCount() >= most) Refuse();
    }
}
