#include "Core/Account/RKCAuthenticationManager.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Core/Tracking/SignIn/RZLoginTracker.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Views/UIApplication.h"

namespace {

// A Facebook session that stays open after a failure would be linked to the account of the next user.
void finishFacebookLogin(FacebookLoginResult result, const Error &error,
                         const RKCAuthenticationManager::Completion &completion)
{
    if (error)
        PluggedIn<FacebookSession>::get().closeAndClearTokenInformation();
    RZLoginTracker::tracker().facebookLoginOperationFinished(result);
    completion(error);
}

void mergeFacebookAccount(const FacebookAccessToken &token, const QString &email,
                          const RKCAuthenticationManager::Completion &completion)
{
    using enum FacebookLoginResult;
    const auto merged = [completion](const Error &error) {
        if (!error)
            return finishFacebookLogin(Success, {}, completion);
        if (isLoginError(error, LoginError::Cancelled))
            return completion(error); // a newer attempt may be using the Facebook session
        finishFacebookLogin(isLoginError(error, LoginError::AuthenticationFailed) ? WrongPassword : SecondCallFailed,
                            error, completion);
        GoogleAnalyticsHelper::trackEvent("PR - Facebook login error", "Post Resvana Error", analyticsLabel(error));
    };
    using Choice = FacebookMergePrompt::Choice;
    PluggedIn<FacebookMergePrompt>::get().ask(email, token.userID, [=](Choice choice, const QString &password) {
        if (choice == Choice::Continue)
            return RZUserProfileService::instance().loginWithFBAccessToken(token, password, merged);
        finishFacebookLogin(choice == Choice::Closed ? CancelledAtPassword : RequestedPasswordReset,
                            loginError(LoginError::Cancelled), completion);
    });
}

void loginWithFacebookToken(const FacebookAccessToken &token, const RKCAuthenticationManager::Completion &completion)
{
    RZUserProfileService::instance().loginWithFBAccessToken(token, [=](const Error &error) {
        if (!error)
            return finishFacebookLogin(FacebookLoginResult::Success, {}, completion);
        if (isLoginError(error, LoginError::Cancelled))
            return completion(error); // a newer attempt may be using the Facebook session
        if (isLoginError(error, LoginError::FacebookEmailHasAccount))
            return mergeFacebookAccount(token, error.details()[RZLoginErrorFacebookEmailKey].toString(), completion);
        PluggedIn<FacebookSession>::get().deauthorizeApplication(
            [=] { finishFacebookLogin(FacebookLoginResult::FirstCallFailed, error, completion); });
    });
}

} // namespace

bool RKCAuthenticationManager::isMainlandChinaDetected()
{
    const ApplicationServices &application = ApplicationServices::shared();
    return application.ipCountryCode().isMainlandChina() && application.operatorCountryCode().isMainlandChina();
}

QList<AuthenticationMethod> RKCAuthenticationManager::availableAuthenticationMethods()
{
    const bool isInChina = isMainlandChinaDetected();
    const bool isChinese = ResvanaI18N::currentLanguageCode().isSimplifiedChinese();
    const bool hidesFacebook = isInChina && isChinese && !UIApplication::shared().canOpenURL(QUrl("fb://"))
        && trackVariant(tagForDevice("restore_removal_fb_login_button"));

    QList methods{AuthenticationMethod::Email};
    if (!hidesFacebook)
        methods << AuthenticationMethod::Facebook;
    if (!isInChina && trackVariant("ios_google_sign_in"))
        methods << AuthenticationMethod::Google;
    if (isChinese && PluggedIn<WechatSession>::get().isAvailable() && trackVariant("ios_china_login_wechat"))
        methods << AuthenticationMethod::WeChat;
    return methods;
}

bool RKCAuthenticationManager::isMethodAvailable(AuthenticationMethod method)
{
    return availableAuthenticationMethods().contains(method);
}

void RKCAuthenticationManager::authenticateWithMethod(AuthenticationMethod method, const Credentials &credentials,
                                                      TokenAcquired tokenAcquired, Completion completion)
{
    switch (method) {
    case AuthenticationMethod::Email:
        return authenticateWithEmail(credentials.email, credentials.password, std::move(completion));
    case AuthenticationMethod::Facebook:
        return authenticateWithFacebook(std::move(tokenAcquired), std::move(completion));
    case AuthenticationMethod::WeChat: return authenticateWithWeChat(std::move(tokenAcquired), std::move(completion));
    case AuthenticationMethod::Google: return completion(loginError(LoginError::MethodUnavailable));
    }
}

void RKCAuthenticationManager::authenticateWithEmail(const QString &email, const QString &password,
                                                     Completion completion)
{
    if (email.isEmpty() || password.isEmpty())
        return completion(loginError(LoginError::MissingCredentials));
    RZUserProfileService::instance().loginWithEmail(email.toLower(), password, [=](const Error &error) {
        RZLoginTracker &tracker = RZLoginTracker::tracker();
        if (!error) {
            RZUserProfileService::instance().setDefaultEmail(email);
            tracker.emailLoginOperationFinished(EmailLoginResult::Success);
        } else if (isLoginError(error, LoginError::AuthenticationFailed)) {
            tracker.emailLoginOperationFinished(EmailLoginResult::AuthenticationFailed);
        } else if (!isLoginError(error, LoginError::Cancelled)) {
            tracker.emailLoginOperationFinished(EmailLoginResult::UnknownError);
        }
        completion(error);
    });
}

void RKCAuthenticationManager::authenticateWithFacebook(TokenAcquired tokenAcquired, Completion completion)
{
    PluggedIn<FacebookSession>::get().getAccessToken([=](const FacebookAccessToken &token, const Error &error) {
        if (error || token.text.isEmpty())
            return finishFacebookLogin(FacebookLoginResult::NoToken, error ? error : generalFBError(), completion);
        GoogleAnalyticsHelper::trackEvent("'Connect with Facebook' button tapped on 'signin' screen", "fbconnect");
        if (tokenAcquired)
            tokenAcquired();
        loginWithFacebookToken(token, completion);
    });
}

void RKCAuthenticationManager::authenticateWithWeChat(TokenAcquired tokenAcquired, Completion completion)
{
    PluggedIn<WechatSession>::get().getAuthorizationCode([=](const QString &code, const Error &error) {
        if (code.isEmpty())
            return completion(error ? error : loginError(LoginError::Other));
        if (tokenAcquired)
            tokenAcquired();
        RZUserProfileService::instance().loginWithWechatAccessToken(code, completion);
    });
}
