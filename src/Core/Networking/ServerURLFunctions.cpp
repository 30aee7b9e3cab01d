/*
 * Builds the URLs of the services and web pages from a server configuration that is looked up on
 * each call. One process-wide flag, set by switchToVariant(), selects the manager's current
 * configuration or its production one, and some functions also vary their parameters or their
 * address with it. Most page functions hand a base URL, a page name and an argument list to
 * webPageURL(). A new flag or language therefore shows in the next URL built, not in those already
 * handed out.
 */
#include "Core/Networking/ServerURLFunctions.h"

#include "Core/Localization/ResvanaI18N.h"
#include "Core/Networking/RZServerConfigurationManager.h"
#include "Core/Networking/RZURLGenerator.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Platform/Foundation/Singletons.h"

#include <atomic>

namespace {

// Atomic, so reading the flag while another thread switches the variant is no data race. It starts
// as false, which selects production.
std::atomic<bool> &followsConfiguration()
{
    return singleton([] { return std::atomic(false); });
}

std::shared_ptr<const RZServerConfiguration> servers()
{
    return followsConfiguration() ? RZServerConfigurationManager::serverConfiguration()
                                  : RZServerConfigurationManager::instance().production();
}

QString encoded(const QString &value)
{
    // Slashes are exempt from the encoding: "a b/c&d" becomes "a%20b/c%26d". The result is pure
    // ASCII, so fromLatin1() loses nothing.
    return QString::fromLatin1(QUrl::toPercentEncoding(value, "/"));
}

QString language()
{
    return ResvanaI18N::currentLanguageCode().code();
}

// Adds the user's bonus partner to the URL.
QUrl withPartner(QUrl url)
{
    const QString partner = RequestIdentity::current().bonusPartner;
    const QString country = ApplicationServices::shared().ipCountryCode().code();
    // The existing query is read fully encoded, so its escapes survive the round trip. The added
    // text starts with "&" and so relies on a query being there already, as it is for both
    // callers. Without a partner, the country is left out as well.
    if (!partner.isEmpty())
        url.setQuery(url.query(QUrl::FullyEncoded) + "&bb_rewards_partner_name=" + encoded(partner)
                     + "&i_am_from=" + encoded(country));
    return url;
}

} // namespace

void ServerURLFunctions::switchToVariant(bool follows)
{
    followsConfiguration() = follows;
}

void ServerURLFunctions::setCustomKVMUser(const QString &user)
{
    // In the configured variant the manager must accept the name first; if it returns false, the
    // stored name stays as it was. In the production variant the name is only stored.
    if (followsConfiguration() && !RZServerConfigurationManager::instance().restoreFromRepresentation(user))
        return;
    KeyValueStorage &storage = KeyValueStorage::defaultStorage();
    // An empty name is passed on as an invalid QVariant, not as an empty string.
    storage.storeObject(user.isEmpty() ? QVariant() : user, "CUSTOM_KVM_USER");
    storage.synchronizeOnBackground();
}

QUrl ServerURLFunctions::mobileAPIBaseURL()
{
    return servers()->xyUrl;
}

QUrl ServerURLFunctions::jsonBaseURL()
{
    return servers()->xmlUrl;
}

QUrl ServerURLFunctions::secureJSONBaseURL()
{
    return servers()->xmlSecureUrl;
}

QUrl ServerURLFunctions::uploadURL()
{
    const QUrl url = servers()->ugUploadUrl;
    // Production drops a trailing slash, so a path "/upload/" becomes "/upload". The configured
    // variant hands out the URL unchanged.
    return followsConfiguration() ? url : url.adjusted(QUrl::StripTrailingSlash);
}

QUrl ServerURLFunctions::staticAssetURL(const QString &path)
{
    if (path.isNull())
        return {};
    // Leading slashes are replaced by exactly one: "//img/a.png" and "img/a.png" both give
    // "/img/a.png", which replaces the whole path of the base URL. Left in place, "//img" would be
    // parsed as a host name.
    const auto start = std::ranges::find_if(path, [](QChar letter) { return letter != u'/'; });
    return servers()->staticAssetsUrl.resolved(QUrl(u'/' + path.sliced(start - path.begin())));
}

QUrl ServerURLFunctions::myReservationPageURLWithSiteID(const QString &resvanaNumber, const QString &pincode)
{
    return webPageURL(servers()->webSecureUrl, "myresvana." + language() + ".html",
                      {{"stid", webSiteIdentifier()}, {"bn", resvanaNumber}, {"pincode", pincode}});
}

