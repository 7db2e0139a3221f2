using Orvane.Engine;

namespace Orvane;

/// <summary>
/// A gesture: its name and sign in the window, the player's action that shows it, whether women have one of their own behind it,
/// its number for the server, and the words that play it from the chat.
/// </summary>
readonly record struct Emote(string Name, string Sign, int Action, bool HasFemaleForm, byte Code, string[] Words);

/// <summary>Gestures of the hero and of others.</summary>
static partial class Gestures
{
    const int LONGEST_WORD = 16;

    /// <summary>False, with a word to the player, when the hero has other things to do.</summary>
    public static bool Play(in Emote emote)
    {
        if (Hero.Figure is not { } hero)
            return false;
        if (!hero.CanEmoteMounted)
        {
            Status.Show("Montado fuera de la zona segura no puedes hacer emociones.");
            return false;
        }
        if (hero.EmoteBusy)
        {
            Status.Show("Quédate quieto para hacer una emoción.");
            return false;
        }
        int action = ActionOf(emote, CharacterModelFactory.IsFemale(Hero.ServerClass ?? 0));
        return hero.PlayEmote(action, SpeedOf(action), emote.Code);
    }

    /// <summary>True when the line was a gesture's name behind a slash: nobody reads it.</summary>
    public static bool TryCommand(string text)
    {
        text = text.Trim();
        if (text.Length < 2 || text[0] != '/' || text.Contains(' ') || Plain(text[1..]) is not { Length: <= LONGEST_WORD } word)
            return false;
        int found = Array.FindIndex(All, emote => emote.Words.Contains(word));
        if (found >= 0)
            Play(All[found]);
        return found >= 0;
    }

    /// <summary>The player's action behind a gesture that others see; null for none.</summary>
    public static (int Action, float Speed)? RemoteAction(int code, bool female)
    {
        foreach (ref readonly var emote in All.AsSpan())
        {
            if (emote.Code == code)
                return (ActionOf(emote, female), SpeedOf(ActionOf(emote, female)));
        }
        return null;
    }

    static int ActionOf(in Emote emote, bool female) => emote.Action + (female && emote.HasFemaleForm ? 1 : 0);

    static float SpeedOf(int action) => action is 205 or 206 ? 0.28f : 0.32f;

    /// <summary>As people type who are in a hurry: small letters without accents and dashes.</summary>
    static string Plain(string word) => string.Concat(word.ToLowerInvariant().Where(letter => letter is not ('-' or '_')).Select(letter => letter switch
    {
        'á' => 'a', 'é' => 'e', 'í' => 'i', 'ó' => 'o', 'ú' or 'ü' => 'u', 'ñ' => 'n', _ => letter,
    }));
}
