public partial class TutorialPageManager
{
    public abstract partial class PageDescriptionBase
    {
        /// <summary>The elements that an explanation can contain.</summary>
        public enum ObjectType
        {
            Label, Texture, Button, External, Space, MultiButtons, CharaIcon, ItemIcon, SPRule, Text, EvolveMaterialIcon, TicketIcons,
            LimitedGemIcons, YesButton, YesOrNoButton, NextEvolveIcon, HeaderLabel,
        }
    }
}
