using static GameUtility;

/// <summary>A line that unfolds across the field. Some stay until they are closed, others go by themselves.</summary>
public partial class BattleHelpMessage : Component
{
    private const float FoldTime = 0.3f, ReadTime = 1.5f;

    public enum MessageType
    {
        None, Bind, SkillLack, SkillBind, ChangeBind, SingleTarget, MultiPlayer, ConnectWait, NextTap, ExCounter, BindOperator,
        SkillBindPoint, RestrictAttack, SecretLack, ForFriends, HostDecides, TooNear, NoWayOut, NobodyCan, Silence, Pouches, Blocked,
    }

    private enum HelpPhase { In, Loop, End, Exit }

    public UILabel text;

    private HelpPhase phase = HelpPhase.Exit;
    /// <summary>Until the phase is over, in seconds.</summary>
    private float viewTime;
    /// <summary>Words that were pinned here let no others in.</summary>
    private bool isPinned;

    public MessageType messageType { get; private set; }
    public bool isOpen => phase != HelpPhase.Exit;
    public bool isClose => !isOpen;
    /// <summary>It stays until somebody closes it. Others go by themselves, and want to be read until then.</summary>
    public bool stays { get; private set; }

    /// <summary>One that shows already goes on; none closes.</summary>
    public void ViewMessage(MessageType type)
    {
        if (isPinned || (type == messageType && isOpen)) return;
        if (type == MessageType.None)
        {
            Close();
            return;
        }
        messageType = type;
        Open(GetText(type), type is >= MessageType.SingleTarget and not (MessageType.TooNear or MessageType.NoWayOut or MessageType.NobodyCan or MessageType.Pouches
            or MessageType.Blocked));
    }

    /// <summary>The secret art is still so much energy away.</summary>
    public void ViewSecretLack(int missing)
    {
        if (isPinned) return;
        messageType = MessageType.SecretLack;
        Open(HelpSecretLack.Fill(missing), false);
    }

    /// <summary>Another player has the turn.</summary>
    /// <param name="canPoint">The others can show him something on the field.</param>
    public void ViewTurn(string player, bool canPoint = false)
    {
        if (isPinned) return;
        messageType = MessageType.MultiPlayer;
        Open((canPoint ? HelpOthersTurn : HelpMultiPlayer).Fill(player), true);
    }

    /// <summary>Nothing comes from the opponent: his line may be broken.</summary>
    public void ViewSilence(string player)
    {
        if (isPinned || messageType == MessageType.Silence && isOpen) return;
        messageType = MessageType.Silence;
        Open(HelpSilence.Fill(player), true);
    }

    private static string GetText(MessageType type) => type switch
    {
        MessageType.Bind => HelpBind,
        MessageType.SkillLack => HelpSkillLack,
        MessageType.SkillBind or MessageType.SkillBindPoint => HelpSkillBind,
        MessageType.ChangeBind => HelpChangeBind,
        MessageType.SingleTarget => HelpSingleTarget,
        MessageType.ForFriends => HelpForFriends,
        MessageType.ConnectWait => HelpConnectWait,
        MessageType.HostDecides => HelpHostDecides,
        MessageType.TooNear => HelpTooNear,
        MessageType.Blocked => HelpBlocked,
        MessageType.NoWayOut => HelpNoWayOut,
        MessageType.NobodyCan => HelpNobodyCan,
        MessageType.Pouches => HelpPouches,
        MessageType.NextTap => HelpNextTap,
        MessageType.ExCounter => HelpExCounter,
        MessageType.BindOperator => HelpBindOperator,
        _ => HelpRestrictAttack,
    };

    /// <summary>Stays, and lets no others in. Without any words it goes.</summary>
    public void Pin(string words)
    {
        isPinned = words != null;
        if (isPinned) Open(words, true);
        else Close();
    }

    [Offered]
    public void FreeWord(string words, bool stays)
    {
        isPinned = false;
        Open(words, stays);
    }

    /// <summary>The same message may come again.</summary>
    public void CloseTypeReset()
    {
        if (isClose) messageType = MessageType.None;
    }

    private void Open(string words, bool stays)
    {
        (text.text, this.stays) = (words, stays);
        sceneObject.SetActive(true);
        Enter(HelpPhase.In, FoldTime);
        Fold(0);
    }

    private void Close()
    {
        if (phase is not (HelpPhase.In or HelpPhase.Loop)) return;
        messageType = MessageType.None;
        Enter(HelpPhase.End, FoldTime);
    }

    private void Enter(HelpPhase next, float seconds) => (phase, viewTime) = (next, seconds);

    protected override void OnStart() => sceneObject.SetActive(isOpen);

    protected override void OnFrame()
    {
        viewTime = Math.Max(0, viewTime - Time.unscaledDelta); // nobody reads faster when the battle does
        bool isDone = viewTime == 0;
        switch (phase)
        {
            case HelpPhase.In:
                Fold(1 - EaseInQuart(viewTime / FoldTime));
                if (isDone) Enter(HelpPhase.Loop, ReadTime);
                break;
            case HelpPhase.Loop when isDone && !stays:
                Enter(HelpPhase.End, FoldTime);
                break;
            case HelpPhase.End:
                Fold(EaseInQuart(viewTime / FoldTime));
                if (!isDone) break;
                phase = HelpPhase.Exit;
                sceneObject.SetActive(false);
                break;
        }
    }

    private void Fold(float height) => transform.localScale = new(1, height, 1);
}
