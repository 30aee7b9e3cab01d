/*
 * Checks how the configuration manager switches between servers and how page, upload, asset and
 * resource URLs are built from the current or the production configuration. The fixture installs
 * test hosts as production before each test. The tests then switch the shared manager or the
 * variant of ServerURLFunctions and compare the resulting URLs. Whether a URL follows such a
 * switch differs between functions and variants, and much of the checking is about that.
 */
#include "Core/Networking/RZServerConfigurationManager.h"
#include "Core/Networking/RZURLGenerator.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Core/Support/Identity/RequestIdentity.h"

#include <gtest/gtest.h>

namespace {

class ServerConfigurationTests : public testing::Test
{
protected:
    ServerConfigurationTests()
    {
        // Some addresses are given as http on purpose: the page and asset URLs expected below use
        // https for the same hosts. The slashes at the end matter too, since relative resources
        // are resolved against these addresses.
        manager.setProduction({{"xmlUrl", "https://methods.test/json"},
                               {"webUrl", "http://www.test/"},
                               {"webMobileUrl", "https://m.test/"},
                               {"webSecureUrl", "https://secure.test/"},
                               {"ugUploadUrl", "https://up.test/upload/"},
                               {"staticAssetsUrl", "http://static.test/"}});
    }

    RZServerConfigurationManager &manager = RZServerConfigurationManager::instance();
};

} // namespace

TEST_F(ServerConfigurationTests, SwitchesConfigurationByName)
{
    EXPECT_TRUE(manager.isOnProduction());
    manager.switchToStaging();
    EXPECT_TRUE(manager.isOnStaging());
    EXPECT_EQ(manager.serverConfiguration()->shortDescription, "staging");
    EXPECT_EQ(manager.serverConfiguration()->xmlUrl.path(), "/json");
    // A configuration that is neither of the two leaves both checks false.
    manager.switchToConfiguration({});
    EXPECT_FALSE(manager.isOnProduction() || manager.isOnStaging());
    EXPECT_TRUE(manager.restoreFromRepresentation({}));
    EXPECT_TRUE(manager.isOnProduction());
}

TEST_F(ServerConfigurationTests, AllowsDeveloperServersOnlyInDevelopmentBuilds)
{
    // In a development build the switch succeeds and the name becomes both the representation and
    // the start of the host. In other builds it is refused, and production stays current.
    EXPECT_EQ(manager.switchToKVMForUser("ann-2"), isDevelopmentBuild);
    EXPECT_EQ(manager.representation(), isDevelopmentBuild ? "ann-2" : ":production");
    EXPECT_EQ(manager.serverConfiguration()->xmlUrl.host().startsWith("ann-2-"), isDevelopmentBuild);
    manager.switchToStaging();
    // The name becomes part of a host, so anything that could end or alter the host is refused in
    // each kind of build, including a newline at the end and letters outside ASCII.
    for (const char *name : {"", "evil.test/", "a b", "a@b", "ann\n", "jürg"})
        EXPECT_FALSE(manager.switchToKVMForUser(name)) << name;
    // A refused name leaves the current configuration as it was.
    EXPECT_TRUE(manager.isOnStaging());
}

TEST_F(ServerConfigurationTests, PageURLsUseProductionInBaseVariant)
{
    EXPECT_EQ(ServerURLFunctions::jsonBaseURL(), QUrl("https://methods.test/json"));
    // The base variant drops the slash at the end of the configured address and, as the check
    // after the switch shows, stays on the production host. The other variant uses the current
    // configuration's address with its slash.
    EXPECT_EQ(ServerURLFunctions::uploadURL(), QUrl("https://up.test/upload"));
    manager.switchToStaging();
    EXPECT_EQ(ServerURLFunctions::uploadURL().host(), "up.test");
    ServerURLFunctions::switchToVariant(true);
    EXPECT_EQ(ServerURLFunctions::uploadURL(), manager.serverConfiguration()->ugUploadUrl);
    EXPECT_TRUE(ServerURLFunctions::uploadURL().path().endsWith("/upload/"));
}

