using static GameUtility;

/// <summary>A line of text that unfolds across the field. Some messages stay until they are closed, others close after a moment.</summary>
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
    /// <summary>The remaining time of the phase, in seconds.</summary>
    private float viewTime;
    /// <summary>Whether a pinned text blocks all other messages.</summary>
    private bool isPinned;

    public MessageType messageType { get; private set; }
    public bool isOpen => phase != HelpPhase.Exit;
    public bool isClose => !isOpen;
    /// <summary>Whether the message stays until it is closed. Other messages close by themselves and shouldn't be replaced before.</summary>
    public bool stays { get; private set; }

    /// <summary>Does nothing if the message is already visible. None closes the current message.</summary>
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

    /// <summary>Shows how much skill power is missing for the secret art.</summary>
    public void ViewSecretLack(int missing)
    {
        if (isPinned) return;
        messageType = MessageType.SecretLack;
        Open(HelpSecretLack.Fill(missing), false);
    }

    /// <summary>Shows that it is another player's turn.</summary>
    /// <param name="canPoint">Whether the other players can point at something on the field.</param>
    public void ViewTurn(string player, bool canPoint = false)
    {
        if (isPinned) return;
        messageType = MessageType.MultiPlayer;
        Open((canPoint ? HelpOthersTurn : HelpMultiPlayer).Fill(player), true);
    }

    /// <summary>Shows that nothing arrives from the opponent, perhaps because of a broken connection.</summary>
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

    /// <summary>Shows a text that stays and blocks all other messages. Null closes it.</summary>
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

    /// <summary>Allows the last message to be shown again.</summary>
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
        viewTime = Math.Max(0, viewTime - Time.unscaledDelta); // the reading time doesn't depend on the speed of the battle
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
