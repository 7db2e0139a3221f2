/*
 * Restores the form's texts from the preferences and writes them back through RynSecureStore. The
 * account name is kept whether or not remember is set, the password only with it.
 */
using Orvane.Engine;

namespace Orvane;

partial class LoginSceneController
{
    const string PrefOn = "login.remember", PrefAcc = "login.acc.enc", PrefPwd = "login.pwd.enc";

    // For systems without a key store: the name may be read by anybody, a password is never kept there.
    const string PrefPlainAcc = "login.acc";

    bool remember;

    void LoadRemembered()
    {
        remember = Preferences.GetInt(PrefOn) == 1;
        // Decrypt gives null for a missing or unreadable entry, and the plain name is then used.
        // If that is missing too, the form depends on what GetText returns for an absent key.
        account = RynSecureStore.Decrypt(Preferences.GetText(PrefAcc)) ?? Preferences.GetText(PrefPlainAcc);
        if (remember)
            password = RynSecureStore.Decrypt(Preferences.GetText(PrefPwd)) ?? "";
    }

    void SaveRemembered()
    {
        Preferences.Set(PrefOn, remember ? 1 : 0);
        if (account != "")
        {
            if (RynSecureStore.Encrypt(account) is { } secret)
                Preferences.Set(PrefAcc, secret);
            else
                Preferences.Set(PrefPlainAcc, account);
        }
        if (!remember)
            Preferences.Delete(PrefPwd);
        else if (RynSecureStore.Encrypt(password) is { } secret)
            Preferences.Set(PrefPwd, secret);
        Preferences.Save();
    }
}
