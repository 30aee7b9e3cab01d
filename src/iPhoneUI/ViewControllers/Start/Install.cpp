/*
 * Registers the start screen as a tab, and the deal banner as one of the parts shown on it.
 */
#include "UI/Navigation/FeatureRegistry.h"
#include "iPhoneUI/ViewControllers/Start/DealBannerViewController.h"
#include "iPhoneUI/ViewControllers/Start/StartupViewController.h"

void installStartScreen(FeatureRegistry &app)
{
    app.addMenuEntry({.order = 0,
                      .identifier = "home",
                      .title = "home"_tag,
                      .icon = "ricon-search",
                      .make =
                          [&app] {
                              // Parts and buttons are fetched when the screen is made, so features
                              // registered before then are included. The registry is captured by
                              // reference and must outlive this entry.
                              return std::make_shared<StartupViewController>(app.startScreenParts(),
                                                                             app.startScreenButtons());
                          },
                      .isTab = true});
    app.addStartScreenPart({300, [] { return std::make_shared<DealBannerViewController>(); }});
}
