/// <summary>The scales of different kinds of pictures.</summary>
public static class ImageScale
{
    public const float cardImageScale = 0.75f, deformImageScale = 1, effectImageScale = 1, mapEffImageScale = 0.5f;
    public const float mapObjImageScaleX = 0.5f, mapObjImageScaleY = 1;
    public const int mapObjFieldHeight = 1050;
}
