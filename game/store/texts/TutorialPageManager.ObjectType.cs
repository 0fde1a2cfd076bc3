public partial class TutorialPageManager
{
    public abstract partial class PageDescriptionBase
    {
        /// <summary>What an explanation can be made of.</summary>
        public enum ObjectType
        {
            Label, Texture, Button, External, Space, MultiButtons, CharaIcon, ItemIcon, SPRule, Text, EvolveMaterialIcon, TicketIcons,
            LimitedGemIcons, YesButton, YesOrNoButton, NextEvolveIcon, HeaderLabel,
        }
    }
}
