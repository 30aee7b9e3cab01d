#include "Platform/TextInput/Keyboard/KeysOnScreen.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"

static bool &keysOnScreen()
{
    return singleton([] { return true; });
}

bool areKeysOnScreenEnabled()
{
    return keysOnScreen();
}

void setKeysOnScreenEnabled(bool enabled)
{
    if (std::exchange(keysOnScreen(), enabled) != enabled)
        NotificationCenter::post(KeysOnScreenDidChangeNotification);
}
