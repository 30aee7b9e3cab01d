#include "Platform/Foundation/NotificationCenter.h"

#include <gtest/gtest.h>

namespace {

class Screen : public Object
{
public:
    explicit Screen(QStringList &heard)
        : changed_(NotificationCenter::observe("Changed", [&heard](const Notification &) { heard << "screen"; }))
    {
    }

private:
    const Subscription changed_;
};

} // namespace

TEST(NotificationCenterTests, ObserversHearOfTheirSenderOrOfAnybody)
{
    const auto sender = std::make_shared<Object>(), other = std::make_shared<Object>();
    QStringList heard;
    const auto hear = [&](const Notification &notice) {
        EXPECT_EQ(notice.object, sender);
        heard << notice.info["what"].toString();
    };
    const Subscription fromSender = NotificationCenter::observe("Changed", sender.get(), hear);
    const Subscription fromAnybody =
        NotificationCenter::observe("Changed", [&](const Notification &) { heard << "anybody"; });
    NotificationCenter::post("Changed", sender.get(), {{"what", "name"}});
    NotificationCenter::post("Changed", other.get());
    NotificationCenter::post("Changed");
    NotificationCenter::post("Else", sender.get());
    EXPECT_EQ(heard, (QStringList{"name", "anybody", "anybody", "anybody"}));
}

TEST(NotificationCenterTests, AnObservationEndsWithItsHolderEvenWhileANoticeIsOnItsWay)
{
    QStringList heard;
    auto screen = std::make_unique<Screen>(heard);
    Subscription second;
    Subscription first = NotificationCenter::observe("Changed", [&](const Notification &) {
        heard << "first";
        first.end();
        second.end();
    });
    second = NotificationCenter::observe("Changed", [&](const Notification &) { heard << "second"; });
    NotificationCenter::post("Changed");
    screen.reset();
    NotificationCenter::post("Changed");
    EXPECT_EQ(heard, (QStringList{"screen", "first"}));
}
