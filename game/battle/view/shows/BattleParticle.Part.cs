using static GameUtility;

public partial class BattleParticle
{
    private enum Phase { Start, Wait, Update, Scale, End }

    private class BattleParticlePart(BattleParticle owner, int index)
    {
        private const float cCollectMoveInv = 2, cCollectScaleInv = 5, ShortestLife = 0.01f;
        private static readonly Vector2[] Corners = [new(0, 0), new(0, 1), new(1, 0), new(1, 1)];

        private int count = owner.isUpdate ? 0 : owner.stopEmitNum;
        private Phase updatePhs, collectPhs;
        private float emitTime, invTime = 1, waitTime, scale, scalar, collectT;
        private Vector2 at, velocity, half;
        /// <summary>Copied at each start of the particle, so that changes apply from the next start on.</summary>
        private CustomParticle data = owner.customData;

        public void CountReset() => count = 0;

        public void Update()
        {
            switch (updatePhs)
            {
                case Phase.Start:
                    if (owner.emitStop && count >= owner.stopEmitNum) return;
                    Reset();
                    updatePhs = Phase.Wait;
                    break;
                case Phase.Wait:
                    if (waitTime > 0) waitTime -= Time.delta;
                    else updatePhs = Phase.Update;
                    break;
                default:
                    if (emitTime > 0) Live();
                    else if (owner.collectPoint is not { } goal) updatePhs = Phase.Start;
                    else if (!CollectUpdate(goal)) return;
                    break;
            }
            owner.isUpdate = true;
        }

        private void Reset()
        {
            data = owner.customData.Clone();
            count++;
            collectPhs = Phase.Start;
            waitTime = Dice.Range(data.minWait, data.maxWait);
            emitTime = Math.Max(ShortestLife, Dice.Range(data.minTime, data.maxTime));
            invTime = 1 / emitTime;
            half = data.texScale * (Dice.Range(data.minSize, data.maxSize) / 2);
            float distance = Dice.Range(data.minDist, data.maxDist), turn = 2 * MathF.PI * Dice.value;
            at = (Vector2)owner.emitPoint + new Vector2(MathF.Sin(turn), MathF.Cos(turn)) * distance + data.emitOffset;
            scalar = Dice.Range(data.minScalar, data.maxScalar);
            velocity = data.maxScalar > 0 && data.maxScalar >= data.minScalar ? Way() * scalar : Vector2.zero;
            Place(at, 1, 0);
        }

        private Vector2 Way()
        {
            var outwards = at - (Vector2)owner.emitPoint;
            var way = outwards.normalized;
            return data.emitType switch
            {
                ParticleType.RiseUp => new(0, 1),
                ParticleType.FallDown => new(0, -1),
                ParticleType.Splash => way,
                ParticleType.RiseSplash => new(way.x, Math.Abs(way.y)),
                ParticleType.FallSplash => new(way.x, -Math.Abs(way.y)),
                ParticleType.SlashX => new(outwards.x < 0 ? 1 : -1, 0),
                ParticleType.SlashY => new(0, outwards.y < 0 ? 1 : -1),
                _ => Vector2.zero,
            };
        }

        private void Live()
        {
            emitTime = Math.Max(0, emitTime - Time.delta);
            float rest = emitTime * invTime;
            scale = Lerp(data.endScale, 1, rest);
            if (velocity != Vector2.zero) Move(2 * MathF.PI * rest);
            Place(at, scale, owner.collectPoint != null ? 1 : EaseQuadRoundTrip(1 - rest) * data.alpha);
        }

        private void Move(float turn)
        {
            float deltaFrame = Time.delta * Time.FramesPerSecond, sway = MathF.Sin(turn);
            velocity += data.accelerate * deltaFrame;
            at += velocity * deltaFrame + data.circleType switch
            {
                AddCircleType.X => new(sway * scalar, 0),
                AddCircleType.Y => new(0, sway * scalar),
                AddCircleType.YUp => new(0, Math.Abs(sway) * scalar),
                AddCircleType.XY => new(sway * scalar, sway),
                AddCircleType.Screw => new(sway * scalar, MathF.Cos(turn)),
                _ => Vector2.zero,
            };
        }

        /// <summary>Moves the particle to the collection point, where it flares up and ends. Returns false when it has ended.</summary>
        private bool CollectUpdate(Vector2 goal)
        {
            switch (collectPhs)
            {
                case Phase.Start:
                    (collectPhs, collectT) = (Phase.Update, 0);
                    return true;
                case Phase.Update when collectT < 1:
                    collectT = Math.Min(1, collectT + Time.delta * cCollectMoveInv);
                    Place(Vector2.Lerp(at, goal, EaseInCubic(collectT)), Lerp(data.endScale, 1, collectT), 1);
                    return true;
                case Phase.Update:
                    (at, collectPhs, collectT) = (goal, Phase.Scale, 0);
                    owner.collectCall?.Invoke();
                    return true;
                case Phase.Scale when collectT < 1:
                    collectT = Math.Min(1, collectT + Time.delta * cCollectScaleInv);
                    Place(at, 1 + collectT, 1 - collectT);
                    return true;
                default:
                    collectPhs = Phase.End;
                    return false;
            }
        }

        private void Place(Vector2 centre, float scale, float alpha)
        {
            for (int i = 0; i < Corners.Length; i++)
                owner.vertices[index + i] = new(centre + (Corners[i] * 2 - Vector2.one) * half * scale, Corners[i], Color.white.WithAlpha(alpha));
        }
    }
}
