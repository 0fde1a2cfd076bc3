public enum PartType { Null = 0, Normal = 1 }

public enum PartBoundsType { None = 0, Circle = 1 }

public enum PartInheritType { Parent = 0, Self = 1 }

public enum PartAlphaBlendType { Mix = 0, Add = 1, Sub = 2, Mul = 3, Nop = 4 }

public enum PartSortMode { Prio = 0 }

public enum ColorBlendType { Mix = 0, Add = 1, Sub = 2, Mul = 3 }

public enum ColorBlendTarget { Whole = 0, Vertex = 1 }

public enum VertexNo { LeftBottom = 0, RightBottom = 1, RightTop = 2, LeftTop = 3, Center = 4, Triangle4Count = 5, Triangle2Count = 4 }

/// <summary>Converts the names that the animation format uses.</summary>
[Offered]
public static partial class Extensions
{
    public static PartType ToPartType(this string text) => text == "null" ? PartType.Null : PartType.Normal;

    public static PartBoundsType ToBoundType(this string text) => text == "circle" ? PartBoundsType.Circle : PartBoundsType.None;

    public static PartInheritType ToInheritType(this string text) => text == "self" ? PartInheritType.Self : PartInheritType.Parent;

    public static PartAlphaBlendType ToAlphaBlendType(this string text) => text switch
    {
        "add" => PartAlphaBlendType.Add,
        "sub" => PartAlphaBlendType.Sub,
        "mul" => PartAlphaBlendType.Mul,
        _ => PartAlphaBlendType.Mix,
    };

    public static ColorBlendType ToColorBlendType(this string text) => text switch
    {
        "add" => ColorBlendType.Add,
        "sub" => ColorBlendType.Sub,
        "mul" => ColorBlendType.Mul,
        _ => ColorBlendType.Mix,
    };

    public static ColorBlendTarget ToColorBlendTarget(this string text) => text == "vertex" ? ColorBlendTarget.Vertex : ColorBlendTarget.Whole;

    public static PartSortMode ToSortMode(this string text) => PartSortMode.Prio;
}
