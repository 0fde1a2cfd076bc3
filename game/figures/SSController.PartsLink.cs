public partial class SSController
{
    /// <summary>A part's place in the drawing order: by priority, then by the parts' numbers; the first is drawn behind.</summary>
    public sealed class PartsLink(SSPart part)
    {
        public PartsLink Prev { get; private set; }
        public PartsLink Next { get; private set; }
        public SSPart Current { get; } = part;

        /// <summary>The links from this one to the end.</summary>
        public int Count
        {
            get
            {
                int count = 0;
                for (var link = this; link != null; link = link.Next) count++;
                return count;
            }
        }

        /// <summary>The link as a list of its own.</summary>
        public PartsLink Alone()
        {
            Prev = Next = null;
            return this;
        }

        private bool IsBefore(PartsLink other) =>
            Current.prio != other.Current.prio ? Current.prio < other.Current.prio : Current.arrayIndex < other.Current.arrayIndex;

        /// <summary>Puts a link into the list that begins here and gives the list's new beginning.</summary>
        public PartsLink Insert(PartsLink link)
        {
            if (link == null) return this;
            PartsLink before = null, at = this;
            while (at != null && at.IsBefore(link)) (before, at) = (at, at.Next);
            link.Prev = before;
            link.Next = at;
            if (at != null) at.Prev = link;
            if (before == null) return link;
            before.Next = link;
            return this;
        }

        /// <summary>Takes a part's link out of the list that begins at <paramref name="head"/>; null when it isn't there.</summary>
        public PartsLink Remove(SSPart wanted, ref PartsLink head)
        {
            for (var link = this; link != null; link = link.Next)
            {
                if (link.Current != wanted) continue;
                if (link == head) head = link.Next;
                link.Cut();
                return link.Alone();
            }
            return null;
        }

        /// <summary>Joins the neighbours; the link itself still knows them, so that a walk can go on.</summary>
        public void Cut()
        {
            if (Prev != null) Prev.Next = Next;
            if (Next != null) Next.Prev = Prev;
        }
    }
}
