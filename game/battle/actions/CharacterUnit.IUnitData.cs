public partial class CharacterUnit
{
    /// <summary>Something that a unit is seen to do, step by step.</summary>
    public interface IUnitData
    {
        /// <summary>The share of the way at which it ends.</summary>
        void SetEndT(float t) { }

        /// <summary>A step of a frame; true at the end.</summary>
        bool Update();
    }
}
