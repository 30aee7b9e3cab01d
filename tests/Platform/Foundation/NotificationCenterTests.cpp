/*
 * Pins down who receives a posted notification and when delivery ends. NotificationCenter::observe
 * returns a Subscription that keeps the callback connected; Subscriptions holds several and ends
 * them together. The tests append to an events list and compare it whole, so the order of delivery
 * is checked too.
 */
#include "Platform/Foundation/Subscriptions.h"

#include <gtest/gtest.h>

namespace {

const QString changed = QStringLiteral("Changed");
const QString unrelated = QStringLiteral("Unrelated");

template <class Name>
constexpr bool canPost = requires(Name name) { NotificationCenter::post(name); };
// A plain C string must be refused at compile time as a name.
static_assert(canPost<QString> && !canPost<const char *>);

class Screen : public Object
{
public:
    explicit Screen(QStringList &events)
        : changed_(NotificationCenter::observe(changed, [&events](const Notification &) { events << "screen"; }))
    {
    }

private:
    const Subscription changed_;
};

} // namespace

TEST(NotificationCenterTests, ObserversFilterBySenderOrReceiveAll)
{
    const auto sender = std::make_shared<Object>(), other = std::make_shared<Object>();
    QStringList events;
    const auto record = [&](const Notification &notice) {
        EXPECT_EQ(notice.object, sender);
        events << notice.info["what"].toString();
    };
    const Subscription fromSender = NotificationCenter::observe(changed, sender.get(), record);
    const Subscription fromAnySender =
        NotificationCenter::observe(changed, [&](const Notification &) { events << "any sender"; });
    NotificationCenter::post(changed, sender.get(), {{"what", "name"}});
    NotificationCenter::post(changed, other.get());
    NotificationCenter::post(changed);
    NotificationCenter::post(unrelated, sender.get());
    // The first post reaches both observers. The posts from other and from nobody reach only the
    // second one, and unrelated reaches neither.
    EXPECT_EQ(events, (QStringList{"name", "any sender", "any sender", "any sender"}));
}

TEST(NotificationCenterTests, DestroyingSubscriptionStopsDeliveryDuringPost)
{
    QStringList events;
    auto screen = std::make_unique<Screen>(events);
    Subscription second;
    // The callback ends its own subscription while it runs, and second before its turn in the same
    // post. Hence second is declared first and assigned later.
    Subscription first = NotificationCenter::observe(changed, [&](const Notification &) {
        events << "first";
        first.end();
        second.end();
    });
    second = NotificationCenter::observe(changed, [&](const Notification &) { events << "second"; });
    NotificationCenter::post(changed);
    // With the Screen gone, its subscription is gone too, so the next post adds nothing.
    screen.reset();
    NotificationCenter::post(changed);
    EXPECT_EQ(events, (QStringList{"screen", "first"}));
}

TEST(SubscriptionsTests, EndTogether)
{
    const auto sender = std::make_shared<Object>();
    QStringList events;
    Subscriptions subscriptions;
    subscriptions.on({changed, unrelated}, [&] { events << "any"; });
    subscriptions.on(changed, sender.get(), [&](const Notification &notice) { events << notice.name; });
    subscriptions += NotificationCenter::observe(unrelated, [&](const Notification &) { events << "added"; });
    NotificationCenter::post(changed, sender.get());
    NotificationCenter::post(changed);
    NotificationCenter::post(unrelated);
    subscriptions.clear();
    NotificationCenter::post(changed, sender.get());
    NotificationCenter::post(unrelated);
    // The post with a sender gives "any" and the name, the one without gives "any", and unrelated
    // gives "any" and "added". The posts after clear() add nothing.
    EXPECT_EQ(events, (QStringList{"any", changed, "any", "any", "added"}));
}
