public partial class BattleVSResultManager
{
    /// <summary>Widgets that move with parts of the result effect.</summary>
    private interface IAttach
    {
        void Update();
    }

    /// <summary>How a widget's alpha follows its part of the effect.</summary>
    private enum PackType { PackEnableAlpha, PackAlphaOnly, PackEnableOnly }

    private class Pack(SpriteEffectController effect, string label, UIWidget widget, PackType type, float offset = 0)
    {
        private SSPart node;

        public void Update()
        {
            if (widget == null) return;
            if (node == null && effect != null && effect.isRoot && effect.sceneObject.FindBelow(label) is var found && found != null)
                node = found.Get<SSPart>();
            widget.alpha = node == null ? 0 : type == PackType.PackEnableOnly ? 1 : node.getOpacity;
            if (node == null) return;
            if (type != PackType.PackAlphaOnly && !node.sceneObject.isActive) widget.alpha = 0;
            widget.transform.position = node.transform.position;
            widget.transform.localPosition += new Vector3(offset, 0);
            widget.transform.localScale = node.transform.localScale;
        }
    }

    /// <summary>A judged result: the plate, the name and the score of one side.</summary>
    private class DrawAttach : IAttach
    {
        private const float Aside = 30;
        private static readonly Color Blue = new(0, 0, 1), Red = new(1, 0, 0);

        private readonly Pack remain, name, life;

        public DrawAttach(SpriteEffectController effect, string side, BattleRemain row, UILabel nameLabel, UILabel scoreLabel, bool isMine)
        {
            foreach (var label in new[] { nameLabel, scoreLabel })
            {
                if (label != null) label.pivot = isMine ? Pivot.Left : Pivot.Right;
            }
            if (scoreLabel != null) scoreLabel.color = isMine ? Blue : Red;
            remain = new(effect, "remain" + side, row.plate, PackType.PackEnableAlpha, isMine ? Aside : -Aside);
            name = new(effect, "name" + side, nameLabel, PackType.PackEnableAlpha);
            life = new(effect, "life" + side, scoreLabel, PackType.PackEnableAlpha);
        }

        public void Update()
        {
            remain.Update();
            name.Update();
            life.Update();
        }
    }

    /// <summary>A victory or a defeat. Each life follows its own part of the effect.</summary>
    private class ResultAttach(SpriteEffectController effect, string side, BattleRemain row) : IAttach
    {
        private readonly Pack[] packs =
        [
            .. row.back.Select((back, i) => new Pack(effect, $"remain{side}{i + 1}", back, PackType.PackEnableOnly)),
            .. row.life.Select((life, i) => new Pack(effect, $"remain{side}{i + 1}", life, PackType.PackAlphaOnly)),
        ];

        public void Update()
        {
            foreach (var pack in packs) pack.Update();
        }
    }
}
