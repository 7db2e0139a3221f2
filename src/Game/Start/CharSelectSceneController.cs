/*
 * Keeps the index of the chosen character and turns a press on enter into a request to the server.
 * CharSelect3D gets SelectSlot and EnterWorld as callbacks and reports the player's input through
 * them. A static deadline blocks repeated presses, and a change of the character list drops an
 * index that no longer fits.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Holds the chosen character and leads it into the world.</summary>
sealed class CharSelectSceneController : Component
{
    const double ANSWER_WAIT = 8;

    static double enteringUntil;
    int selectedIndex = -1;

    public static CharSelectSceneController? Instance { get => field.Alive() ? field : null; private set; }

    /// <summary>The server was asked a moment ago: further presses are ignored.</summary>
    public static bool Entering => Clock.RealNow < enteringUntil;

    protected override void OnCreate()
    {
        Instance = this;
        GameStateManager.OnCharacterListUpdated += ForgetMissing;
    }

    protected override void OnSetUp() => CharSelect3D.Create(SelectSlot, EnterWorld);

    protected override void OnDisable() => enteringUntil = 0;

    protected override void OnDestroy() => GameStateManager.OnCharacterListUpdated -= ForgetMissing;

    /// <summary>
    /// An index past the list leaves the choice as it was, while a negative one becomes -1, which
    /// means nobody is chosen.
    /// </summary>
    public void SelectSlot(int index)
    {
        if (index < GameStateManager.CharacterList.Count)
            selectedIndex = Math.Max(index, -1);
    }

    public void EnterWorld()
    {
        if (Entering)
            return;
        if (selectedIndex < 0 || selectedIndex >= GameStateManager.CharacterList.Count)
        {
            Log.Info("[CharSelect] Elige un personaje antes de entrar.");
            CharSelect3D.ShowMessage("Toca primero un personaje.");
            return;
        }
        if (NetworkManager.Instance is not { IsConnected: true } network)
        {
            Log.Warning("[CharSelect] Sin conexión: no se puede entrar.");
            CharSelect3D.ShowMessage("Sin conexión con el servidor: vuelve al login.");
            return;
        }

        var chosen = GameStateManager.CharacterList[selectedIndex];

        // The hero is set and the old hero's stores are dropped before the request goes out, so an
        // answer meets the new state.
        Hero.Choose(chosen);
        Stores.ForgetHero();
        enteringUntil = Clock.RealNow + ANSWER_WAIT;
        CharSelect3D.ShowMessage("");
        Log.Info("[CharSelect] Entrando con " + chosen.Name + "...");
        network.SendSelectCharacter(chosen.Name);
    }

    /// <summary>
    /// With index 2 chosen, a list of three keeps the choice and a list of two resets it to -1.
    /// </summary>
    void ForgetMissing()
    {
        if (selectedIndex >= GameStateManager.CharacterList.Count)
            selectedIndex = -1;
    }
}
