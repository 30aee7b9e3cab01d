/*
 * Checks how views take values from a dictionary of objects, through key paths and predicates
 * written as text. A binding is declared on a view and takes effect when the view is rebound to a
 * dictionary; with observation on, it then follows later changes along its path. Missing objects,
 * unknown keys and secret fields read as nil, and evaluation carries on.
 */
#include "Platform/Controls/UILabel.h"
#include "ServerDrivenViews/Bindings/SSVBindingObserver.h"
#include "ServerDrivenViews/Bindings/SSVBindings.h"
#include "ServerDrivenViews/Bindings/SSVPredicate.h"

#include <gtest/gtest.h>

namespace {

struct Stay : Object
{
    const Fields &fields() const override
    {
        // pin is marked secret, so bindings have to treat it as missing although it holds a value.
        static const Fields table = Object::fields().with({field("name", &Stay::name), field("nights", &Stay::nights),
                                                           field("rooms", &Stay::rooms), field("next", &Stay::next),
                                                           field("pin", &Stay::pin).secret()});
        return table;
    }
    QString name = "Alba", pin = "1234";
    int nights = 3;
    QStringList rooms{"a", "b"};
    std::shared_ptr<Stay> next;
};

struct BindingTests : testing::Test
{
    BindingTests() { objects->set("stay", stay); }
    const std::shared_ptr<Stay> stay = std::make_shared<Stay>();
    const std::shared_ptr<SSVBindingsDictionary> objects = std::make_shared<SSVBindingsDictionary>();
    const std::shared_ptr<UILabel> label = std::make_shared<UILabel>();
};

} // namespace

TEST_F(BindingTests, EvaluatesPredicates)
{
    // AND binds tighter than OR, so YES OR NO AND NO is true. A missing list counts 0 items, and a
    // bare path holds here because nights is not zero.
    for (const char *text :
         {"stay != nil", "other == nil", "stay.nights>=3 AND stay.nights < 3.5", "stay.name == 'Alba'",
          "stay.rooms.@count == 2", "stay.name.length == 4", "other.rooms.@count == 0", "stay.nights",
          "YES OR NO AND NO", "NOT (stay.nights > -1 AND NO)", "stay.pin == nil", "stay.unknown == nil"})
        EXPECT_TRUE(SSVPredicate::parse(text).value().evaluate(*objects)) << text;
    // Missing values and mismatched types make a comparison false instead of an error. NOTES is
    // read as a path; taken as NOT followed by ES it would be true.
    for (const char *text :
         {"stay == nil", "other", "other < 1", "stay.name == 3", "(YES OR NO) AND NO", "stay.pin == \"1234\"", "NOTES"})
        EXPECT_FALSE(SSVPredicate::parse(text).value().evaluate(*objects)) << text;
}

TEST_F(BindingTests, RejectsInvalidPredicates)
{
    // The last text opens 100,000 brackets, which the parser must refuse without running out of
    // stack.
    for (const QString &text : QStringList{"", "a ==", "a = 1", "(a", "a b", "a AND", "AND", "a == 'x",
                                           "FUNCTION(a, 'b')", "a..b", "1x", QString(100'000, u'(')})
        EXPECT_FALSE(SSVPredicate::parse(text)) << qPrintable(text.left(20));
}

TEST_F(BindingTests, ClearsPropertyWhenValueIsMissingSecretOrOfWrongType)
{
    for (const char *path : {"other.name", "stay.pin", "stay.nights"}) {
        // Old text shows whether the binding cleared the label or merely left it alone.
        label->setText("stale");
        declareBinding(*label, "textKeypath", path);
        rebindPropertiesTo(*label, objects);
        EXPECT_EQ(label->text(), "") << path;
    }
    // A text property takes no predicate, and a property that the label lacks can't be bound.
    EXPECT_FALSE(setBinding(*label, "textPredicate", "YES"));
    EXPECT_FALSE(setBinding(*label, "unknownKeypath", "stay"));
}

TEST_F(BindingTests, ObservedBindingFollowsReplacedObjects)
{
    declareBinding(*label, "textKeypath", "stay.next.name");
    setObserveBindings(*label, true);
    rebindPropertiesTo(*label, objects);
    // next was null when the label was bound. The path is complete only now and yields the new
    // object's default name.
    stay->setValue("next", QVariant::fromValue<std::shared_ptr<Object>>(std::make_shared<Stay>()));
    EXPECT_EQ(label->text(), "Alba");

    const auto other = std::make_shared<Stay>();
    other->next = std::make_shared<Stay>();
    // Replacing the first object moves observation to the new chain, so a later change in the old
    // one must not arrive.
    objects->set("stay", other);
    other->next->setValue("name", "Brisa");
    stay->next->setValue("name", "Replaced");
    EXPECT_EQ(label->text(), "Brisa");

    // Rebinding still reads the current value, but later changes are no longer followed.
    setObserveBindings(*label, false);
    rebindPropertiesTo(*label, objects);
    other->next->setValue("name", "Unobserved");
    EXPECT_EQ(label->text(), "Brisa");
}

TEST_F(BindingTests, OverlappingChangesEvaluateOnce)
{
    int evaluations = 0;
    const SSVBindingObserver observer(objects, SSVPredicate::parse("stay.name AND stay.nights")->keyPaths(),
                                      [&] { ++evaluations; });
    // The change of nights lies inside that of name, so the callback waits for both to finish and
    // runs once.
    stay->willChange("name");
    stay->setValue("nights", 4);
    stay->didChange("name");
    EXPECT_EQ(evaluations, 1);
}

TEST_F(BindingTests, DictionaryFallsBackToParentWithoutCycles)
{
    SSVBindingsDictionary inner;
    inner.setParent(objects.get());
    // Each dictionary is now the other's parent, so the search for a missing key must end by
    // itself.
    objects->setParent(&inner);
    objects->set("count", 1);
    inner.set("count", 2);
    // The inner entry hides the parent's 1 until it is removed.
    EXPECT_EQ(inner.object("count"), 2);
    inner.removeObjectForKey("count");
    EXPECT_EQ(inner.object("count"), 1);
    EXPECT_FALSE(inner.object("missing").isValid());
}
