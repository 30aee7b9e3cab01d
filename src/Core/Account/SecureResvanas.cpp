/*
 * Tells whether reservations can be protected by fingerprint or password, and keeps the chosen
 * method. Its stored state is in the local keychain: the password under the account's email
 * address, the method and the agreement to fingerprints under two fixed keys.
 */
#include "Core/Account/SecureResvanas.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Kernio/RZKKeyChain.h"

static const QString secureMethodKey = QStringLiteral("SecureResvanaAuthenticationType");
static const QString touchIDEnabledKey = QStringLiteral("SecureResvanaEnabled");

static QString accountPassword()
{
    const QString &email = RZUserProfileService::instance().authEmail();
    return email.isEmpty() ? QString() : RZKKeyChain::localKeychain().objectForKey(email);
}

bool SecureResvanas::canUseSecureResvanas()
{
    return trackVariant("support_secure_resvanas") != 0 && !accountPassword().isEmpty();
}

bool SecureResvanas::isPasswordCorrect(const QString &password)
{
    // An empty entry is refused first, because accountPassword() is also empty when there is no
    // email address, and the two would then match.
    return !password.isEmpty() && password == accountPassword();
}

SecureResvanas::Method SecureResvanas::method()
{
    const QString stored = RZKKeyChain::localKeychain().objectForKey(secureMethodKey);
    if (stored == "TouchID")
        return Method::TouchID;
    return stored == "Password" ? Method::Password : Method::None;
}

void SecureResvanas::setMethod(Method method)
{
    const RZKKeyChain &keychain = RZKKeyChain::localKeychain();
    switch (method) {
    case Method::None: keychain.setObject({}, secureMethodKey); break;
    case Method::Password: keychain.setObject("Password", secureMethodKey); break;
    case Method::TouchID:
        // The other cases leave this key alone, so isTouchIDEnabled() stays true after a change
        // from TouchID to None or Password.
        keychain.setObject("enabled", touchIDEnabledKey);
        keychain.setObject("TouchID", secureMethodKey);
        break;
    }
}

bool SecureResvanas::isTouchIDEnabled()
{
    return RZKKeyChain::localKeychain().objectForKey(touchIDEnabledKey) == "enabled";
}