QUrl ServerURLFunctions::myReservationPageURL(const QString &resvanaNumber, const QString &pincode)
{
    return webPageURL(servers()->webSecureUrl, "myresvana." + language() + ".html",
                      {{"bn", resvanaNumber}, {"pincode", pincode}});
}

QUrl ServerURLFunctions::reviewPageURL(const QString &reviewInvitationId)
{
    // Unlike encoded(), this escapes slashes too, so "a/b" becomes "a%2Fb" and stays one path
    // segment.
    const QString name = QString::fromLatin1(QUrl::toPercentEncoding(reviewInvitationId));
    return webPageURL(servers()->webSecureUrl, "review/" + name + u'.' + language() + ".html");
}

QUrl ServerURLFunctions::reviewGuidelinesPageURL()
{
    return webPageURL(servers()->webUrl, "reviews_guidelines." + language() + ".html",
                      {{"aid", affiliateIdentifier()}});
}

QUrl ServerURLFunctions::aboutPageURL()
{
    const QUrl about = webPageURL(servers()->webUrl, "general.html",
                                  {{"aid", affiliateIdentifier()}, {"tmpl", "docs/about"}, {"lang", language()}});
    // Partner parameters are added in production only, whereas the terms page gets them in both
    // variants.
    return followsConfiguration() ? about : withPartner(about);
}

QUrl ServerURLFunctions::rateGuaranteePageURL()
{
    QList<std::pair<QString, QString>> arguments{{"aid", affiliateIdentifier()}, {"tmpl", "doc/rate_guarantee"}};
    // Index 1 puts "stid" between the other two, giving the order aid, stid, tmpl.
    if (!followsConfiguration())
        arguments.insert(1, {"stid", webSiteIdentifier()});
    return webPageURL(servers()->webMobileUrl, "general." + language() + ".html", arguments);
}

QUrl ServerURLFunctions::termsPageURL()
{
    return termsPageURL(affiliateIdentifier(), language());
}

QUrl ServerURLFunctions::termsPageURL(const QString &affiliateId, const QString &languageCode)
{
    return withPartner(
        webPageURL(servers()->webUrl, "general." + languageCode + ".html",
                   {{"aid", affiliateId}, {"stid", webSiteIdentifier()}, {"tmpl", "docs/terms-and-conditions"}}));
}

QUrl ServerURLFunctions::faqPageURL()
{
    // The configured variant takes the whole address from RZURLGenerator, so the arguments below
    // apply to production only.
    if (followsConfiguration())
        return RZURLGenerator::mobileURLForWebAction("faq");
    return webPageURL(servers()->webUrl, "faq." + language() + ".html",
                      {{"aid", affiliateIdentifier()}, {"stid", webSiteIdentifier()}});
}

QUrl ServerURLFunctions::privacyPolicyPageURL()
{
    return webPageURL(servers()->webMobileUrl, "general." + language() + ".html",
                      {{"aid", affiliateIdentifier()}, {"tmpl", "docs/privacy-policy"}});
}

QUrl ServerURLFunctions::signUpPageURL()
{
    return webPageURL(servers()->webSecureUrl, "login.html",
                      {{"stid", webSiteIdentifier()},
                       {"tmpl", "myresvana_signup"},
                       {"lang", language()},
                       {"aid", affiliateIdentifier()}});
}

QUrl ServerURLFunctions::directionsPageURL(QList<std::pair<QString, QString>> arguments)
{
    // The list is a copy, so the caller's own list doesn't gain the language.
    arguments.push_back({"lang", language()});
    return webPageURL(servers()->webUrl, "directions.html", arguments);
}

QUrl ServerURLFunctions::forBrowsers(QUrl page)
{
    // Held for the whole function, so that a switch of variant in between can't mix two
    // configurations.
    const auto site = servers();
    const QString host = page.authority();
    // Authorities are compared whole, including a port. On a match, only scheme and authority are
    // replaced; path, query and fragment stay. Without a pagesUrl, the page is returned as it
    // came.
    if (!site->pagesUrl.isEmpty() && (host == site->webUrl.authority() || host == site->webSecureUrl.authority())) {
        page.setScheme(site->pagesUrl.scheme());
        page.setAuthority(site->pagesUrl.authority());
    }
    return page;
}
