public partial class BattleTutorialEvent
{
    /// <summary>The picture and the name of a speaker.</summary>
    public sealed record Navi(string image, string nameLangId)
    {
        public static readonly Navi TutorialTeacher = new("img_tchr_001", "ch_name_0004");
    }
}
