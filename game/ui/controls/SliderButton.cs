/// <summary>A switch whose thumb slides from one end to the other.</summary>
[Offered]
public class SliderButton : Component
{
    public UISprite Bg, ThumbSprite;
    public TweenPosition tweenPosition;
    /// <summary>The positions of the thumb when the switch is off, and when it is on.</summary>
    public Vector3 startPosition, endPositon;

    [NotKept] public bool IsState;

    /// <summary>Sets a state without an animation.</summary>
    public void Init(bool isEnable)
    {
        IsState = isEnable;
        (tweenPosition.from, tweenPosition.to) = (startPosition, endPositon);
        tweenPosition.enabled = false;
        tweenPosition.factor = isEnable ? 1 : 0;
        SetButtonBg();
    }

    /// <summary>Changes the state. The background changes at the end of the animation.</summary>
    public void SetState()
    {
        IsState = !IsState;
        tweenPosition.Play(IsState);
    }

    public virtual void SetButtonBg() => Bg.spriteName = IsState ? "00_on" : "00_off";
}
