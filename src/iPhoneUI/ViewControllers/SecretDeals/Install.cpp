/*
 * Adds the secret deals entry to the app's menu, behind an inline sign-in presenter. The presenter
 * gets makeDeals as a function, so the variant isn't looked up here: variant 0 gives the web page,
 * any other the native list.
 */
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "iPhoneUI/ViewControllers/SecretDeals/RZGTADealsWebViewController.h"
#include "iPhoneUI/ViewControllers/SecretDeals/RZSecretDealsViewController.h"
#include "iPhoneUI/ViewControllers/SignIn/RKCInlineSignInPresenterViewController.h"

static std::shared_ptr<UIViewController> makeDeals()
{
    if (trackVariant("gta_native_secret_deals_iphone") != 0)
        return std::make_shared<RZSecretDealsViewController>();
    return std::make_shared<RZGTADealsWebViewController>();
}

void installSecretDeals(FeatureRegistry &app)
{
    app.addMenuEntry(
        {.order = 50, .identifier = "gta-secret-deals", .title = "secret_deals"_tag, .icon = "ricon-tag", .make = [] {
             return std::make_shared<RKCInlineSignInPresenterViewController>(makeDeals);
         }});
}
