public static partial class Library_Orvane
{
    /// <summary>The geometry of a part, in its own space.</summary>
    public sealed class SmartMesh(KindSprite kind)
    {
        private static readonly int[] ArrayVertexIndex_Triangle2 = [0, 1, 2, 2, 3, 0], ArrayVertexIndex_Triangle4 = [4, 0, 1, 4, 1, 2, 4, 2, 3, 4, 3, 0];

        public readonly int[] triangles = kind == KindSprite.TRIANGLE4 ? ArrayVertexIndex_Triangle4 : ArrayVertexIndex_Triangle2;
        public readonly Vertex[] vertices = new Vertex[(int)(kind == KindSprite.TRIANGLE4 ? VertexNo.TERMINATOR4 : VertexNo.TERMINATOR2)];

        /// <summary>Returns the index of the vertex with these texture coordinates, or -1.</summary>
        [Offered]
        public int VertexNoSearchMappingUV(Vector2 uv) => Array.FindIndex(vertices, vertex => (vertex.uv - uv).length < 1e-5f);
    }

    /// <summary>A colour that is blended over all parts of a figure, instead of the keyed colours.</summary>
    public sealed class ColorBlendOverwrite
    {
        public KindColorBound Bound { get; private set; }
        public KindColorOperation Operation { get; private set; } = KindColorOperation.MIX;
        public Color[] VertexColor { get; private set; } = [Color.white, Color.white, Color.white, Color.white, Color.white];

        public void SetOverall(KindColorOperation operation, Color color) => SetVertex(operation, color, color, color, color);

        public void SetVertex(KindColorOperation operation, Color LU, Color RU, Color RD, Color LD)
        {
            Bound = operation == KindColorOperation.NON ? KindColorBound.NON : KindColorBound.OVERALL;
            Operation = operation;
            if (Bound != KindColorBound.NON)
                VertexColor = [LU, RU, RD, LD, new((LU.r + RU.r + RD.r + LD.r) / 4, (LU.g + RU.g + RD.g + LD.g) / 4,
                    (LU.b + RU.b + RD.b + LD.b) / 4, (LU.a + RU.a + RD.a + LD.a) / 4)];
        }
    }

    public sealed partial class AnimationData
    {
        /// <summary>Returns the operation's number for the shader. The fraction keeps it from being rounded down to the previous one.</summary>
        private static float CodeOf(KindColorOperation operation) => (int)operation + 0.01f;

        public void UpdateMesh(SmartMesh mesh, int frame, Script_Orvane_PartsRoot root)
        {
            if (KindDataFormat == KindAnimationData.FIX) DataFix?.UpdateMesh(mesh, frame, root);
            else DataPlain?.UpdateMesh(mesh, AnimationDataFlags is { Length: > 0 } flags ? flags[frame] : default,
                root.RateOpacity * OpacityRateGet(frame), frame, root);
        }

        public sealed partial class Plain
        {
            /// <summary>The original corner for each corner, depending on how the sprite is flipped.</summary>
            private static readonly int[][] VertexCollectionOrderVertex = [[0, 1, 2, 3], [1, 0, 3, 2], [3, 2, 1, 0], [2, 3, 0, 1]];
            private static readonly Vector2[] ArrayUVMappingUV0_Triangle4 = [new(-0.5f, 0.5f), new(0.5f, 0.5f), new(0.5f, -0.5f), new(-0.5f, -0.5f), new(0, 0)];

            public KeyFrame.ValueCell CellGet(int frame) => KeyFrame.Find(AnimationDataCell, ArrayDataBodyCell, frame, KeyFrame.DummyDataCell);

            internal void UpdateMesh(SmartMesh mesh, KeyFrame.ValueBools flags, float opacity, int frame, Script_Orvane_PartsRoot root)
            {
                var cell = CellGet(frame);
                if (cell.SizeOriginal.x <= 0 || cell.SizeOriginal.y <= 0) return; // there is no texture to show
                MapTexture(mesh, cell, flags, frame, root.OffsetUV);
                Tint(mesh, opacity, frame, root.DataColorBlendOverwrite);
                PlaceCorners(mesh, cell, flags, frame);
            }

            private void MapTexture(SmartMesh mesh, KeyFrame.ValueCell cell, KeyFrame.ValueBools flags, int frame, bool isShifted)
            {
                var (area, size) = (cell.Rectangle, cell.SizeOriginal);
                var scale = AnimationDataTextureScale is { Length: > 0 } scales ? scales[frame] : Vector2.one;
                var shift = AnimationDataTextureTranslate is { Length: > 0 } shifts ? shifts[frame] : Vector2.zero;
                float turn = AnimationDataTextureRotate is { Length: > 0 } turns ? turns[frame] : 0;
                if (flags.IsTextureFlipX) scale.x = -scale.x;
                if (flags.IsTextureFlipY) scale.y = -scale.y;
                var map = Matrix.Place(
                    new((area.x + area.width / 2) / size.x + shift.x, (size.y - area.y - area.height / 2) / size.y - shift.y), Quaternion.AboutZ(turn),
                    new(area.width / size.x * scale.x, area.height / size.y * scale.y, 1));
                for (int i = 0; i < mesh.vertices.Length; i++)
                {
                    Vector2 uv = map.Point(ArrayUVMappingUV0_Triangle4[i]);
                    mesh.vertices[i].uv = isShifted ? uv + new Vector2(0, 0.5f) : uv;
                }
            }

