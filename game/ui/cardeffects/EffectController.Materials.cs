/// <summary>Sets the properties of the layers' materials that don't change during the effect.</summary>
public partial class EffectController
{
    public partial class Status
    {
        public void SetProperty(Material material, bool isShifted)
        {
            material.SetKeyword("UV_POLAR", type == UVType.Polar);
            material.SetKeyword("UV_BLUR", isShifted);
            material.SetVector("_UVTrans", getTrans);
            material.SetVector("_Clip", clip.Get4());
            material.SetVector("_Border", onBorder ? border.BorderToTrans() : new Vector4(1, 1, 0, 0));
            material.SetVector("_Distortion", distortion.Get4());
            SetExKeyword(material);
            SetExProperty(material);
        }

        protected abstract void SetExKeyword(Material material);
        protected abstract void SetExProperty(Material material);
    }

    public partial class Blend
    {
        protected override void SetExKeyword(Material material) => material.blend = blend switch
        {
            BlendType.Add => (BlendFactor.SourceAlpha, BlendFactor.One),
            BlendType.Mul => (BlendFactor.Zero, BlendFactor.SourceColor),
            BlendType.Sub => (BlendFactor.Zero, BlendFactor.OneMinusSourceColor),
            _ => (BlendFactor.SourceAlpha, BlendFactor.OneMinusSourceAlpha),
        };

        protected override void SetExProperty(Material material)
        {
            material.SetColor("_Color1", color1);
            material.SetColor("_Color2", color2);
        }
    }

    public partial class Blur
    {
        protected override void SetExKeyword(Material material)
        {
            material.SetKeyword("SEPIA", post == PostType.Sepia);
            material.SetKeyword("MONOCHROME", post == PostType.Monochrome);
        }

        protected override void SetExProperty(Material material) => material.SetVector("_Distortion", new Vector4(distortion.x, distortion.y, from, to));
    }
}
