using SkiaSharp;

namespace Content;

/// <summary>
/// A figure that is divided into parts, as a template needs it to assemble the puppet from the sheet. Lengths are in figure pixels, and up is positive, as in
/// the game.
/// </summary>
/// <param name="Parts">Each part follows the one that carries it. The first part is the hips, which carry all others.</param>
public sealed record FigureParts(int SheetWidth, int SheetHeight, IReadOnlyList<PuppetPart> Parts);

/// <param name="Part">The part's name, which is the same in all figures.</param>
/// <param name="Parent">The part that carries it; null for the hips.</param>
/// <param name="Position">The joint at rest, relative to the parent's joint. For the hips it is relative to the middle of the ground.</param>
/// <param name="Direction">
/// The direction of the bone at rest, in degrees anticlockwise: 0 is down for a limb and up for all other parts. The pictures are drawn in this direction, so a
/// puppet at rest has no rotation. Motions that point a limb in a certain direction start from here, whatever the figure's rest pose is.
/// </param>
/// <param name="Cells">
/// The part's pictures. A part without any only carries others. A part with ink and colours needs two quads, since the ink of all parts is drawn before the
/// first colours.
/// </param>
public sealed record PuppetPart(FigurePart Part, FigurePart? Parent, SKPoint Position, float Direction, IReadOnlyList<PuppetCell> Cells);

/// <param name="Expression">The expression that shows this cell. Parts that look the same in all expressions have only normal cells.</param>
/// <param name="IsInk">Whether this is the ink behind the part or the part itself.</param>
/// <param name="Order">Cells with a lower order are drawn first.</param>
/// <param name="Area">The rectangle on the sheet, from the top left.</param>
/// <param name="Pivot">The joint relative to the rectangle's centre, in units of its size.</param>
public sealed record PuppetCell(Expression Expression, bool IsInk, int Order, SKRectI Area, SKPoint Pivot);
