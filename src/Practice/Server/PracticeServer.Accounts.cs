namespace Orvane.Practice;

partial class PracticeServer
{
    const double SAVING_SECONDS = 20;

    readonly AccountFile? accountFile;
    double savedAt;

    /// <summary>Now and then while somebody plays, so that little is lost with the machine's power.</summary>
    void SaveSometimes()
    {
        if (accountFile is null || Now - savedAt < SAVING_SECONDS)
            return;
        savedAt = Now;
        // What lies in a mix or a trade is in nobody's bag: better later.
        if (Guests.Any(player => player.Hero is not null) && !Players.Any(player => player.HoldsThings))
            Save();
    }

    /// <summary>The disk may be slow, so nobody waits for it under the lock.</summary>
    internal void Save()
    {
        if (accountFile is null)
            return;
        byte[] content;
        lock (Gate)
            content = AccountFile.Encode(this);
        accountFile.Write(content);
    }
}
