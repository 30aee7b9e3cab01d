/*
 * Checks how written phone numbers become tel addresses and when a device counts as able to call.
 * Telephone replaces the application, records the opened address and can open a single scheme.
 */
#include "UI/Navigation/PhoneCalls.h"

#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Device.h"
#include "Platform/URLLoading/NetworkMonitor.h"
#include "Platform/Views/UIApplication.h"

#include <gtest/gtest.h>

#include <QUrl>

namespace {

class Telephone : public UIApplication
{
public:
    bool canOpenURL(const QUrl &url) const override { return url.scheme() == scheme; }
    bool openURL(const QUrl &url) override
    {
        called = url.toString();
        return true;
    }
    QString scheme = "tel";
    QString called;
};

} // namespace

TEST(PhoneCallsTests, NormalizesNumbersToInternationalFormat)
{
    Telephone telephone;
    // A leading 00 becomes +, and the (0) after a country code is dropped, but a local number
    // keeps its first zero. Other signs vanish, even a later +, so "12?x=/#+1" gives 121.
    const struct
    {
        const char *written, *dialled;
    } numbers[] = {
        {"+31 20 123 4567", "tel:+31201234567"},
        {"0031 (0)20 123 4567", "tel:+31201234567"},
        {"(+44) (0)20 7946 0000", "tel:+442079460000"},
        {"(02) 5550 1100", "tel:0255501100"},
        {"020 1234", "tel:0201234"},
        {"12?x=/#+1", "tel:121"},
    };
    int calls = 0;
    for (const auto &number : numbers) {
        callPhone(number.written, [&] { ++calls; });
        EXPECT_EQ(telephone.called, number.dialled);
    }
    // The callback has to run once for each number.
    EXPECT_EQ(calls, std::size(numbers));
}

TEST(PhoneCallsTests, OnlyPhonesWithSimCardCanCall)
{
    Telephone telephone;
    const auto canCallWith = [](const char *network) {
        NetworkMonitor::simulate(NetworkState{.mobileNetworkCode = network});
        return hasPhoneCapability();
    };
    EXPECT_TRUE(canCallWith(""));
    telephone.scheme = "mailto";
    EXPECT_FALSE(canCallWith(""));
    telephone.scheme = "tel";
    // From here a network code is needed as well: an empty one and 65535 count as no SIM card,
    // while 01 passes.
    const ExperimentVariant checksSimCard("ios_check_for_no_sim_card", 1);
    EXPECT_FALSE(canCallWith(""));
    EXPECT_FALSE(canCallWith("65535"));
    EXPECT_TRUE(canCallWith("01"));
    Device::setTablet(true);
    EXPECT_FALSE(canCallWith("01"));
}
