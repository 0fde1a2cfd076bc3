/// <summary>Plays an effect between its labels. Plays nothing until it is built.</summary>
public partial class SpriteEffectController
{
    public void PlayEffect() => PlayEffect("", "", 1, false);

    public void PlayEffect(bool loop, bool isRandomStart = false) => PlayEffect("", "", loop ? 0 : 1, isRandomStart);

    public void PlayEffect(int count) => PlayEffect("", "", count, false);

    public void PlayEffect(string start, string end) => PlayEffect(start, end, 1, false);

    public void PlayEffect(string start, string end, bool loop, bool isRandomStart) => PlayEffect(start, end, loop ? 0 : 1, isRandomStart);

    /// <summary>A count below 1 is without end.</summary>
    public void PlayEffect(string start, string end, int count, bool isRandomStart) { }

    /// <summary>Plays from one label to the next, and moves on.</summary>
    public void PlayEffectLabelNext(ref int index, bool loop = false, bool isRandomStart = false) { }

    public bool IsLabelData() => false;

    public float GetCurrentLabelTime() => 0;

    public float GetLabelTime(string start, string end) => 0;

    public float GetTimeLength() => 0;

    /// <summary>Counts the hits of what plays.</summary>
    public void SetHit() { }

    /// <summary>Null takes the colour away.</summary>
    public Color? mulColor { set { } }
    public Color? addColor { set { } }
    public Color? mixColor { set { } }

    public void TextureChange(int index, Texture texture) { }
}
