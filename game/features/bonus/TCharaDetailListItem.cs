using static ExternalData;
using static GameConfig;

/// <summary>A gain of a bonus unit, in a row with its own height.</summary>
public abstract class TCharaDetailListItemBase : LanguageUtil
{
    public int height;

    public abstract void SetItem(TCharaDetailListItemData item);
}

/// <summary>A factor. For the unit's own values, it also shows the result at the highest level.</summary>
public sealed class TCharaDetailListItem : TCharaDetailListItemBase
{
    private static readonly Dictionary<(TokkouType, int), (string icon, string head, string body)> Looks = new()
    {
        [(TokkouType.Status, (int)StatusTokkouType.Hp)] = ("hp_icon", "common_name_92", "system_961"),
        [(TokkouType.Status, (int)StatusTokkouType.Atk)] = ("atk_icon", "common_name_93", "system_962"),
        [(TokkouType.Status, (int)StatusTokkouType.Spd)] = ("spd_icon", "common_name_635", "system_963"),
        [(TokkouType.Reward, (int)RewardTokkouType.TavolenCoin)] = (Reward, "common_name_555", "system_964"),
        [(TokkouType.Reward, (int)RewardTokkouType.LeagueCoin)] = (Reward, "common_name_750", "system_965"),
        [(TokkouType.Reward, (int)RewardTokkouType.TrialCoin)] = (Reward, "common_name_616", "system_981"),
        [(TokkouType.Reward, (int)RewardTokkouType.RareMap)] = (Reward, "system_960", "system_966"),
        [(TokkouType.Point, (int)PointTokkouType.PVPPoint)] = (Points, "common_name_785", "system_967"),
        [(TokkouType.Point, (int)PointTokkouType.TitlePoint)] = (Points, "common_name_641", "system_968"),
        [(TokkouType.Point, (int)PointTokkouType.rankPoint)] = (Points, "common_name_678", "system_969"),
    };

    private const string Reward = "common_tokko_reward_icon", Points = "common_tokko_points_icon";

    public UISprite statusIcon, gainIcon;
    public UILabel headLabel, bodyLabel, beforeParam, afterParam, cautionLabel;
    public SceneObject values;

    public override void SetItem(TCharaDetailListItemData item)
    {
        var look = Looks[(item.tokkouType, item.key)];
        bool isValue = item.tokkouType == TokkouType.Status;
        statusIcon.sceneObject.SetActive(isValue);
        gainIcon.sceneObject.SetActive(!isValue);
        (isValue ? statusIcon : gainIcon).spriteName = look.icon;
        headLabel.text = ed.GetLanguageData(look.head);
        bodyLabel.text = ed.GetLanguageData(look.body, FormattableString.Invariant($"{item.factor}"));
        values.SetActive(isValue);
        if (!isValue) return;
        uint level = item.unit.GetMaxLevel();
        int value = SelectParam(item.unit, (StatusTokkouType)item.key, level, item.stageCategory == StageCategory.RTPvPChamp);
        beforeParam.text = $"{value:#,0}";
        afterParam.text = $"{SpecialAttackInputParam.Raise(value, item.value):#,0}";
        cautionLabel.text = ed.GetLanguageData(item.unit.IsExLimitEnabled() ? "system_1043" : "system_1042", level);
    }

    private static int SelectParam(Unit unit, StatusTokkouType kind, uint level, bool isLeague) => kind switch
    {
        StatusTokkouType.Hp => isLeague ? unit.GetLeagueHp(level) : unit.GetHp(level),
        StatusTokkouType.Atk => isLeague ? unit.GetLeagueAtk(level) : unit.GetAtk(level),
        _ => unit.GetSpeed(level),
    };
}

/// <summary>A skill, and the better one that replaces it.</summary>
public sealed class TCharaDetailListItemSkill : TCharaDetailListItemBase
{
    private static readonly Color SkillTitleBGColor = Color.Rgb(31, 84, 144), SSkillTitleBGColor = Color.Rgb(179, 9, 5),
        SSkill2TitleBGColor = Color.Rgb(225, 180, 0), OtherTitleBGColor = Color.Rgb(97, 77, 60);

    /// <summary>The height of a row without its description texts.</summary>
    private const int Bare = 156;

    public UILabel beforeTitle, beforeDesc, afterTitle, afterDesc, number;
    public UISprite beforeSkillTitleBG, arrow;
    /// <summary>The ring for techniques, and the seal that only skills have.</summary>
    public SceneObject skillIcon, skillSeal;

    public override void SetItem(TCharaDetailListItemData item)
    {
        var kind = (StatusTokkouType)item.key;
        (beforeTitle.text, beforeDesc.text) = item.Usual();
        (afterTitle.text, afterDesc.text) = item.Raised();
        number.text = kind >= StatusTokkouType.CSkill1 ? $"{item.key - (int)StatusTokkouType.CSkill1 + 1:#,0}" : "";
        ChangeTitleBG(kind);
        Arrange();
    }

    private void ChangeTitleBG(StatusTokkouType kind)
    {
        skillIcon.SetActive(kind <= StatusTokkouType.SSkill2);
        skillSeal.SetActive(kind == StatusTokkouType.Skill);
        beforeSkillTitleBG.color = kind switch
        {
            StatusTokkouType.Skill => SkillTitleBGColor,
            StatusTokkouType.SSkill => SSkillTitleBGColor,
            StatusTokkouType.SSkill2 => SSkill2TitleBGColor,
            _ => OtherTitleBGColor,
        };
    }

    /// <summary>Adapts the height of the row to its texts.</summary>
    private void Arrange()
    {
        height = Bare + beforeDesc.height + afterDesc.height;
        Get<UISprite>().height = height;
        float y = height / 2f - 34;
        Place(beforeSkillTitleBG, 0);
        Place(beforeDesc, 26);
        Place(arrow, beforeDesc.height + 18);
        Place(afterTitle, 34);
        Place(afterDesc, 22);

        void Place(UIWidget piece, float further)
        {
            y -= further;
            piece.transform.localPosition = new Vector3(piece.transform.localPosition.x, y);
        }
    }
}

/// <summary>All gains of a bonus unit in a stage.</summary>
public sealed class InfScrlTCharaDetailList : InfiniteScrollExBase
{
    public TCharaDetailListItem valuePrefab;
    public TCharaDetailListItemSkill skillPrefab;

    public void Initialize(TokkouInfoWithDate tokkouInfo)
    {
        Begin();
        foreach (var item in TCharaDetailListItemData.Find(tokkouInfo))
        {
            TCharaDetailListItemBase row = item.isSkill ? skillPrefab.Copy(table.transform) : valuePrefab.Copy(table.transform);
            row.SetItem(item);
            AddRow(row, row.height);
        }
        End();
    }
}
