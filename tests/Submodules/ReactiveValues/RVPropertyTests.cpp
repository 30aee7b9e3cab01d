/*
 * Checks expressions that follow object properties, setters bound to expressions, and
 * subscriptions made while their input is dirty. Properties with the same object and path share
 * one observation, which turns the announcements before and after a change into updates of the
 * expression. In the other direction, bind calls a setter with each new value, and notify
 * announces an expression's changes as changes of an object's property.
 */
#include "ReactiveValues/RVProperty.h"

#include "ReactiveValues/RV.h"
#include "ReactiveValues/RVVariable.h"

#include <gtest/gtest.h>

class FollowedSettings : public Object, public RVPropertyHost
{
public:
    const Fields &fields() const override
    {
        static const Fields table = Object::fields().with({
            field("isRTL", &FollowedSettings::isRTL_),
            field("owner", &FollowedSettings::owner_),
        });
        return table;
    }
    void setRTL(bool isRTL) { change("isRTL", isRTL_, isRTL); }
    void setOwner(std::shared_ptr<FollowedSettings> owner) { change("owner", owner_, std::move(owner)); }

    // Supplies a ready node for isLoading; for other paths nullptr leaves the property to be
    // observed by name.
    std::shared_ptr<RVNode> reactive(std::string_view path) const override
    {
        return path == "isLoading" ? isLoading.node() : nullptr;
    }
    void willStartObservingProperty(std::string_view path) const override { record("start ", path); }
    void didStopObservingProperty(std::string_view path) const override { record("stop ", path); }

    const RVVariable<bool> isLoading{false};
    mutable QStringList heard;

private:
    void record(const char *what, std::string_view path) const { heard << what + QString::fromUtf8(path); }

    bool isRTL_ = false;
    std::shared_ptr<FollowedSettings> owner_;
};

class BoundLabel : public Object
{
public:
    const Fields &fields() const override
    {
        // text has a setter but no field to read, so it is declared as observable by name alone.
        static const Fields table = Object::fields().with({observable("text")});
        return table;
    }
    // Both setters log their calls, so a repeated or missing call from a binding shows up.
    void setText(const QString &text) { texts << text; }
    void setSize(double size) { sizes << size; }

    QStringList texts;
    QList<double> sizes;
};

TEST(RVPropertyTests, ObservesPropertyAndKeyPath)
{
    const auto settings = std::make_shared<FollowedSettings>();
    const auto owner = std::make_shared<FollowedSettings>();
    const RVProperty<bool> isRTL(settings, "isRTL"), ownersIsRTL(settings, "owner.isRTL");
    QList<bool> seen, owners;
    const Subscription seeing = isRTL.doEach([&](bool value) { seen << value; });
    const Subscription ownerObservation = ownersIsRTL.doEach([&](bool value) { owners << value; });
    settings->setRTL(true);
    // Announcing a change without making one yields true again, which must not be delivered twice.
    settings->willChange("isRTL");
    settings->didChange("isRTL");
    EXPECT_EQ(seen, (QList<bool>{false, true}));
    // settings has no owner yet; assigning one moves the key path onto that object's value.
    owner->setRTL(true);
    settings->setOwner(owner);
    owner->setRTL(false);
    // The exact sequence is left open: true must arrive at some point and false must come last.
    EXPECT_TRUE(owners.contains(true));
    EXPECT_FALSE(owners.last());
    // Without an object the property reads as the default value, false.
    EXPECT_FALSE(RVProperty<bool>(nullptr, "isRTL").value());
}

TEST(RVPropertyTests, SharesOneObservationPerProperty)
{
    const auto settings = std::make_shared<FollowedSettings>();
    // The host supplies this node itself, so the property equals the host's own expression.
    EXPECT_EQ(RVProperty<bool>(settings, "isLoading"), settings->isLoading);
    {
        const RVProperty<bool> first(settings, "isRTL"), second(settings, "isRTL");
        EXPECT_EQ(first, second);
        Subscription one = first.doEach([](bool) {}), two = second.doEach([](bool) {});
        // two still needs the observation, so ending one must not stop it.
        one.end();
        EXPECT_EQ(settings->heard, (QStringList{"start isRTL"}));
    }
    EXPECT_EQ(settings->heard, (QStringList{"start isRTL", "stop isRTL"}));
    // Neither the properties nor their ended observation may keep settings alive.
    EXPECT_EQ(settings.use_count(), 1);
    settings->setRTL(true);
    // A new property reads the present value, not one remembered from the earlier observation.
    EXPECT_TRUE(RVProperty<bool>(settings, "isRTL").value());
}

