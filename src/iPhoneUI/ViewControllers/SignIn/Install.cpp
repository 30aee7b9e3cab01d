/*
 * Connects the sign-in screens to the rest of the app. installSignInScreens registers a route, a
 * start screen part, two catalogue pages and two launch steps; the functions and classes above it
 * do the work when they are called for. A route request creates a router, pushes or presents it,
 * and reports the outcome through route.finished. The password question for a Facebook account
 * goes to a router that already exists.
 */
#include "Core/Tracking/SignIn/RZLoginTracker.h"
#include "DataSources/RZDefaultDataSourceDelegate.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Scrolling/Tables/UITableViewController.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/AccountRoutes.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "iPhoneUI/ViewControllers/SignIn/Banner/LoginBannerViewController.h"
#include "iPhoneUI/ViewControllers/SignIn/Facebook/RZFacebookDetailsDataSource.h"
#include "iPhoneUI/ViewControllers/SignIn/RKCInlineSignInPresenterViewController.h"
#include "iPhoneUI/ViewControllers/SignIn/RKCSignInRouterViewController.h"

namespace {

class RouterMergePrompt : public FacebookMergePrompt
{
public:
    void ask(const QString &email, const QString &facebookUserID,
             std::function<void(Choice, const QString &)> completion) override
    {
        // With no router to show the question, the caller still gets an answer, Closed, and isn't
        // left waiting.
        if (const auto router = RKCSignInRouterViewController::facebookRouter().lock())
            router->askForMergePassword(email, facebookUserID, std::move(completion));
        else
            completion(Choice::Closed, {});
    }
};

bool showSignInScreen(UIViewController &from, const SignInRoute &route)
{
    const auto router = std::make_shared<RKCSignInRouterViewController>();
    // The router keeps the callbacks that hold this lambda, so a strong reference would form a
    // cycle and the router would never be released. The route is copied because the lambda
    // outlives this call.
    const auto finish = [router = Weak<UIViewController>(router), route](bool isSignedIn) {
        // The caller is told before a presented router is dismissed. A pushed router isn't
        // dismissed here, since it belongs to the caller's navigation stack.
        if (route.finished)
            route.finished(isSignedIn);
        // The caller's screen may be gone, closed as one of a former user.
        if (router && !route.isPushed)
            router->dismissViewController(true);
    };
    router->configureWithSuccessCallback([finish] { finish(true); }, [finish] { finish(false); });
    if (route.isPushed)
        return pushScreen(from, [&] { return router; });
    // A pushed router uses the navigation controller it is pushed onto. A presented one has none,
    // so it is wrapped in a hierarchy of its own.
    return presentScreen(
        from, [&] { return RKCSignInRouterViewController::instantiateNavigationControllerHierarchy(router); });
}

std::shared_ptr<UIViewController> makeLoginBanner()
{
    // One of the two flags is enough to leave the banner out; null stands for no banner.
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
            // The inner screen is passed as a function, so it need not exist while nobody is
            // signed in.
            return std::make_shared<RKCInlineSignInPresenterViewController>([] {
                return std::make_shared<CatalogueSheet>(
                    "Signed in", [](CatalogueSheet &page) { page.card("The screen for this account"); });
            });
        });
    });
}

class FacebookSectionPage : public UITableViewController
{
public:
    FacebookSectionPage() : UITableViewController(UITableViewStyle::Grouped) { setTitle("Facebook section"); }

    void viewDidLoad() override
    {
        // On this catalogue page the commands just show a message, so trying the buttons changes
        // no account.
        section_->setConnectCommand([] { showMessage("Connect"); });
        section_->setDisconnectCommand([] { showMessage("Disconnect"); });
        tableView()->setDataSource(section_);
        tableView()->setDelegate(section_);
        // Passes the section's refreshes on to the table. It needs the table view, so it is made
        // here and not in the constructor.
        changes_ = std::make_shared<RZDefaultDataSourceDelegate>(*tableView());
        section_->setDelegate(changes_);
    }

private:
    const std::shared_ptr<RZFacebookDetailsDataSource> section_ = std::make_shared<RZFacebookDetailsDataSource>();
    std::shared_ptr<RZDefaultDataSourceDelegate> changes_;
};

void showFacebookSection(CatalogueSheet &sheet)
{
    sheet.card("The Facebook user of the account");
    sheet.addButton("Open", [&sheet] { pushScreen(sheet, [] { return std::make_shared<FacebookSectionPage>(); }); });
}

} // namespace

void installSignInScreens(FeatureRegistry &app)
{
    app.route<SignInRoute>(showSignInScreen);
    app.addStartScreenPart({200, makeLoginBanner});
    app.addCataloguePage({"Inline sign-in", "A screen that needs an account", showInlineSignIn});
    app.addCataloguePage({"Facebook section", "The account's email address and Facebook user", showFacebookSection});
    // The prompt is registered under its interface, so code that asks for a password needn't know
    // these screens.
    app.on(LaunchPhase::PlugIn, [] { PluggedIn<FacebookMergePrompt>::set(std::make_shared<RouterMergePrompt>()); });
    // Reports or resumes the drop-off timers of the previous run.
    app.on(LaunchPhase::Refresh, [] { RZLoginTracker::tracker(); });
}
