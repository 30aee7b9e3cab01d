#include "UI/Presentation/TranslatedScreen.h"

#include "Platform/Containers/UINavigationController.h"

void languageChange(UIViewController &controller)
{
    if (auto *screen = dynamic_cast<TranslatedScreen *>(&controller)) {
        screen->languageChange();
        return;
    }
    const auto *navigation = dynamic_cast<const UINavigationController *>(&controller);
    if (navigation && !navigation->viewControllers().empty())
        languageChange(*navigation->viewControllers().front());
}