TEST(RVPropertyTests, ObservationStartedDuringChangeGetsDidChange)
{
    const auto settings = std::make_shared<FollowedSettings>();
    QList<bool> seen;
    Subscription seeing;
    // The last argument runs before the change. The subscription made there reads the old false
    // and must still catch the end of the change already under way to receive true.
    const Subscription beginning = settings->observe(
        "isRTL", {}, [&] { seeing = RVProperty<bool>(settings, "isRTL").doEach([&](bool value) { seen << value; }); });
    settings->setRTL(true);
    EXPECT_EQ(seen, (QList<bool>{false, true}));
}

TEST(RVPropertyTests, BindingEndsWithObjectOrRebinding)
{
    const RVVariable<QString> title("Oslo"), other("Rome");
    auto label = std::make_shared<BoundLabel>();
    RV::bind<&BoundLabel::setText>(label, title);
    // The bound value is an int, which is converted to the double that the setter takes.
    RV::bind<&BoundLabel::setSize>(label.get(), title.map([](const QString &title) { return int(title.size()); }));
    title.setValue("Bergen");
    // A binding belongs to one setter of one object, so this replaces title for setText while
    // setSize keeps following title.
    RV::bind<&BoundLabel::setText>(label, other);
    title.setValue("Bodø");
    other.setValue("Turin");
    EXPECT_EQ(label->texts, (QStringList{"Oslo", "Bergen", "Rome", "Turin"}));
    EXPECT_EQ(label->sizes, (QList<double>{4, 6, 4}));

    label.reset();
    EXPECT_EQ(title.node().use_count(), 2); // the variable's own
    // label is empty by now, and bind has to accept that.
    RV::bind<&BoundLabel::setText>(label, title);
}

TEST(RVPropertyTests, SinksWaitForDirtyInput)
{
    const RVVariable<QString> title("Oslo");
    QStringList each, changes, clean;
    // title is dirty before anyone subscribes, so all three kinds of sink put off their first call
    // until it is clean.
    title.node()->becomeDirty();
    const Subscription one = title.doEach([&](const QString &title) { each << title; });
    const Subscription two = title.doChange([&](const QString &title) { changes << title; });
    const Subscription three = title.onClean([&](const auto &title) { clean << title.value(); });
    EXPECT_EQ(each + changes + clean, QStringList());
    title.node()->becomeClean();
    EXPECT_EQ(each, QStringList{"Oslo"});
    EXPECT_EQ(changes, QStringList{"Oslo"});
    // A round without a new value reaches onClean but neither of the other two.
    title.node()->becomeDirty();
    title.node()->becomeClean();
    EXPECT_EQ(each + changes, (QStringList{"Oslo", "Oslo"}));
    EXPECT_EQ(clean, (QStringList{"Oslo", "Oslo"}));
    QStringList later;
    // Made while title is clean, this subscription skips the current value, whereas two had to
    // wait and was then given Oslo.
    const Subscription four = title.doChange([&](const QString &title) { later << title; });
    title.setValue("Rome");
    EXPECT_EQ(later, QStringList{"Rome"});
}

TEST(RVPropertyTests, ObjectNotifiesWhenExpressionChanges)
{
    const RVVariable number(1);
    const BoundLabel label;
    QStringList heard;
    const Subscription hearing = label.observe("text", [&] { heard << "after"; }, [&] { heard << "before"; });
    Subscription notifying = number.notify(label, "text");
    EXPECT_EQ(heard, QStringList());
    number.setValue(2);
    EXPECT_EQ(heard, (QStringList{"before", "after"}));
    // Ending in the middle of a change must still send the "after" that matches the "before", and
    // the later clean must not add another.
    number.node()->becomeDirty();
    notifying.end();
    EXPECT_EQ(heard, (QStringList{"before", "after", "before", "after"}));
    number.node()->becomeClean();
    EXPECT_EQ(heard.size(), 4);
}
