/*
 * Passes a language change to the screen concerned. A controller that is itself LanguageChanging
 * takes precedence over its stack; nested navigation controllers are followed, and others are
 * ignored.
 */
#include "UI/ViewUtilities/LanguageChange.h"

#include "Platform/Containers/UINavigationController.h"

void languageChange(UIViewController &controller)
{
    const auto navigation = dynamic_cast<UINavigationController *>(&controller);
    if (const auto screen = dynamic_cast<LanguageChanging *>(&controller))
        screen->languageChange();
    else if (navigation && !navigation->viewControllers().empty())
        languageChange(*navigation->viewControllers().front());
}