            private void Tint(SmartMesh mesh, float opacity, int frame, ColorBlendOverwrite over)
            {
                var blend = over is { Bound: not KindColorBound.NON } || AnimationDataColorBlendIsNullOrEmpty ? null : AnimationDataColorBlendGet(frame);
                for (int i = 0; i < mesh.vertices.Length; i++)
                {
                    ref var vertex = ref mesh.vertices[i];
                    (vertex.color, vertex.uv2) = over is { Bound: not KindColorBound.NON } ? (over.VertexColor[i], new Vector2(opacity, CodeOf(over.Operation)))
                        : blend is { Bound: not KindColorBound.NON } ? (blend.VertexColor[i], new(opacity * blend.RatePixelAlpha[i], CodeOf(blend.Operation)))
                        : (Color.white, new(opacity, CodeOf(KindColorOperation.NON)));
                }
            }

            private void PlaceCorners(SmartMesh mesh, KeyFrame.ValueCell cell, KeyFrame.ValueBools flags, int frame)
            {
                var (area, pivot) = (cell.Rectangle, cell.Pivot);
                var scale = new Vector2(flags.IsFlipX ? -1 : 1, flags.IsFlipY ? -1 : 1);
                SpriteRecalcSizeAndPivot(ref pivot, ref area, scale, frame);
                float left = -pivot.x * scale.x, right = (area.width - pivot.x) * scale.x, top = pivot.y * scale.y, bottom = (pivot.y - area.height) * scale.y;
                int[] order = VertexCollectionOrderVertex[(flags.IsFlipX ? 1 : 0) + (flags.IsFlipY ? 2 : 0)];
                var pulls = AnimationDataVertexCorrection is { Length: > 0 } corrections ? corrections[frame].Coordinate : null;
                Vector2 Corner(int corner, float x, float y) => new Vector2(x, y) + (pulls == null ? Vector2.zero : pulls[order[corner]]);
                var (LU, RU, RD, LD) = (Corner(0, left, top), Corner(1, right, top), Corner(2, right, bottom), Corner(3, left, bottom));
                (mesh.vertices[0].position, mesh.vertices[1].position, mesh.vertices[2].position, mesh.vertices[3].position) = (LU, RU, RD, LD);
                if (mesh.vertices.Length > (int)VertexNo.C)
                    mesh.vertices[(int)VertexNo.C].position = CoordinateGetDiagonalIntersection((LU + RU) / 2, (RU + RD) / 2, (LU + LD) / 2, (LD + RD) / 2);
            }

            /// <summary>Applies the keyed origin offset and size to a cell and its pivot. A negative size leaves its direction unchanged.</summary>
            internal void SpriteRecalcSizeAndPivot(ref Vector2 pivot, ref Rect cell, Vector2 scale, int frame)
            {
                if (AnimationDataOriginOffset is { Length: > 0 } offsets)
                    pivot += new Vector2(cell.width * offsets[frame].x * scale.x, -cell.height * offsets[frame].y * scale.y);
                if (AnimationDataAnchorSize is not { Length: > 0 } sizes) return;
                var size = sizes[frame];
                if (size.x >= 0) (pivot.x, cell.x, cell.width) = (cell.width == 0 ? 0 : pivot.x / cell.width * size.x, 0, size.x);
                if (size.y >= 0) (pivot.y, cell.y, cell.height) = (cell.height == 0 ? 0 : pivot.y / cell.height * size.y, 0, size.y);
            }

            /// <summary>Returns the point where the lines from LU to RD and from RU to LD cross, or (0, 0) if they don't.</summary>
            private static Vector2 CoordinateGetDiagonalIntersection(Vector2 LU, Vector2 RU, Vector2 LD, Vector2 RD)
            {
                static float Cross(Vector2 a, Vector2 b) => a.y * b.x - a.x * b.y;
                float size = Cross(LD - RU, RD - LU), t = Cross(LD - LU, RD - LU) / size, u = Cross(LD - RU, LD - LU) / size;
                return t is >= 0 and <= 1 && u is >= 0 and <= 1 ? LU + (RD - LU) * u : Vector2.zero;
            }
        }

        public sealed partial class Fix
        {
            internal void UpdateMesh(SmartMesh mesh, int frame, Script_Orvane_PartsRoot root)
            {
                if (AnimationDataMeshIsNull) return;
                var (made, over) = (AnimationDataMeshGet(frame), root.DataColorBlendOverwrite);
                var uvs = root.OffsetUV ? made.UVOffset : made.UV;
                for (int i = 0; i < Math.Min(mesh.vertices.Length, made.Coordinate.Length); i++)
                {
                    var color = made.ColorOverlay[i];
                    mesh.vertices[i] = over is { Bound: not KindColorBound.NON }
                        ? new(made.Coordinate[i], uvs[i], over.VertexColor[i], new(root.RateOpacity, CodeOf(over.Operation)))
                        : new(made.Coordinate[i], uvs[i], new(color.r / 255f, color.g / 255f, color.b / 255f, color.a / 255f),
                            new(root.RateOpacity * made.UV2[i].x, made.UV2[i].y));
                }
            }
        }
    }
}
