using static Library_Orvane;
using static Script_Orvane_PartsRoot.BitStatus;

/// <summary>Time: ranges, loops, and the way back of a ping-pong. A loop is over when it is back where it began.</summary>
public sealed partial class Script_Orvane_PartsRoot
{
    /// <summary>Tells a request to keep an offset as it is.</summary>
    public const int KeepStart = int.MinValue, KeepEnd = int.MaxValue;

    public enum PlayStyle { NO_CHANGE = -1, NORMAL, PINGPONG }

    [Flags]
    public enum BitStatus
    {
        CLEAR = 0,
        /// <summary>Figures within this one begin their animations anew.</summary>
        REDECODE_INSTANCE = 1 << 13,
        /// <summary>This frame may have passed commands.</summary>
        DECODE_USERDATA = 1 << 14,
        /// <summary>It is over after this frame.</summary>
        REQUEST_PLAYEND = 1 << 15,
        /// <summary>The first frame shows where it begins, and takes no time.</summary>
        PLAY_FIRST = 1 << 16,
        /// <summary>It goes backwards now.</summary>
        PLAYING_REVERSE = 1 << 17,
        /// <summary>It began backwards.</summary>
        STYLE_REVERSE = 1 << 18,
        PAUSING = 1 << 22,
        PLAYING = 1 << 23,
        /// <summary>What each play decides anew.</summary>
        MASK_INITIAL = DECODE_USERDATA | REQUEST_PLAYEND | PLAY_FIRST | PLAYING_REVERSE | STYLE_REVERSE | PAUSING | PLAYING,
    }

    /// <summary>The frames that were passed since the last one, one leg after another.</summary>
    private readonly List<(int from, int to, int step, bool isWayBack)> passes = [];

    public BitStatus Status { get; private set; }

    /// <summary>Seconds since the range's first frame.</summary>
    public float TimeAnimation { get; private set; }
    public float RateTimePlay { get; private set; }
    /// <summary>Loops after this one; -1 without end.</summary>
    public int CountLoopRemain;
    /// <summary>Loops that came to their end with this frame.</summary>
    public int CountLoopThisTime { get; private set; }
    public int FrameNoStart { get; private set; }
    public int FrameNoEnd { get; private set; }
    public int FrameNoNow { get; private set; }
    /// <summary>-1 when a play begins.</summary>
    public int FrameNoPrevious { get; private set; } = -1;
    public int FramePerSecond { get; private set; }

    internal bool hasFrame => FramePerSecond > 0;

    public float TimeFramePerSecond => 1f / FramePerSecond;

    /// <summary>The number that plays, or will with the next request. Another one stops the present play.</summary>
    public int AnimationNo
    {
        get => animationNo;
        set
        {
            if (value == animationNo || value < 0 || value >= ListInformationPlay.Length) return;
            AnimationStop();
            (FrameNoInitial, animationNo) = (0, value);
        }
    }

    private int animationNo;

    /// <summary>Where a request begins that says nothing else, counted from the range's first frame.</summary>
    public int FrameNoInitial
    {
        get;
        set
        {
            field = value >= 0 && value <= FrameNoEnd - FrameNoStart ? value : 0;
            if (hasFrame) TimeAnimation = field * TimeFramePerSecond;
        }
    }

    public bool AnimationCheckPlay() => Status.HasFlag(PLAYING);
    public bool AnimationCheckPause() => Status.HasFlag(PLAYING | PAUSING);
    public void AnimationPause(bool isOn) => Status = isOn ? Status | PAUSING : Status & ~PAUSING;
    public void AnimationStop() => Status &= ~PLAYING;

    /// <summary>False when there is no such animation. Whatever is left out stays as it was, or as the figure has it set.</summary>
    /// <param name="timesPlay">0 for a loop without end.</param>
    /// <param name="rateTime">Below 0 for a play from the end.</param>
    public bool AnimationPlay(int no = -1, int timesPlay = -1, int frameInitial = -1, float rateTime = 0, PlayStyle style = PlayStyle.NO_CHANGE,
        string labelStart = "", int frameOffsetStart = KeepStart, string labelEnd = "", int frameOffsetEnd = KeepEnd)
    {
        if (no < 0) no = AnimationNo;
        if (no >= ListInformationPlay.Length) return false;
        animationNo = no; // and where it begins stays as it was set
        var animation = ListInformationPlay[no];
        if (style != PlayStyle.NO_CHANGE) FlagStylePingpong = style == PlayStyle.PINGPONG;
        (FrameNoStart, FrameNoEnd) = animation.RangeGet(
            labelStart == "" ? NameLabelStart : labelStart, frameOffsetStart == KeepStart ? OffsetFrameStart : frameOffsetStart,
            labelEnd == "" ? NameLabelEnd : labelEnd, frameOffsetEnd == KeepEnd ? OffsetFrameEnd : frameOffsetEnd);
        if (FrameNoEnd < FrameNoStart) (FrameNoStart, FrameNoEnd) = (animation.FrameStart, animation.FrameEnd);
        FramePerSecond = PartsRootOrigin != null ? PartsRootOrigin.FramePerSecond : animation.FramePerSecond;

        if (rateTime == 0) rateTime = RateTimeAnimation;
        Status = (Status & ~MASK_INITIAL) | PLAYING | PLAY_FIRST | (rateTime < 0 ? STYLE_REVERSE | PLAYING_REVERSE : CLEAR);
        RateTimePlay = Math.Abs(rateTime);
        if (frameInitial < 0) frameInitial = FrameNoInitial;
        FrameNoNow = frameInitial <= FrameNoEnd - FrameNoStart ? FrameNoStart + frameInitial : FrameNoStart;
        if (!isReverse && FrameNoNow >= FrameNoEnd) FrameNoNow = FrameNoStart;
        if (isReverse && FrameNoNow <= FrameNoStart) FrameNoNow = FrameNoEnd;
        if (hasFrame) TimeAnimation = (FrameNoNow - FrameNoStart) * TimeFramePerSecond;
        if (timesPlay >= 0) CountLoopRemain = timesPlay - 1;
        else if (timesPlay < -1) CountLoopRemain = 0;
        ListCallBackUserData.Clear();
        FlagUpdateForce = true;
        return true;
    }

