public partial class UnitSpriteCreate
{
    /// <summary>The data of a motion: the same for both directions, or one for each.</summary>
    public class ExAnimSet
    {
        public SSYWData anim, animR, animL;

        private SSYWData any => First(anim, animL, animR);
        public bool isThere => any != null;

        public static SSYWData First(params SSYWData[] choice) => Array.Find(choice, static data => data != null);

        public List<SSYWData.UserData> GetUserDataList() => any == null ? [] : [.. any.userdata];

        public float GetLength() => any == null ? 0 : any.length;

        public void SetUserData(SSYWData.UserData[] userdata)
        {
            foreach (var data in new[] { anim, animL, animR })
            {
                if (data != null) data.userdata = userdata;
            }
        }
    }

    public class ExAnimSetSkill : ExAnimSet
    {
        /// <summary>The name of the effects that belong to the motion.</summary>
        public string ef = "";
        public bool make_motion;
    }

    /// <summary>The parts of a figure. The pictures for cut-ins and the entrance motion are optional.</summary>
    public class MadeInfo
    {
        public bool isRare;
        public Texture tex0, tex1, cutinIcon, rareCutinIcon, limitedCutinIcon, chainIcon;
        public ExAnimSet stand, move, attack, hit, chain, mount, sStand, ssStand, ssStand2;
        public ExAnimSetSkill ex_fake;
        public ExAnimSetSkill[] exs = [];
    }
}
