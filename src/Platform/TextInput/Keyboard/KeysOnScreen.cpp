/*
 * Keeps the wished state apart from the announced one, so that a setter call alone moves nothing
 * on the screen.
 */
#include "Platform/TextInput/Keyboard/KeysOnScreen.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"

namespace {

struct KeysOnScreen
{
    bool areEnabled = true;
    bool wereEnabled = true; // at the last update
};

} // namespace

bool areKeysOnScreenEnabled()
{
    return singleton<KeysOnScreen>().areEnabled;
}

void setKeysOnScreenEnabled(bool enabled)
{
    singleton<KeysOnScreen>().areEnabled = enabled;
}

void updateKeysOnScreen()
{
    KeysOnScreen &keys = singleton<KeysOnScreen>();
    // The exchange returns the former state; switching off and on again between two updates posts
    // nothing.
    if (std::exchange(keys.wereEnabled, keys.areEnabled) != keys.areEnabled)
        NotificationCenter::post(KeysOnScreenDidChangeNotification);
}