    /// <summary>Goes to a time since the beginning; a longer one than the range lasts begins anew.</summary>
    /// <param name="isIndependent">It has passed at this play's own speed.</param>
    public void TimeElapsedSetForce(float elapsed, bool isIndependent)
    {
        if (!hasFrame) return;
        TimeAnimation = (isIndependent ? RateTimePlay * elapsed : elapsed) % length;
        FrameNoNow = FrameNoStart + FrameOf(TimeAnimation);
    }

    private bool isReverse => Status.HasFlag(PLAYING_REVERSE);

    /// <summary>On the second leg of a ping-pong.</summary>
    private bool isWayBack => FlagStylePingpong && isReverse != Status.HasFlag(STYLE_REVERSE);

    private float length => (FrameNoEnd - FrameNoStart + 1) * TimeFramePerSecond;

    private int FrameOf(float time) => Math.Clamp((int)(time * FramePerSecond), 0, FrameNoEnd - FrameNoStart);

    /// <summary>True when another frame shows than before.</summary>
    private bool Advance()
    {
        passes.Clear();
        CountLoopThisTime = 0;
        Status &= ~(REDECODE_INSTANCE | DECODE_USERDATA);
        bool isFirst = Status.HasFlag(PLAY_FIRST);
        if (!AnimationCheckPlay() || !hasFrame || (AnimationCheckPause() && !isFirst)) return false;
        FrameNoPrevious = isFirst ? -1 : FrameNoNow;
        int step = isReverse ? -1 : 1, from = isFirst ? isReverse ? FrameNoEnd : FrameNoStart : FrameNoNow + step;
        if (!isFirst) TimeAnimation += Time.delta * RateTimePlay * step;
        while (isReverse ? TimeAnimation < 0 : TimeAnimation >= length)
        {
            bool isBack = !FlagStylePingpong || isWayBack;
            if (isBack && CountLoopRemain >= 0 && --CountLoopRemain < 0)
            {
                TimeAnimation = isReverse ? 0 : (FrameNoEnd - FrameNoStart) * TimeFramePerSecond;
                Status |= REQUEST_PLAYEND;
                break;
            }
            if (isBack) CountLoopThisTime++;
            Pass(from, isReverse ? FrameNoStart : FrameNoEnd);
            if (FlagStylePingpong)
            {
                TimeAnimation = isReverse ? -TimeAnimation : 2 * length - TimeAnimation;
                Status ^= PLAYING_REVERSE;
            }
            else TimeAnimation += isReverse ? length : -length;
            from = isReverse ? FrameNoEnd : FrameNoStart;
        }
        FrameNoNow = FrameNoStart + (Status.HasFlag(REQUEST_PLAYEND) ? isReverse ? 0 : FrameNoEnd - FrameNoStart : FrameOf(TimeAnimation));
        Pass(from, FrameNoNow);
        Status &= ~PLAY_FIRST;
        if (isFirst || CountLoopThisTime > 0) Status |= REDECODE_INSTANCE;
        bool hasMoved = FrameNoNow != FrameNoPrevious;
        if (hasMoved || passes.Count > 1) Status |= DECODE_USERDATA;
        return hasMoved;
    }

    private void Pass(int from, int to) => passes.Add((from, to, isReverse ? -1 : 1, isWayBack));
}

[Offered]
public partial class Script_Orvane_PartsRoot
{
    public bool FlagReversePrevious => passes is [(_, _, < 0, _), ..];
    public bool FlagTurnBackPingPong => FlagStylePingpong && passes.Count > 1;
    public int PlayTimes { get => CountLoopRemain + 1; set => CountLoopRemain = value < 0 ? -1 : value - 1; }

    /// <summary>-1 when there is none of that name.</summary>
    public int AnimationGetIndexNo(string animation) =>
        string.IsNullOrEmpty(animation) ? -1 : Array.FindIndex(ListInformationPlay, known => known.Name == animation);
}
