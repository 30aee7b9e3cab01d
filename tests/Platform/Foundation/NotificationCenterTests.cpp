#include "Platform/Foundation/NotificationCenter.h"

#include <gtest/gtest.h>

namespace {

const QString changed = QStringLiteral("Changed");
const QString unrelated = QStringLiteral("Unrelated");

template <class Name>
constexpr bool canPost = requires(Name name) { NotificationCenter::post(name); };
static_assert(canPost<QString> && !canPost<const char *>);

class Screen : public Object
{
public:
    explicit Screen(QStringList &heard)
        : changed_(NotificationCenter::observe(changed, [&heard](const Notification &) { heard << "screen"; }))
    {
    }

private:
    const Subscription changed_;
};

} // namespace

TEST(NotificationCenterTests, ObserversHearOfTheirSenderOrOfAnybody)
{
    const auto sender = std::make_shared<Object>(), other = std::make_shared<Object>();
    QStringList events;
    const auto hear = [&](const Notification &notice) {
        EXPECT_EQ(notice.object, sender);
        events << notice.info["what"].toString();
    };
    const Subscription fromSender = NotificationCenter::observe(changed, sender.get(), hear);
    const Subscription fromAnybody =
        NotificationCenter::observe(changed, [&](const Notification &) { heard << "anybody"; });
    NotificationCenter::post(changed, sender.get(), {{"what", "name"}});
    NotificationCenter::post(changed, other.get());
    NotificationCenter::post(changed);
    NotificationCenter::post(unrelated, sender.get());
    EXPECT_EQ(heard, (QStringList{"name", "anybody", "anybody", "anybody"}));
}

TEST(NotificationCenterTests, AnObservationEndsWithItsHolderEvenWhileANoticeIsOnItsWay)
{
    QStringList events;
    auto screen = std::make_unique<Screen>(events);
    Subscription second;
    Subscription first = NotificationCenter::observe(changed, [&](const Notification &) {
        heard << "first";
        first.end();
        second.end();
    });
    second = NotificationCenter::observe(changed, [&](const Notification &) { heard << "second"; });
    NotificationCenter::post(changed);
    screen.reset();
    NotificationCenter::post(changed);
    EXPECT_EQ(heard, (QStringList{"screen", "first"}));
}
