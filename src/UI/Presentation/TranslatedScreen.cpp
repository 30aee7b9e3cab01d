#include "UI/Presentation/TranslatedScreen.h"

#include "Platform/Containers/Navigation/UINavigationController.h"

void languageChange(UIViewController &controller)
{
    if (auto *screen = dynamic_cast<TranslatedScreen *>(&controller)) {
        screen->languageChange();
        return;
    }
    if (const auto *navigation = dynamic_cast<const UINavigationController *>(&controller)) {
        for (const auto &screen : navigation->viewControllers())
            languageChange(*screen);
    }
}
