public partial class CharacterUnit
{
    /// <summary>A unit's movement on the screen, step by step.</summary>
    public interface IUnitData
    {
        /// <summary>Sets the fraction of the movement at which it ends.</summary>
        void SetEndT(float t) { }

        /// <summary>Called every frame. Returns true at the end.</summary>
        bool Update();
    }
}
