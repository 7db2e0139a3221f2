using Orvane.Engine;

namespace Orvane;

/// <summary>Trade between two players: what both offer, and who agrees.</summary>
static partial class Trade
{
    const double LOCK_SECONDS = 3, SAME_PRESS = 0.5;

    static readonly Queue<(uint Amount, double Since)> offeredMoney = [];
    static double lockUntil, agreedAt = -SAME_PRESS;

    public static string PartnerName { get; private set; } = "";
    public static int PartnerLevel { get; private set; }

    /// <summary>The items of both sides, by their cells.</summary>
    public static Dictionary<int, StoreItem> Mine { get; } = [];
    public static Dictionary<int, StoreItem> Theirs { get; } = [];

    public static long MyZen { get; private set; }
    public static long TheirZen { get; private set; }

    public static bool IAgree { get; private set; }
    public static bool TheyAgree { get; private set; }

    /// <summary>Something changed after somebody had agreed: the player should look again.</summary>
    public static bool Changed { get; private set; }

    /// <summary>The partner had agreed to an older offer and has to do it again.</summary>
    public static bool TheirStale { get; private set; }

    /// <summary>Seconds until the player may agree; after a change he gets time to look.</summary>
    public static double LockSeconds => Math.Max(0, lockUntil - Clock.Game);

    public static bool Locked => LockSeconds > 0;

    /// <summary>The player's button: agrees, or takes it back. Taking it back is always allowed, but a double click only agrees.</summary>
    public static void Agree(bool agrees)
    {
        if (agrees ? Locked || TheirStale : Clock.Game - agreedAt < SAME_PRESS)
            return;
        if (agrees)
            agreedAt = Clock.Game;
        SayIfIAgree(agrees);
        Changed &= !agrees;
    }

    /// <summary>Offers so much zen in all; false when the hero does not have it.</summary>
    public static bool SetMoney(long amount)
    {
        if (amount < 0 || amount > MyZen + Hero.Money || amount > uint.MaxValue)
        {
            Status.Show("No tienes ese zen.");
            return false;
        }
        if (NetworkManager.Instance is not { } network)
            return true;
        OnMyChange(takesBack: MyZen > 0);
        offeredMoney.Enqueue(((uint)amount, Clock.Game));
        network.Send(Request.Of(0x3A, 0x00).Int((uint)amount));
        return true;
    }

    public static void Cancel() => NetworkManager.Instance?.Send(Request.Of(0x3D));

    /// <summary>The hero changes his offer: nobody's consent counts any longer.</summary>
    public static void OnMyChange(bool takesBack)
    {
        if (TheyAgree)
            (TheirStale, TheyAgree) = (true, false);
        if (IAgree)
            SayIfIAgree(false);
        if (takesBack)
            lockUntil = Clock.Game + LOCK_SECONDS;
    }

    static void OnTheirChange()
    {
        if (IAgree)
            SayIfIAgree(false);
        Changed = true;
        lockUntil = Clock.Game + LOCK_SECONDS;
    }

    static void SayIfIAgree(bool agrees)
    {
        IAgree = agrees;
        NetworkManager.Instance?.Send(Request.Of(0x3C).Flag(agrees));
    }

    /// <summary>Nothing of a trade outlives it, nor the connection.</summary>
    public static void Forget()
    {
        Mine.Clear();
        Theirs.Clear();
        offeredMoney.Clear();
        (MyZen, TheirZen, lockUntil, agreedAt) = (0, 0, 0, -SAME_PRESS);
        IAgree = TheyAgree = Changed = TheirStale = false;
    }

    static void ForgetHero()
    {
        Forget();
        ForgetRequest();
    }

    public static void Reset()
    {
        ForgetHero();
        (PartnerName, PartnerLevel) = ("", 0);
    }
}
