/*
 * Covers the two steps by which a web link opens a screen: recognising an address of the
 * configured websites, and building an application link from the server's description of it. The
 * second step is checked mostly by parsing its result again, so the builder and the deep link
 * parser have to agree on parameter names.
 */
#include "Core/Links/UniversalLink.h"

#include "Core/Links/DeepLink.h"
#include "Core/Networking/RZServerConfigurationManager.h"

#include <gtest/gtest.h>

TEST(UniversalLinkTests, RecognisesOnlyOwnWebsites)
{
    RZServerConfigurationManager::instance().setProduction({{"webUrl", "https://www.resvana.example/"},
                                                            {"webMobileUrl", "https://m.resvana.example:8443/"},
                                                            {"pagesUrl", "http://127.0.0.1:8"}});
    for (const char *link : {"https://www.resvana.example/hotel/nl/7.html", "https://m.resvana.example:8443/a",
                             "http://127.0.0.1:8/hotel/nl/7.html"})
        EXPECT_TRUE(isUniversalLink(QUrl(link))) << link;
    // Scheme, host and port must all match exactly. In the address with an @, the part before it
    // is only a user name and the host is what follows.
    for (const char *link : {"", "http://www.resvana.example/", "https://resvana.example/", "https:///a",
                             "https://www.resvana.example:444/", "https://www.resvana.example.evil.example/",
                             "https://www.resvana.example@evil.example/", "resvana://www.resvana.example/"})
        EXPECT_FALSE(isUniversalLink(QUrl(link))) << link;
}

TEST(UniversalLinkTests, BuildsApplicationLinkFromResponse)
{
    // The identifier 7 of the property wins over the 8 among the additional parameters, and a list
    // with one entry is read like a plain value.
    const QVariantMap property{
        {"dest_type", "hotel"},
        {"dest_id", 7},
        {"aid", "3"},
        {"additional_parameters",
         QVariantMap{{"numberOfGuests", "1"}, {"dest_id", "8"}, {"component", QVariantList{"review"}}}}};
    const QUrl link = linkFromUniversalLink(property);
    EXPECT_EQ(parseDeepLink(link), DeepLink(HotelLink{7, {HotelFollowUp::Kind::Reviews}, {.guests = RZGuestInfo(1)}}))
        << qPrintable(link.toString());

    const QVariantMap city{{"dest_type", "city"}, {"dest_id", "-2140479"}, {"dest_action", "landingpage"}};
    EXPECT_EQ(parseDeepLink(linkFromUniversalLink(city)), DeepLink(LandingPageLink{{-2140479, LocationType::City}}));
    EXPECT_TRUE(linkFromUniversalLink({{"dest_url", "https://www.resvana.example/"}}).isEmpty());

    // The label contains characters that separate parameters. Without escaping, its "dest_id=2"
    // would become a parameter of its own and could change the destination.
    const QVariantMap labelled{{"dest_type", "city"}, {"dest_id", "1"}, {"label", "sun+sea&dest_id=2 50%"}};
    EXPECT_EQ(linkFromUniversalLink(labelled).query(QUrl::FullyEncoded),
              "dest_id=1&dest_type=city&label=sun%2Bsea%26dest_id%3D2%2050%25");
}
