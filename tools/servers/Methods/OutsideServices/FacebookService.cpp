#include "servers/Methods/Accounts/Facebook.h"
#include "servers/Methods/OutsideServices/ConsentPage.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/ServerMethods.h"

#include <algorithm>

namespace {

ServerReply showFacebookConsent(const ServerCall &call)
{
    const QString language = pageLanguage(call);
    ConsentPage page(call, "facebook_consent");
    const auto addButton = [&](const QString &title, const QString &token, const QString &userID) {
        page.addButton(title,
                       {{"access_token", token},
                        {"user_id", userID},
                        {"expires_in", "5184000"},
                        {"granted_scopes", call.text("scope")}});
    };
    for (const SocialNetworkUser &user : facebookUsers())
        addButton(phrase("consent_continue", language, {{"name", user.name()}}), user.token, user.id);
    addButton(phrase("consent_without_email", language), "fb-no-email", "900005");
    page.addButton(phrase("consent_decline", language), {{"error", "access_denied"}});
    return page.reply();
}

} // namespace

// "/facebook/dialog/oauth" asks for consent; "/facebook/me" and "/facebook/me/permissions" are Graph requests.
static ServerReply serveFacebook(const ServerRequest &request, const ServerCall &call, World &)
{
    if (request.path.endsWith("/dialog/oauth"))
        return showFacebookConsent(call);
    const QString token = QString::fromUtf8(request.headers.value("authorization")).section(' ', 1);
    const auto user = std::ranges::find(facebookUsers(), token, &SocialNetworkUser::token);
    if (user == facebookUsers().end()) {
        constexpr int invalidToken = 190;
        return jsonReply(QVariantMap{{"error", QVariantMap{{"code", invalidToken}, {"type", "OAuthException"}}}}, 400);
    }
    if (request.path.endsWith("/me/permissions"))
        return jsonReply(QVariantMap{{"success", true}});
    return jsonReply(QVariantMap{{"id", user->id}, {"name", user->name()}});
}
SERVER_PATH("facebook", serveFacebook);
