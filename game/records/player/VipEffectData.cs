/// <summary>A benefit that lasts for some days.</summary>
public class VipEffectData
{
    public uint id;
    public bool enabled = true;
    public uint vipCategory = 1, vipType = 1, vipValue;
    public string vipName, vipNameLangId, explanation, explanationLangId;
    public uint vipDay;

    public VipEffectData Clone() => (VipEffectData)MemberwiseClone();
}

/// <summary>The table of benefits.</summary>
public class VipEffectListAssets
{
    public List<VipEffectData> vipEffectDatas = [];

    public List<VipEffectData> Clone() => vipEffectDatas.ConvertAll(static effect => effect.Clone());
}
