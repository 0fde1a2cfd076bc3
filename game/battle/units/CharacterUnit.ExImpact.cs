public partial class CharacterUnit
{
    /// <summary>What a league's item does to a unit. Does nothing until it is built.</summary>
    public partial class ExImpact(CharacterUnit owner)
    {
        private readonly CharacterUnit owner = owner;

        public void Simulate() { }

        public void Commit() { }
    }
}
