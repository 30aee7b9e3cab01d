#include "Core/Tracking/SignIn/RZLoginTracker.h"
#include "Platform/Containers/UINavigationController.h"
#include "Platform/Foundation/PluggedIn.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/AccountRoutes.h"
#include "iPhoneUI/ViewControllers/SignIn/Banner/LoginBannerViewController.h"
#include "iPhoneUI/ViewControllers/SignIn/RKCInlineSignInPresenterViewController.h"
#include "iPhoneUI/ViewControllers/SignIn/RKCSignInRouterViewController.h"

namespace {

class RouterMergePrompt : public FacebookMergePrompt
{
public:
    void ask(const QString &email, const QString &, std::function<void(Choice, const QString &)> completion) override
    {
        if (const auto router = RKCSignInRouterViewController::facebookRouter().lock())
            router->askForMergePassword(email, std::move(completion));
        else
            completion(Choice::Closed, {});
    }
};

bool showSignInScreen(UIViewController &from, const SignInRoute &route)
{
    const auto router = std::make_shared<RKCSignInRouterViewController>();
    const auto finish = [router = Weak<UIViewController>(router), finished = route.finished](bool isSignedIn) {
        finished ? finished(isSignedIn) : router->dismissViewController(true);
    };
    router->configureWithSuccessCallback([finish] { finish(true); }, [finish] { finish(false); });
    if (route.isPushed)
        return pushScreen(from, [&] { return router; });
    return presentScreen(
        from, [&] { return RKCSignInRouterViewController::instantiateNavigationControllerHierarchy(router); });
}

std::shared_ptr<UIViewController> makeLoginBanner()
{
    if (RZStartupLoginBanner::wasEverAuthenticated() || RZStartupLoginBanner::wasClosedByTheUser())
        return nullptr;
    return std::make_shared<LoginBannerViewController>();
}

void showInlineSignIn(CatalogueSheet &sheet)
{
    sheet.card("A screen that needs an account");
    sheet.note("Shows the sign-in screens in its place while signed out.");
    sheet.addButton("Open", [&sheet] {
        pushScreen(sheet, [] {
            return std::make_shared<RKCInlineSignInPresenterViewController>([] {
                return std::make_shared<CatalogueSheet>(
                    "Signed in", [](CatalogueSheet &page) { page.card("The screen for this account"); });
            });
        });
    });
}

} // namespace

void installSignInScreens(FeatureRegistry &app)
{
    app.route<SignInRoute>(showSignInScreen);
    app.addStartScreenPart({200, makeLoginBanner});
    app.addCataloguePage({"Inline sign-in", "A screen that needs an account", showInlineSignIn});
    app.on(LaunchPhase::PlugIn, [] { PluggedIn<FacebookMergePrompt>::set(std::make_shared<RouterMergePrompt>()); });
    // Reports or resumes the drop-off timers of the previous run.
    app.on(LaunchPhase::Refresh, [] { RZLoginTracker::tracker(); });
}
