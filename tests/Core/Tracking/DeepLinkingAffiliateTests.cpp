/*
 * Checks what is kept of a link that opened the app with an affiliate id, and which links count as
 * having none.
 */
#include "Core/Tracking/DeepLinkingAffiliate.h"

#include <gtest/gtest.h>

#include <QUrl>

TEST(DeepLinkingAffiliateTests, StoresAffiliateOfLinkWithoutSecrets)
{
    // The login, PIN, token and fragment must go, even with the token's name escaped. The %26
    // stays escaped, or "y" would become a parameter of its own.
    DeepLinkingAffiliate::ofLink(QUrl("https://ann:pw@www.test/a?aid=304&source=mail&trip_id=t9&utm=x%26y&pincode=4567"
                                      "&otp%5Ftoken=abc#auth"))
        .store();
    const auto stored = DeepLinkingAffiliate::instance();
    ASSERT_TRUE(stored.isValid());
    EXPECT_EQ(stored.affiliateId, "304");
    EXPECT_EQ(stored.source, "mail");
    EXPECT_EQ(stored.thirdPartyIdentifier, "t9");
    EXPECT_EQ(stored.originatingURL, "https://www.test/a?aid=304&source=mail&trip_id=t9&utm=x%26y");
}

TEST(DeepLinkingAffiliateTests, IgnoresLinkWithoutNumericAffiliate)
{
    for (const char *link : {"resvana://hotel/7", "resvana://hotel/7?aid=", "resvana://hotel/7?aid=x"})
        EXPECT_FALSE(DeepLinkingAffiliate::ofLink(QUrl(link)).isValid()) << link;
}
