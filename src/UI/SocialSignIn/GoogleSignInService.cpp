/*
 * Obtains a Google access token through a consent page shown over a given screen and hands it to a
 * callback, with an empty text for every failure. setup() has to run first with the experiment on,
 * because it stores the client identifier without which no page is opened.
 */
#include "UI/SocialSignIn/GoogleSignInService.h"

#include "Core/Localization/ResvanaI18N.h"
#include "Core/Networking/RZServerConfigurationManager.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Singletons.h"

const std::shared_ptr<GoogleSignInService> &GoogleSignInService::sharedInstance()
{
    return singleton([] { return std::make_shared<GoogleSignInService>(); });
}

bool GoogleSignInService::isGoogleSignInEnabled()
{
    return trackVariant("ios_google_sign_in") != 0;
}

void GoogleSignInService::setup()
{
    if (!isGoogleSignInEnabled())
        return;
    clientIdentifier_ = RZServerConfigurationManager::serverConfiguration()->googleClientIdentifier;
    language_ = ResvanaI18N::currentLanguageCode().baseLanguage();
    for (const char *scope : {"profile", "email"}) {
        // setup() runs repeatedly, and each scope should still be requested once.
        if (!scopes_.contains(scope))
            scopes_ << scope;
    }
}

void GoogleSignInService::signInUsingViewController(UIViewController &presenter, AccessTokenReceived onAccessToken)
{
    // If attempt 2 starts while the page of attempt 1 is open, the late answer of 1 finds
    // attempts_ at 2 and is dropped. Otherwise it would run the callback of attempt 2.
    const auto answered = [this, attempt = ++attempts_](const QUrlQuery &answer, const Error &) {
        if (attempt == attempts_)
            onAccessToken_(answer.queryItemValue("access_token", QUrl::FullyDecoded));
    };
    // The page may have to wait for an earlier one to close, and the presenter can be gone by
    // then.
    const auto present = [from = Weak<UIViewController>(&presenter)](const std::shared_ptr<UIViewController> &screen) {
        if (from)
            from->presentViewController(screen, true);
    };
    onAccessToken_ = std::move(onAccessToken);
    const QUrl service = RZServerConfigurationManager::serverConfiguration()->googleUrl;
    const bool isShown = !clientIdentifier_.isEmpty()
        && consent_.ask(service.resolved(QUrl("authorize")),
                        {{"client_id", clientIdentifier_}, {"scope", scopes_.join(' ')}, {"hl", language_}},
                        guarded(this, answered), present);
    if (!isShown)
        onAccessToken_({});
}
