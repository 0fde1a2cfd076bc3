using Net;
using static InfiniteScrollItemBase;

/// <summary>The units that are used up for a training, the experience that they give, and the price.</summary>
public sealed class MixMaterialBoard : LanguageUtil
{
    public static readonly Color NotMoneyLabelColor = new(1, .47f, .4f);

    public List<UnitIconBase> materialList = [];
    public RollingNumber PriceLabel, ExpLabel;
    public UIButton ButtonSetting;

    /// <summary>The price that is shown.</summary>
    public uint cost { get; private set; }

    public void Initialize()
    {
        cost = ed.getMixCost;
        PriceLabel.RollTo(cost);
        PriceLabel.label.color = ed.getPlayerCoin < cost ? NotMoneyLabelColor : Color.white;
        ExpLabel.RollTo(ed.getMixAddExp);
        ButtonSetting.isEnabled = ed.selectCharaList.Count > 0;
        for (int i = 0; i < materialList.Count; i++) Show(materialList[i], ed.selectCharaList.ElementAtOrDefault(i));
    }

    private static void Show(UnitIconBase icon, ExternalData.SelectUICharaData entry)
    {
        if (entry == null) icon.SetEject(false);
        else if (ed.GetPlayerCharaData(entry.chara_no) is { } own) icon.EditUnitData(own, isCollider: true, isLongPress: true);
        else icon.EditUnitData(new CharaData(ed.GetUnit(entry.chara_id, GameConfig.BattleMode.Normal)), SortType.Attribute, charaNum: entry.num);
    }
}
