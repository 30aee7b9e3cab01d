/*
 * Checks the path from a server's JSON profile to an RZUserProfile, which has two steps: the raw
 * node is first turned into the map that gets stored, and that map is then parsed. storedProfile
 * runs the first step alone and parsedProfile runs both, so a test passes just the JSON members it
 * is about. The user ID test skips the first step and hands maps straight to the parser.
 */
#include "Core/Account/ProfileParsing.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Core/Tracking/ExperimentVariant.h"

#include <QJsonDocument>

#include <gtest/gtest.h>

namespace {

// Takes JSON members without the outer braces, because the uid is put in front of them: "a": 1
// becomes {"uid": "7", "a": 1}.
QVariantMap storedProfile(const QByteArray &members)
{
    const QVariantMap node = QJsonDocument::fromJson(R"({"uid": "7", )" + members + "}").toVariant().toMap();
    // Malformed JSON would give an empty map, and tests that expect an empty result could then
    // pass for the wrong reason.
    EXPECT_FALSE(node.isEmpty()) << members.constData();
    return userProfileFrom_GetProfileCall(node);
}

RZUserProfile parsedProfile(const QByteArray &members)
{
    return orEmpty(userProfileFromDictionary(storedProfile(members)));
}

} // namespace

TEST(ProfileParsingTests, RequiresNumericUserID)
{
    EXPECT_FALSE(userProfileFromDictionary({{"first_name", "Ada"}}));
    EXPECT_FALSE(userProfileFromDictionary({{"uid", "none"}}));
    // The ID arrives as a double and exceeds 32 bits, so a conversion through int would change it.
    EXPECT_EQ(orEmpty(userProfileFromDictionary({{"uid", 5000000000.0}})).userId, 5000000000);
}

TEST(ProfileParsingTests, FallsBackFromDisplayNameToNameToEmail)
{
    EXPECT_EQ(parsedProfile(R"("displayname": "A.", "first_name": "Ada")").displayName(), "A.");
    EXPECT_EQ(parsedProfile(R"("first_name": " Ada\t", "last_name": "King")").displayName(), "Ada King");
    EXPECT_EQ(parsedProfile(R"("first_name": null, "last_name": "King")").displayName(), "King");
    EXPECT_EQ(parsedProfile(R"("email_address": [" ada@example.com "])").displayName(), "ada@example.com");
}

TEST(ProfileParsingTests, TypesEmailAddressesOnlyInExperiment)
{
    // Business flags are matched to addresses by position, so "b" is the business address.
    const QByteArray three = R"("email_address": ["a", "b", "c"], "email_is_business": [0, 1, 0])";
    const auto types = [](const QByteArray &members) {
        QList<unsigned> types;
        for (const RZEmailAddress &address : parsedProfile(members).emailAddresses)
            types << address.emailType;
        return types;
    };
    EXPECT_TRUE(types(three).isEmpty());
    const ExperimentVariant variant("bb_multiple_emails_profile_iphone", 1);
    // Verified gives 1 for "a" and 2 for the business address "b"; the unverified "c" gives 4.
    EXPECT_EQ(types(three + R"(, "email_verified": [1, 1, 0])"), (QList<unsigned>{1, 2, 4}));
    // One flag for three addresses isn't applied as in a full list: "a" gets 1, not the 4 of an
    // unverified address, and "c" gets 0.
    EXPECT_EQ(types(three + R"(, "email_verified": [0])"), (QList<unsigned>{1, 2, 0}));
    EXPECT_EQ(types(R"("email_address": "a", "email_is_business": 1, "email_verified": 0)"), QList<unsigned>{3});
}

TEST(ProfileParsingTests, TakesLargestAvatarAndOnlyWebAddresses)
{
    const auto avatar = [](const QByteArray &details) {
        return parsedProfile(R"("avatar_details": {"available": 1, )" + details + "}").avatarImageUrl;
    };
    // Sizes are compared as numbers, since as text "128" sorts before "64". Leading slashes are
    // dropped from the path.
    EXPECT_EQ(avatar(R"("urls": {"64": "/s.jpg", "128": "//l.jpg"})"), ServerURLFunctions::staticAssetURL("l.jpg"));
    EXPECT_EQ(avatar(R"("is_wechat_image": 1, "url": "https://a.test/b")"), QUrl("https://a.test/b"));
    EXPECT_EQ(avatar(R"("urls": {"64": "bundle://secret"})"), QUrl());
    EXPECT_EQ(avatar(R"("is_wechat_image": 1, "url": "file:///etc/passwd")"), QUrl());
    EXPECT_EQ(avatar(R"("urls": {})"), QUrl());
}

TEST(ProfileParsingTests, StoresOnlyUsableCardsAndTheirLastFourDigits)
{
    // The text "x" and the card without digits are dropped, and the long number is cut to its last
    // four digits before storage.
    const QVariantList cards = storedProfile(R"("cc_details": ["x", {"cc_id": 1, "cc_type_id": 2, "last_digits": ""},
        {"cc_id": 2, "cc_type_id": 2, "last_digits": "4111111111111234"}])")["cc_details"]
                                   .toList();
    ASSERT_EQ(cards.size(), 1);
    EXPECT_EQ(cards[0].toMap()["last_digits"], "1234");
}

TEST(ProfileParsingTests, ReadsPreferences)
{
    // The rating 9 is limited to 5. Facility 96 is selected, 0 is dropped as an ID, and 2 has no
    // selection flag, so it is merely offered.
    const RZUserProfile profile = parsedProfile(R"("preferred": {"star_rating_min": 9,
        "facility": [{"id": 96, "is_selected": 1}, {"id": 0, "is_selected": 1}, {"id": 2}]})");
    EXPECT_EQ(profile.minimumStarRating, 5);
    EXPECT_EQ(profile.preferredFacilities, QSet<qint64>{96});
    EXPECT_EQ(profile.preferrableFacilities, std::vector<qint64>{2});
}

TEST(ProfileParsingTests, ReadsCompanyFromToolOrBusinessAddress)
{
    const QByteArray own = R"("email_address": "a@b", "company_name": "Own", "business_address": {"city": "Gent"}, )";
    const RZUserProfile outside = parsedProfile(own + R"("bbtool": {})");
    EXPECT_EQ((QStringList{outside.companyName, outside.companyCity, outside.companyId}),
              (QStringList{"Own", "Gent", ""}));
    const RZUserProfile inside = parsedProfile(own + R"("bbtool": {"is_user": 1, "company_name": "Tool"})");
    EXPECT_TRUE(inside.isBusinessToolUser);
    // For a tool user the city isn't borrowed from the business address and a missing company ID
    // reads "0", while the email falls back to the account's address.
    EXPECT_EQ((QStringList{inside.companyName, inside.companyCity, inside.companyId, inside.companyEmail}),
              (QStringList{"Tool", "", "0", "a@b"}));
}

TEST(ProfileParsingTests, AspiringStatusExpiresWithEarliestStay)
{
    // The earliest checkout wins although it comes later in the list; the text entry and the
    // unreadable date don't disturb it.
    const auto info = parsedProfile(R"("detailed_lumaro_status": {"is_aspiring_lumaro": "1", "resvanas_count": 3,
        "last_stayed_resvanas": [{"checkout": "2016-05-10"}, "x", {"checkout": "2016-03-02"}, {"checkout": "?"}]})")
                          .lumaroInfo;
    EXPECT_TRUE(info.isAspiringMember());
    EXPECT_EQ(info.lumaroRelatedResvanas.size(), 3);
    EXPECT_EQ(info.aspiringLumaroExpiryDate, QDate(2016, 3, 2));
}
