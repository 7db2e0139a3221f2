using Orvane.Engine;

namespace Orvane;

/// <summary>With which clip a monster strikes.</summary>
static class MonsterBlows
{
    /// <summary>Most have two, and take the second one twice as often; the count is the monster's own.</summary>
    public static string Pick(int type, int skill, ref int count, SmdAnimator animator)
    {
        string clip = type switch
        {
            459 => "attack4",
            561 => skill switch { 38 or 238 => "attack2", 237 => "attack3", _ => "attack" },
            309 or 349 or (>= 361 and <= 363) or (>= 504 and <= 511) or (>= 513 and <= 517) or 519 => "attack",
            161 or 181 or 189 or 197 or 267 or 275 or 338 or 704 => Effect.OneIn(2) ? "attack" : "attack2",
            _ => count++ % 3 == 0 ? "attack" : "attack2",
        };
        return animator.HasClip(clip) ? clip : "attack";
    }
}
