/*
 * Checks how a rewards response becomes a BonusProgram, and how RZBonusManager carries the chosen
 * partner into RequestIdentity. The parsing tests need only JSON text, while the manager test runs
 * against the test servers and sets their answer through control(). Its steps share one manager
 * instance and build on each other, so their order matters.
 */
#include "Core/Bonus/RZBonusManager.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Tracking/ExperimentVariant.h"

#include <QJsonDocument>

namespace {

std::optional<BonusProgram> parseRewards(const QByteArray &rewards)
{
    return BonusProgram::fromResponse(QJsonDocument::fromJson("{\"available_rewards\":" + rewards + "}").toVariant());
}

using BonusManagerTests = ServersUnderTest;

} // namespace

TEST(BonusProgramTests, TakesFirstRewardWithHighestPriority)
{
    // Priorities 2, "7" and 7 give partner 2: the text "7" counts as a number, and of equals the
    // first wins. A missing priority beats -1, and -1 alone yields no partner, which shows as 0.
    const std::pair<const char *, qint64> cases[] = {
        {R"([{"partner_id":1,"name":"a","priority":2}, {"partner_id":2,"name":"b","priority":"7"}, {"partner_id":3,"name":"c","priority":7}])",
         2},
        {R"([{"partner_id":1,"name":"a","priority":-1}, {"partner_id":2,"name":"b"}])", 2},
        {R"([{"partner_id":1,"name":"a","priority":-1}])", 0},
        {"[]", 0},
        {"[3]", 0},
        {"{}", 0},
    };
    for (const auto &[rewards, partner] : cases)
        EXPECT_EQ(parseRewards(rewards).value_or(BonusProgram()).providerID, partner) << rewards;
}

TEST(BonusProgramTests, RejectsUnsafeValues)
{
    const BonusProgram program =
        parseRewards(R"([{"partner_id":1,"name":"../x?","banner_position":-4,"logo_image_url":"bundle://a"}])").value();
    // -4 must not wrap round to a huge unsigned position.
    EXPECT_EQ(program.bannerPosition, 0u);
    // The slash and question mark of the name are escaped, so it stays one path segment.
    EXPECT_TRUE(program.logoPath().path(QUrl::FullyEncoded).startsWith("/static/img/bb/..%2Fx%3F/ios/logo_"));
}

TEST_F(BonusManagerTests, RetriesAfterFailureAndClearsPartnerInBaseVariant)
{
    RZBonusManager &manager = RZBonusManager::sharedInstance();
    const auto setUp = [&] {
        manager.setup();
        ASSERT_TRUE(waitFor([&] { return !manager.isLoading(); }));
    };
    {
        const ExperimentVariant variant(QString::fromLatin1(bonusProgramExperiment), 1);
        EXPECT_TRUE(manager.bonusProgramExperimentEnabled()); // reading the flag first must not suppress the request
        control("setRewards", {{"rewards", QVariantList()}});
        setUp();
        EXPECT_FALSE(manager.program());

        control("setRewards");
        // The empty answer before must not be kept as final: this second setup() has to ask again.
        setUp();
        EXPECT_EQ(RequestIdentity::current().bonusPartner, "skyvela");
        EXPECT_TRUE(manager.bonusProgramExperimentEnabledForTravelPurpose(TravelPurpose::Business));
        EXPECT_FALSE(manager.bonusProgramExperimentEnabledForTravelPurpose(TravelPurpose::Leisure));
        EXPECT_FALSE(manager.bonusProgramInnerExperimentEnabledForTravelPurpose(TravelPurpose::Business));
    }
    // The variant has gone out of scope here, so this setup() must reset the partner set above.
    setUp();
    EXPECT_EQ(RequestIdentity::current().bonusPartnerID, 0);
}
