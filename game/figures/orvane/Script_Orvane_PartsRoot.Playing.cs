using static Library_Orvane;
using static Script_Orvane_PartsRoot.BitStatus;

/// <summary>Playback with ranges, loops and ping-pong. A loop ends when the animation is back at its start.</summary>
public sealed partial class Script_Orvane_PartsRoot
{
    /// <summary>Values for <see cref="AnimationPlay"/> that keep an offset unchanged.</summary>
    public const int KeepStart = int.MinValue, KeepEnd = int.MaxValue;

    public enum PlayStyle { NO_CHANGE = -1, NORMAL, PINGPONG }

    [Flags]
    public enum BitStatus
    {
        CLEAR = 0,
        /// <summary>Embedded figures restart their animations.</summary>
        REDECODE_INSTANCE = 1 << 13,
        /// <summary>Commands may have been passed in this frame.</summary>
        DECODE_USERDATA = 1 << 14,
        /// <summary>The animation ends after this frame.</summary>
        REQUEST_PLAYEND = 1 << 15,
        /// <summary>The next frame is the first one. It shows the start of the animation, and no time passes.</summary>
        PLAY_FIRST = 1 << 16,
        /// <summary>The animation is currently played backwards.</summary>
        PLAYING_REVERSE = 1 << 17,
        /// <summary>The animation was started backwards.</summary>
        STYLE_REVERSE = 1 << 18,
        PAUSING = 1 << 22,
        PLAYING = 1 << 23,
        /// <summary>The flags that are reset when an animation starts.</summary>
        MASK_INITIAL = DECODE_USERDATA | REQUEST_PLAYEND | PLAY_FIRST | PLAYING_REVERSE | STYLE_REVERSE | PAUSING | PLAYING,
    }

    /// <summary>The ranges of frames that were passed since the previous frame, in order.</summary>
    private readonly List<(int from, int to, int step, bool isWayBack)> passes = [];

    public BitStatus Status { get; private set; }

    /// <summary>In seconds, from the first frame of the range.</summary>
    public float TimeAnimation { get; private set; }
    public float RateTimePlay { get; private set; }
    /// <summary>The number of loops after the current one; -1 for endless.</summary>
    public int CountLoopRemain;
    /// <summary>The number of loops that ended in this frame.</summary>
    public int CountLoopThisTime { get; private set; }
    public int FrameNoStart { get; private set; }
    public int FrameNoEnd { get; private set; }
    public int FrameNoNow { get; private set; }
    /// <summary>-1 when an animation starts.</summary>
    public int FrameNoPrevious { get; private set; } = -1;
    public int FramePerSecond { get; private set; }

    internal bool hasFrame => FramePerSecond > 0;

    public float TimeFramePerSecond => 1f / FramePerSecond;

    /// <summary>The index of the current animation, or of the next one to play. Setting another one stops the current animation.</summary>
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

    /// <summary>The default frame at which an animation starts, counted from the first frame of the range.</summary>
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

    /// <summary>
    /// Starts an animation. Omitted arguments keep the current values or use the figure's settings. Returns false if there is no such animation.
    /// </summary>
    /// <param name="timesPlay">The number of loops; 0 for endless.</param>
    /// <param name="rateTime">The speed; negative to play backwards from the end.</param>
    public bool AnimationPlay(int no = -1, int timesPlay = -1, int frameInitial = -1, float rateTime = 0, PlayStyle style = PlayStyle.NO_CHANGE,
        string labelStart = "", int frameOffsetStart = KeepStart, string labelEnd = "", int frameOffsetEnd = KeepEnd)
    {
        if (no < 0) no = AnimationNo;
        if (no >= ListInformationPlay.Length) return false;
        animationNo = no; // the property would also reset FrameNoInitial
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

    /// <summary>Moves to a time after the start of the animation. If it is longer than the range, the animation starts over.</summary>
    /// <param name="isIndependent">Whether the time is multiplied by this animation's own speed.</param>
    public void TimeElapsedSetForce(float elapsed, bool isIndependent)
    {
        if (!hasFrame) return;
        TimeAnimation = (isIndependent ? RateTimePlay * elapsed : elapsed) % length;
        FrameNoNow = FrameNoStart + FrameOf(TimeAnimation);
    }

    private bool isReverse => Status.HasFlag(PLAYING_REVERSE);

    /// <summary>Whether it is in the second half of a ping-pong.</summary>
    private bool isWayBack => FlagStylePingpong && isReverse != Status.HasFlag(STYLE_REVERSE);

    private float length => (FrameNoEnd - FrameNoStart + 1) * TimeFramePerSecond;

    private int FrameOf(float time) => Math.Clamp((int)(time * FramePerSecond), 0, FrameNoEnd - FrameNoStart);

    /// <summary>Advances the time. Returns whether the frame has changed.</summary>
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

    /// <summary>Returns -1 if there is no animation of that name.</summary>
    public int AnimationGetIndexNo(string animation) =>
        string.IsNullOrEmpty(animation) ? -1 : Array.FindIndex(ListInformationPlay, known => known.Name == animation);
}
