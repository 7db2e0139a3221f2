namespace Orvane.Practice;

partial class PracticeServer
{
    const double SAVING_SECONDS = 20;

    readonly AccountFile? accountFile;
    double savedAt;

    /// <summary>Now and then while somebody plays, so that little is lost with the machine's power.</summary>
    internal void SaveSometimes()
    {
        if (accountFile is null || Now - savedAt < SAVING_SECONDS)
            return;
        savedAt = Now;
        if (Guests.Any(player => player.Hero is not null))
            Save();
    }

    /// <summary>The disk may be slow, so nobody waits for it under the lock.</summary>
    internal void Save()
    {
        if (accountFile is null)
            return;
        byte[] content;
        lock (Gate)
            content = EncodeWholeBags();
        accountFile.Write(content);
    }

    /// <summary>What lies in a mix or a trade is written as if it lay in the bag, where it would be after the machine's power was lost.</summary>
    byte[] EncodeWholeBags()
    {
        GameSession[] holders = [.. Players.Where(player => player is { Hero: not null, HoldsThings: true })];
        int[][] places = [.. holders.Select(holder => holder.LayHeldIntoBag())];
        try
        {
            return AccountFile.Encode(this);
        }
        finally
        {
            for (int i = 0; i < holders.Length; i++)
                Array.ForEach(places[i], place => holders[i].Hero!.Items.Remove(place));
        }
    }
}
