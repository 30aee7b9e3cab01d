#include "UI/Presentation/TranslatedScreen.h"

#include "Platform/Containers/Navigation/UINavigationController.h"

// A covered screen isn't laid out again by itself, and would keep the direction of the former language.
static void updateReadingDirection(UIViewController &controller)
{
    if (controller.isViewLoaded())
        controller.view()->setSemanticContentAttribute(UISemanticContentAttribute::Unspecified);
}

void languageChange(UIViewController &controller)
{
    updateReadingDirection(controller);
    if (auto *screen = dynamic_cast<TranslatedScreen *>(&controller)) {
        screen->languageChange();
        return;
    }
    if (const auto *navigation = dynamic_cast<const UINavigationController *>(&controller)) {
        for (const auto &screen : navigation->viewControllers())
            languageChange(*screen);
    }
}
