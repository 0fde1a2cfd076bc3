public partial class CharacterUnit
{
    /// <summary>Shows a changed attribute wherever the unit is shown. Shows nothing until it is built.</summary>
    public partial class AttributeController(CharacterUnit owner)
    {
        private readonly CharacterUnit owner = owner;

        /// <summary>True once after each change.</summary>
        public bool ChangeCheck() => false;

        public void Update(float t) { }
    }
}
