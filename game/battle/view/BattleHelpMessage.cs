/// <summary>The line that helps a player. It has been read at once until it is built.</summary>
public partial class BattleHelpMessage : Component
{
    public enum MessageType
    {
        None, Bind, SkillLack, SkillBind, ChangeBind, SingleTarget, MultiPlayer, ConnectWait, NextTap, ExCounter, BindOperator,
        SkillBindPoint, RestrictAttack,
    }

    public MessageType messageType { get; private set; }
    public bool isOpen => false;
    public bool isClose => true;

    public void ViewMessage(MessageType type) => messageType = type;

    public void CloseTypeReset() => messageType = MessageType.None;
}