TEST_F(ServerConfigurationTests, BuildsPageURLs)
{
    const QString aid = affiliateIdentifier(), stid = webSiteIdentifier();
    // Full encoding keeps the escapes visible, so the comparisons cover the text exactly as it is
    // sent.
    const auto text = [](const QUrl &url) { return url.toString(QUrl::FullyEncoded); };
    // Semicolons separate the arguments here, so one inside a value has to be escaped, as do & and
    // +: "a;b&c+d" becomes a%3Bb%26c%2Bd.
    EXPECT_EQ(text(ServerURLFunctions::myReservationPageURLWithSiteID("12", "a;b&c+d")),
              "https://secure.test/myresvana.en.html?stid=" + stid + ";bn=12;pincode=a%3Bb%26c%2Bd");
    EXPECT_EQ(text(ServerURLFunctions::myReservationPageURL("12", "34")),
              "https://secure.test/myresvana.en.html?bn=12;pincode=34");
    EXPECT_EQ(text(ServerURLFunctions::faqPageURL()), "https://www.test/faq.en.html?aid=" + aid + ";stid=" + stid);
    EXPECT_EQ(text(RZURLGenerator::mobileURLForWebDoc("docs/a")),
              "https://m.test/general.en.html?aid=" + aid + ";tmpl=docs/a");
    EXPECT_EQ(text(ServerURLFunctions::reviewPageURL("ab12")), "https://secure.test/review/ab12.en.html");
    // This page takes its language as an argument, where the others have it in the file name.
    EXPECT_EQ(text(ServerURLFunctions::aboutPageURL()),
              "https://www.test/general.html?aid=" + aid + ";tmpl=docs/about;lang=en");
    EXPECT_EQ(text(ServerURLFunctions::rateGuaranteePageURL()),
              "https://m.test/general.en.html?aid=" + aid + ";stid=" + stid + ";tmpl=doc/rate_guarantee");
    EXPECT_EQ(text(ServerURLFunctions::privacyPolicyPageURL()),
              "https://m.test/general.en.html?aid=" + aid + ";tmpl=docs/privacy-policy");

    RequestIdentity::change([](RequestIdentity &identity) { identity.bonusPartner = "miles"; });
    // The partner is appended with & even though the arguments before it are separated by
    // semicolons.
    const QString partner = "&bb_rewards_partner_name=miles&i_am_from=";
    // The given affiliate and language replace the usual ones, both in the file name and in aid.
    EXPECT_EQ(text(ServerURLFunctions::termsPageURL("7", "de")),
              "https://www.test/general.de.html?aid=7;stid=" + stid + ";tmpl=docs/terms-and-conditions" + partner);
    EXPECT_TRUE(text(ServerURLFunctions::aboutPageURL()).endsWith(partner));
    // The other variant leaves the partner out.
    ServerURLFunctions::switchToVariant(true);
    EXPECT_FALSE(text(ServerURLFunctions::aboutPageURL()).contains("miles"));
}

TEST_F(ServerConfigurationTests, AssetURLIgnoresLeadingSlashes)
{
    for (const char *path : {"images/1.jpg", "/images/1.jpg", "///images/1.jpg"})
        EXPECT_EQ(ServerURLFunctions::staticAssetURL(path), QUrl("https://static.test/images/1.jpg")) << path;
    // An empty path gives an empty URL, not the bare address of the host.
    EXPECT_TRUE(ServerURLFunctions::staticAssetURL({}).isEmpty());
}

TEST_F(ServerConfigurationTests, GeneratorResolvesResourcesOnCurrentHostsOnly)
{
    // The usual rules for relative URLs apply. In "/json" the last segment is replaced, which
    // gives /a, while "/upload/" ends in a slash and is kept, which gives /upload/a. A resource
    // with a leading slash replaces the whole path.
    EXPECT_EQ(RZURLGenerator::xmlURLForResource("a"), QUrl("https://methods.test/a"));
    EXPECT_EQ(RZURLGenerator::ugUploadURLForResource("a"), QUrl("https://up.test/upload/a"));
    EXPECT_EQ(RZURLGenerator::ugUploadURLForResource("/a"), QUrl("https://up.test/a"));
    // A resource that names a host of its own, with or without a scheme, gives an empty URL
    // instead of leading away from the configured host.
    for (const char *foreign : {"//evil.test/a", "http://evil.test/a"})
        EXPECT_TRUE(RZURLGenerator::webURLForResource(foreign).isEmpty()) << foreign;
    manager.switchToStaging();
    // The generator follows the switch to staging, while jsonHost() stays with production.
    EXPECT_EQ(RZURLGenerator::xmlURLForResource("a").host(), manager.serverConfiguration()->xmlUrl.host());
    EXPECT_EQ(ServerURLFunctions::jsonHost(), "methods.test");
}

TEST_F(ServerConfigurationTests, BrowsersGetPagesWithoutUnknownCertificate)
{
    const QUrl page("https://secure.test/myresvana.en.html?bn=12;pincode=a%3Bb");
    // Without a pagesUrl, pages keep their address.
    EXPECT_EQ(ServerURLFunctions::forBrowsers(page), page);
    manager.setProduction({{"webUrl", "https://www.test:8443/"},
                           {"webSecureUrl", "https://secure.test/"},
                           {"pagesUrl", "http://127.0.0.1:8/"}});
    // Only the scheme, host and port are exchanged. The path and the query stay as they were,
    // including the escaped semicolon.
    EXPECT_EQ(ServerURLFunctions::forBrowsers(page), QUrl("http://127.0.0.1:8/myresvana.en.html?bn=12;pincode=a%3Bb"));
    // These stay unchanged: the first lacks the port 8443 of the configured address, the second
    // has another host, and the third merely mentions the secure host in a mail address.
    for (const char *other : {"https://www.test/", "https://other.test/a", "mailto:ada@secure.test"})
        EXPECT_EQ(ServerURLFunctions::forBrowsers(QUrl(other)), QUrl(other)) << other;
}
