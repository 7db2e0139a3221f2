namespace Orvane.Practice;

/// <summary>Players who hunt together. A member's place in the list is its number; the first one leads.</summary>
sealed class Party
{
    public const int MOST = 5;

    public List<Character> Members { get; } = [];

    /// <summary>Leaves nobody alone in a party.</summary>
    public void Remove(Character member)
    {
        Members.Remove(member);
        member.Party = null;
        if (Members is [var last])
            Remove(last);
    }
}
