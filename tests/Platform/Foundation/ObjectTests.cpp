/*
 * Exercises the key-value side of Object through small model classes. Each class returns a static
 * table of fields that extends its base's table, and setters go through change(), which notifies
 * observers of that key and of keys derived from it. Other tests cover weak references, values
 * attached to an object and callbacks guarded by an owner's lifetime.
 */
#include "Platform/Foundation/Fields.h"
#include "Platform/Foundation/Weak.h"

#include <gtest/gtest.h>

namespace {

class Guest : public Object
{
public:
    const Fields &fields() const override
    {
        static const Fields table = Object::fields().with({field("name", &Guest::name)});
        return table;
    }
    void setName(const QString &value) { change("name", name, value); }

    QString name;
};

class Stay : public Object
{
public:
    const Fields &fields() const override
    {
        // The departure entry lists the keys it is computed from, so a change of arrival or nights
        // also notifies observers of departure. It has no setter, which is why setValue refuses
        // it.
        static const Fields table = Object::fields().with({
            field("nights", &Stay::nights_),
            field("arrival", &Stay::arrival_),
            field("guest", &Stay::guest_),
            derived("departure", &Stay::departure, {"arrival", "nights"}),
        });
        return table;
    }
    void setNights(int nights) { change("nights", nights_, nights); }
    void setGuest(std::shared_ptr<Guest> guest) { change("guest", guest_, std::move(guest)); }
    QDate departure() const { return arrival_.addDays(nights_); }

private:
    int nights_ = 1;
    QDate arrival_{2027, 1, 30};
    std::shared_ptr<Guest> guest_;
};

// As the second base of Landlord, Host can lie at another address than the Object part, which
// tests the pointer conversion in Weak.
struct Host
{
    virtual ~Host() = default;
};
class Landlord : public Object, public Host
{
};

} // namespace

TEST(ObjectTests, NotifiesBeforeAndAfterChangeIncludingDependentKeys)
{
    Stay stay;
    QStringList events;
    auto departure = stay.observe(
        "departure", [&] { events << "after " + stay.departure().toString(Qt::ISODate); },
        [&] { events << "before " + stay.departure().toString(Qt::ISODate); });
    // One night is already the value, so nothing is reported.
    stay.setNights(1);
    EXPECT_EQ(events, QStringList());
    stay.setNights(3);
    // Arrival is 30 January: one night gives the 31st, three give 2 February. The first callback
    // must still see the old value.
    EXPECT_EQ(events, (QStringList{"before 2027-01-31", "after 2027-02-02"}));
    departure.end();
    stay.setNights(4);
    EXPECT_EQ(events.size(), 2);
}

TEST(ObjectTests, KeyPathObservationFollowsIntermediateObjects)
{
    Stay stay;
    int changes = 0;
    auto name = stay.observe("guest.name", [&] { ++changes; });
    auto ada = std::make_shared<Guest>();
    stay.setGuest(ada);
    ada->setName("Ada");
    // One change comes from setting the guest, one from naming her.
    EXPECT_EQ(changes, 2);
    EXPECT_EQ(stay.value("guest.name"), QVariant("Ada"));
    stay.setGuest(nullptr);
    ada->setName("Grace");
    // Removing the guest counts as the third change; renaming her afterwards doesn't count, as the
    // path no longer leads to her.
    EXPECT_EQ(changes, 3);
    EXPECT_FALSE(stay.value("guest.name").isValid());
}

TEST(ObjectTests, SetValueChecksType)
{
    Stay stay;
    EXPECT_TRUE(stay.setValue("nights", "5"));
    EXPECT_EQ(stay.value("departure").toDate(), QDate(2027, 2, 4));
    // Cut down to 32 bits this number would be 1, so it has to be refused rather than truncated.
    EXPECT_FALSE(stay.setValue("nights", (1LL << 32) + 1));
    EXPECT_FALSE(stay.setValue("arrival", QVariantMap()));
    EXPECT_FALSE(stay.setValue("departure", QDate(2027, 1, 1)));
    EXPECT_FALSE(stay.setValue("unknown", 1));
}

TEST(ObjectTests, WeakReferencesBecomeNullWhenObjectIsDestroyed)
{
    struct Observing : Object
    {
        // The weak reference is taken in the constructor, before make_shared has returned an
        // owner, and must still lock later.
        Observing() : self(this) {}
        Weak<Observing> self;
    };
    auto object = std::make_shared<Observing>();
    const Weak<Observing> weak = object->self;
    EXPECT_EQ(weak.lock(), object);
    object.reset();
    EXPECT_EQ(weak.get(), nullptr);
    EXPECT_EQ(weak.lock(), nullptr);

    auto landlord = std::make_shared<Landlord>();
    Weak<Host> host = landlord;
    EXPECT_EQ(host.get(), landlord.get());
    landlord.reset();
    EXPECT_FALSE(host);
}

TEST(ObjectTests, AttachedValuesBelongToOneObject)
{
    struct Mark
    {
        int count = 0;
    };
    Guest a, b;
    EXPECT_EQ(a.attachedIfAny<Mark>(), nullptr);
    a.attached<Mark>().count = 2;
    EXPECT_EQ(b.attached<Mark>().count, 0);
    // A copy of the object starts without the attached values.
    EXPECT_EQ(Guest(a).attachedIfAny<Mark>(), nullptr);
    a.detach<Mark>();
    EXPECT_EQ(a.attached<Mark>().count, 0);
}

TEST(ObjectTests, ObservingUnknownKeyFailsAssertion)
{
#if defined(QT_NO_DEBUG) && !defined(QT_FORCE_ASSERTS)
    GTEST_SKIP() << "Assertions are off; ./test runs this test";
#endif
    // The threadsafe style runs the death test in a fresh process instead of just forking this
    // one.
    GTEST_FLAG_SET(death_test_style, "threadsafe");
    const Stay stay;
    EXPECT_DEATH(stay.observe("departur", [] {}).end(), "unknown key departur");
    EXPECT_DEATH(stay.observe("gest.name", [] {}).end(), "unknown key gest");
}

TEST(ObjectTests, GuardedCallbackRunsOnlyWhileOwnerExists)
{
    int sum = 0;
    auto shared = std::make_shared<Object>();
    // This owner isn't held by a shared_ptr, so guarded has to notice its end in another way.
    std::optional<Object> unshared(std::in_place);
    const auto add = [&](std::unique_ptr<int> number) { sum += *number; };
    // The argument can only be moved, so guarded must pass it on without copying.
    const std::function<void(std::unique_ptr<int>)> callbacks[] = {guarded(shared.get(), add),
                                                                   guarded(&*unshared, add)};
    for (const auto &callback : callbacks)
        callback(std::make_unique<int>(1));
    EXPECT_EQ(sum, 2);

    shared.reset();
    unshared.reset();
    for (const auto &callback : callbacks)
        callback(std::make_unique<int>(1));
    EXPECT_EQ(sum, 2);
}

TEST(ObjectTests, GuardedCallbackKeepsOwnerAliveUntilItReturns)
{
    auto owner = std::make_shared<Object>();
    const std::weak_ptr<Object> weak = owner;
    // The callback drops the last outside reference to its owner; the wrapper holds another until
    // the call is over.
    guarded(owner.get(), [&] {
        owner.reset();
        EXPECT_FALSE(weak.expired());
    })();
    EXPECT_TRUE(weak.expired());
}
