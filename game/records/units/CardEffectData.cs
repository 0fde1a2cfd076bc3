/// <summary>The pictures and screen elements that can have a moving effect.</summary>
public enum AssetType { Card, Icon, UX }

/// <summary>The packed effects of one type.</summary>
public class EffectTypeList
{
    public AssetType type;
    public List<CardEffectData> list = [];
}

/// <summary>A moving effect over a picture: the names of its own pictures, the mask that limits it, and the movement of its four layers.</summary>
public class CardEffectData
{
    public string name = "", mask = "";
    /// <summary>The pictures of the layers.</summary>
    public string blend1 = "", blend2 = "", blur = "", blend3 = "";
    /// <summary>The pictures that distort those of the layers.</summary>
    public string blurEf1 = "", blurEf2 = "", blurEf3 = "";
    public EffectController.Parameter param = new();
}
