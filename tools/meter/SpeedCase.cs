namespace Speed;

/// <summary>
/// A scene whose frames are measured. Name the file after what it measures, with the ending ".speed.cs", and put it beside
/// that: the program finds all cases by itself. Override the limits that must hold.
/// </summary>
public abstract class SpeedCase
{
    public abstract string name { get; }

    /// <summary>The most that a frame may take, compared with the same picture drawn by hand.</summary>
    public virtual double mostTimesPlain => double.PositiveInfinity;

    /// <summary>The most that the engine's own work may take in milliseconds: all but handing the picture to the card.</summary>
    public virtual double mostBesideDrawing => double.PositiveInfinity;

    /// <summary>The most that any frame may take in milliseconds.</summary>
    public virtual double mostInAnyFrame => double.PositiveInfinity;

    public virtual bool mayAllocate => true;

    /// <summary>Builds the scene below a canvas of 750 x 1334.</summary>
    public abstract void Begin(SceneObject canvas);

    /// <summary>What the game does in each frame.</summary>
    public virtual void Move(int frame) { }

    /// <summary>Draws the same picture with plain calls; false if there is no such way.</summary>
    public virtual bool DrawPlainly(int frame) => false;
}
