/// <summary>Plays an effect between its labels. If the effect is still loading, the last call takes effect afterwards.</summary>
public partial class SpriteEffectController
{
    private SSYWData data => player == null ? null : player.animeData;
    private SSYWData.LabelData[] labels => data == null ? [] : data.labels;

    public void PlayEffect() => PlayEffect("", "", 1, false);

    public void PlayEffect(bool loop, bool isRandomStart = false) => PlayEffect("", "", loop ? 0 : 1, isRandomStart);

    [Offered]
    public void PlayEffect(int count) => PlayEffect("", "", count, false);

    public void PlayEffect(string start, string end) => PlayEffect(start, end, 1, false);

    public void PlayEffect(string start, string end, bool loop, bool isRandomStart) => PlayEffect(start, end, loop ? 0 : 1, isRandomStart);

    /// <summary>A count below 1 repeats without end.</summary>
    public void PlayEffect(string start, string end, int count, bool isRandomStart)
    {
        if (player == null)
        {
            playData = () => PlayEffect(start, end, count, isRandomStart);
            return;
        }
        (player.startLabel, player.endLabel) = (start, end);
        player.Play(null, count, isRandomStart);
    }

    /// <summary>Plays from one label to the next, and advances the index.</summary>
    public void PlayEffectLabelNext(ref int index, bool loop = false, bool isRandomStart = false)
    {
        if (player == null)
        {
            var wanted = index;
            playData = () => PlayEffectLabelNext(ref wanted, loop, isRandomStart);
            return;
        }
        SetIndexLabel(index);
        player.Play(null, loop ? 0 : 1, isRandomStart);
        if (IsLabelData()) index = index > labels.Length ? 1 : index + 1;
    }

    /// <summary>Selects the part that ends with the label of this index. After the last label there is one more part, up to the end.</summary>
    public void SetIndexLabel(int index)
    {
        if (player == null) return;
        if (index > labels.Length) index = 0;
        player.startLabel = index > 0 ? labels[index - 1].label : "";
        player.endLabel = index < labels.Length ? labels[index].label : "";
    }

    public bool IsLabelData() => labels.Length > 0;

    public float GetCurrentLabelTime() => player == null ? 0 : GetLabelTime(player.startLabel, player.endLabel);

    public float GetLabelTime(string start, string end)
    {
        if (data == null) return 0;
        var last = data.GetLabelTime(end);
        return (last < 0 ? data.length : last) - Math.Max(0, data.GetLabelTime(start));
    }

    public float GetTimeLength() => data == null ? 0 : data.length;

    /// <summary>Counts the hits in the selected part.</summary>
    public void SetHit() => hitCount = data == null ? 0 : SpriteUserSettingManager.GetUserDataDetail(data).GetLabelHitCount(player.startLabel, player.endLabel);

    /// <summary>Lets each part start this many frames after its label.</summary>
    public void OffsetFrame(int frames)
    {
        if (player != null) player.offsetFrame = frames;
    }

    /// <summary>Shows a single moment of the effect, from 0 to 1. Other values let it play normally again.</summary>
    public void ChangePlayStyle_Lerp(float t)
    {
        if (player == null) return;
        player.SetPlayType(t is >= 0 and <= 1 ? SSYWPlayer.PlayType.Lerp : SSYWPlayer.PlayType.Normal);
        player.SetLerpT(t);
    }
}
