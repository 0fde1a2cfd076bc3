namespace Content;

/// <summary>Publishes which fields the client reads.</summary>
public sealed class FieldStep : IPackStep
{
    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        yield return new PackJob("fields", ["game", "content/packer/CompiledCode.cs", "content/packer/tables"], KindUses.TellReaders);
    }
}
