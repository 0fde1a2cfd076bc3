public partial class SSController
{
    /// <summary>A link of the drawing order, which is sorted by priority, then by the parts' indices. The first part is drawn behind the others.</summary>
    public sealed class PartsLink(SSPart part)
    {
        public PartsLink Prev { get; private set; }
        public PartsLink Next { get; private set; }
        public SSPart Current { get; } = part;

        /// <summary>The number of links from this one to the end.</summary>
        public int Count
        {
            get
            {
                int count = 0;
                for (var link = this; link != null; link = link.Next) count++;
                return count;
            }
        }

        /// <summary>Removes the link's references to its neighbours.</summary>
        public PartsLink Alone()
        {
            Prev = Next = null;
            return this;
        }

        private bool IsBefore(PartsLink other) =>
            Current.prio != other.Current.prio ? Current.prio < other.Current.prio : Current.arrayIndex < other.Current.arrayIndex;

        /// <summary>Inserts a link into the list that starts here, and returns the list's new first link.</summary>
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

        /// <summary>Removes a part's link from the list that starts at <paramref name="head"/>, and returns it. Returns null if it isn't in the list.</summary>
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

        /// <summary>Connects the neighbours with each other. The link itself keeps its references to them.</summary>
        public void Cut()
        {
            if (Prev != null) Prev.Next = Next;
            if (Next != null) Next.Prev = Prev;
        }
    }
}
