/*
 * Connects the outside services to the application. While plugging in, it registers the shared
 * controllers under their session interfaces; on connecting, it reopens the saved Facebook session
 * and prepares Google, whose setup is repeated after later changes. It also adds a catalogue page
 * for trying the services by hand.
 */
#include "Platform/Foundation/PluggedIn.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Sharing/RZWechatShare.h"
#include "UI/SocialSignIn/FBConnectController.h"
#include "UI/SocialSignIn/GoogleSignInService.h"
#include "UI/SocialSignIn/RZWechatController.h"

static void showOutsideServices(CatalogueSheet &sheet)
{
    const auto showPermission = [](bool isPermitted) { showMessage(isPermitted ? "Permitted" : "Not permitted"); };
    const auto facebook = FBConnectController::sharedInstance();
    sheet.card("Facebook");
    sheet.addButton("Read", [=] { facebook->checkIfLoggedToPerformRead(showPermission); });
    sheet.addButton("Publish", [=] { facebook->checkIfLoggedToPerformPublish(showPermission); });
    // Read and Publish ask for consent again after this, since both look at the client's live
    // session.
    sheet.addButton("Close the session", [=] { facebook->closeAndClearTokenInformation(); });
    sheet.card("WeChat");
    sheet.addButton("Share", [] {
        WechatShareActivity{.shareTitle = "Resvana",
                            .shareDescription = "A place to stay",
                            .shareLink = QUrl("https://www.resvana.example/")}
            .performActivity();
    });
    sheet.card("Google");
    sheet.note("Needs the experiment ios_google_sign_in.");
    // The sheet is captured by reference and presents the consent page, so it has to outlive the
    // button's action.
    sheet.addButton("Ask for an account", [&sheet] {
        GoogleSignInService::sharedInstance()->signInUsingViewController(
            sheet, [](const QString &token) { showMessage(token.isEmpty() ? "No account" : "Received a token"); });
    });
}

void installUISocialSignIn(FeatureRegistry &app)
{
    // This phase only hands out the objects. Reading the keychain and the server configuration
    // waits for Connect.
    app.on(LaunchPhase::PlugIn, [] {
        PluggedIn<FacebookSession>::set(FBConnectController::sharedInstance());
        PluggedIn<GoogleSession>::set(GoogleSignInService::sharedInstance());
        PluggedIn<WechatSession>::set(RZWechatController::sharedInstance());
    });
    app.on(LaunchPhase::Connect, [] {
        FBConnectController::sharedInstance()->checkCachedFacebookSession();
        GoogleSignInService::sharedInstance()->setup();
    });
    // If the experiment was off at launch, setup() did nothing then and has to run once it is on.
    app.on(AppEvent::ExperimentsRefreshed, [] { GoogleSignInService::sharedInstance()->setup(); });
    // The service keeps its own copy of the language, which would otherwise stay the old one.
    app.on(AppEvent::LanguageChanged, [] { GoogleSignInService::sharedInstance()->setup(); });
    app.addCataloguePage({"Outside services", "Signing in and sharing through other services", showOutsideServices});
}
