/*
 * Checks how expressions cache, filter, combine and announce values, mostly by changing a source
 * and comparing what an observer received. A change travels in steps: dependents hear that they
 * are dirty, then that they are clean, and a changed signal follows if the value passed the
 * filter. Functions run when a value is read or a subscription needs it, so several tests count
 * calls and read at chosen moments. A randomized test compares whole graphs with plain
 * calculations over the same variables.
 */
#include "ReactiveValues/RV.h"
#include "ReactiveValues/RVCounter.h"
#include "ReactiveValues/RVDictionary.h"
#include "ReactiveValues/RVSet.h"
#include "ReactiveValues/RVTransaction.h"

#include <gtest/gtest.h>

#include <QRegularExpression>

#include <random>

namespace {

// Records the values that an observer receives.
template <class T>
class Listener : public RVObserver
{
public:
    // The listener follows the expression but doesn't read it, so a test decides when evaluation
    // happens.
    explicit Listener(const RVExpression<T> &expression) { input_.follow(*this, expression); }

    void willBecomeDirty(RVNode &) override { heard << "dirty"; }
    void didBecomeClean(RVNode &) override { heard << "clean"; }
    void didChange(RVNode &) override { heard << "changed"; }
    // Hands over the log and leaves it empty, so the next check sees only later events.
    QStringList take() { return std::exchange(heard, {}); }

    QStringList heard;

private:
    RVInput<T> input_;
};

template <class T>
std::shared_ptr<Listener<T>> listenTo(const RVExpression<T> &expression)
{
    expression.value(); // the first evaluation isn't a change
    return std::make_shared<Listener<T>>(expression);
}

// A round in which the value was checked but did not count as changed.
const QStringList wave{"dirty", "clean"};
const QStringList change{"dirty", "clean", "changed"};

// Compares by content, so two separate objects can be equal without being identical.
struct Text
{
    QString text;
    bool operator==(const Text &) const = default;
};

} // namespace

// A write that the filter rejects leaves the listener with nothing at all, not even a dirty and
// clean pair.
TEST(RVExpressionTests, AFilterDecidesWhatCountsAsAChange)
{
    const auto held = std::make_shared<Text>(Text{"a"});
    const auto equal = std::make_shared<Text>(Text{"a"});
    struct Case
    {
        RVFilter filter;
        // Expected events after writing the same pointer again, then a different pointer to equal
        // text.
        QStringList same, equal;
    };
    // None reports both writes. Identity reports the new pointer although its text is equal.
    // Equality looks through the pointer and stays silent for both.
    for (const Case &expected : {Case{RVFilter::None, change, change}, Case{RVFilter::Identity, {}, change},
                                 Case{RVFilter::Equality, {}, {}}}) {
        const RVVariable variable(held, expected.filter);
        const auto listener = listenTo(variable);
        variable.setValue(held);
        variable.value();
        EXPECT_EQ(listener->take(), expected.same) << int(expected.filter);
        variable.setValue(equal);
        variable.value();
        EXPECT_EQ(listener->take(), expected.equal) << int(expected.filter);
    }
}

// A result is kept until an input changes, and a listener alone doesn't force evaluation. The
// Equality filter on isEven shields text: going from 2 to 4 reruns isEven, which is still true, so
// text keeps its result.
TEST(RVExpressionTests, FunctionsRunOnlyWhenReadAndOnlyAfterAChange)
{
    const RVVariable number(2);
    int calls = 0;
    const auto isEven = number.map(
        [&](int value) {
            ++calls;
            return value % 2 == 0;
        },
        RVFilter::Equality);
    const auto text = isEven.map([&](bool even) {
        ++calls;
        return even ? "even" : "odd";
    });
    EXPECT_EQ(calls, 0);
    EXPECT_STREQ(text.value(), "even");
    // One call for each function; the count restarts at 0 here.
    EXPECT_EQ(std::exchange(calls, 0), 2);

    const auto listener = listenTo(text);
    number.setValue(4);
    EXPECT_EQ(calls, 0);
    EXPECT_STREQ(text.value(), "even");
    EXPECT_EQ(calls, 1);
    EXPECT_EQ(listener->take(), wave);
    // 5 makes isEven false, which passes its filter and makes text run again.
    number.setValue(5);
    EXPECT_STREQ(text.value(), "odd");
    EXPECT_EQ(listener->take(), change);
}

// stableMap gives the function its own last result. Before the first run there is none, so the
// function starts from an empty list: 1 gives {1}, then 3 gives {1, 3}.
TEST(RVExpressionTests, StableMapReceivesPreviousResult)
{
    const RVVariable<int> number(1);
    const auto history = number.stableMap([](const QList<int> &last, int value) { return QList<int>(last) << value; });
    EXPECT_EQ(history.value(), (QList<int>{1}));
    number.setValue(3);
    EXPECT_EQ(history.value(), (QList<int>{1, 3}));
}

TEST(RVExpressionTests, ReduceTakesInputsOfAnyTypeAndNumber)
{
    const RVVariable<QString> name("Ada");
    const RVVariable nights(2);
    const auto line = RV::reduce(
        name, nights, [](const QString &name, int nights) { return QStringLiteral("%1: %2").arg(name).arg(nights); });
    // Nothing has read line yet, so its first evaluation already uses 3 nights.
    nights.setValue(3);
    EXPECT_EQ(line.value(), "Ada: 3");

    int calls = 0;
    // Without inputs nothing can invalidate the result, so the function runs once and both reads
    // give 1. A second run would make the sum 3.
    const auto once = RV::reduce([&] { return ++calls; });
    EXPECT_EQ(once.value() + once.value(), 2);
    const auto nine = RV::reduce(nights, nights, nights, nights, nights, nights, nights, nights, nights,
                                 [](auto... each) { return (each + ...); });
    EXPECT_EQ(nine.value(), 27);
}

// The right operand is read only if the left one doesn't settle the result, which the count in
// reads reveals.
TEST(RVExpressionTests, LogicOperatorsShortCircuit)
{
    const RVVariable a(false), b(true);
    int reads = 0;
    const auto counted = b.map([&](bool value) {
        ++reads;
        return value;
    });
    const auto both = a && counted;
    EXPECT_FALSE(both.value());
    EXPECT_EQ(reads, 0);
    const auto listener = listenTo(both);
    // The result now depends on the right operand, so counted is read for the first time.
    a.setValue(true);
    EXPECT_TRUE(both.value());
    EXPECT_EQ(reads, 1);
    EXPECT_EQ(listener->take(), change);
    EXPECT_TRUE((a || !b).value());
    EXPECT_FALSE((!a || !b).value());
    // With no operands each function gives its neutral value: true for AND, false for OR.
    EXPECT_TRUE(RV::allOf({}).value());
    EXPECT_FALSE(RV::anyOf({}).value());
}

TEST(RVExpressionTests, ConditionalsFollowSelectedExpression)
{
    const RVVariable mode(1), few(10), many(1000);
    const auto shown = RV::switchOn<int>(mode, {{1, few}, {2, many}});
    QList<int> seen;
    // doEach delivers the current value at once, here 10, and then later changes.
    const Subscription seeing = shown.doEach([&](int value) { seen << value; });
    // few is selected, so 11 arrives. The write to many stays unheard until mode 2 selects it and
    // delivers 1001.
    few.setValue(11);
    many.setValue(1001);
    mode.setValue(2);
    few.setValue(12);
    // No case matches 7, so the value falls back to 0. Returning to 1 picks up the 12 that was
    // written while few was not selected.
    mode.setValue(7);
    mode.setValue(1);
    EXPECT_EQ(seen, (QList<int>{10, 11, 1001, 0, 12}));

    const auto isOne = mode.map([](int mode) { return mode == 1; });
    EXPECT_EQ(RV::ifThenElse(isOne, few, many).value(), 12);
    // With the same expression in both branches the condition can't matter, and the result
    // compares equal to that expression.
    EXPECT_EQ(RV::ifThenElse(isOne, few, few), few);
}

// A fold depends on the list and on the expressions in it, and gains or drops inputs as the list
// changes.
TEST(RVExpressionTests, FoldsFollowAListThatChanges)
{
    const RVVariable<int> a(1), b(2), c(3);
    const RVVariable<QList<RVExpression<int>>> list({a, b});
    // Appends a digit, so the result shows the order of visits: 1 and 2 give 12 from the left and
    // 21 from the right.
    const auto digits = [](int all, int digit, qsizetype, bool &) { return all * 10 + digit; };
    const auto forwards = list.foldL(digits, 0), backwards = list.foldR(digits, 0);
    EXPECT_EQ(forwards.value(), 12);
    EXPECT_EQ(backwards.value(), 21);
    QList<int> seen;
    // doChange skips the current value, so the record begins with 123 and not with 12.
    const Subscription seeing = forwards.doChange([&](int value) { seen << value; });
    list.setValue({a, b, c});
    a.setValue(9);
    list.setValue({c});
    // b has left the list, so this write must not reach the fold.
    b.setValue(8);
    EXPECT_EQ(seen, (QList<int>{123, 923, 3}));
    EXPECT_EQ(list.foldToArray().value(), (QList<int>{3}));

    // Removing a dirty input unblocks the fold.
    RVTransaction changing;
    changing.start();
    // The running transaction holds c dirty and, because c is the fold's only item, the fold with
    // it.
    changing.addReactive(c);
    EXPECT_FALSE(forwards.isClean());
    // a is clean and holds 9, so the fold settles although c is still held.
    list.setValue({a});
    EXPECT_TRUE(forwards.isClean());
    EXPECT_EQ(seen.last(), 9);

    int visited = 0;
    // Setting stop ends the fold after the current item and keeps that item's result. Index 1 is b
    // with 8, so c is not visited.
    const auto untilTwo = list.foldL(
        [&](int, int value, qsizetype index, bool &stop) {
            ++visited;
            stop = index == 1;
            return value;
        },
        0);
    list.setValue({a, b, c});
    EXPECT_EQ(untilTwo.value(), 8);
    EXPECT_EQ(visited, 2);

    const RVVariable yes(true), no(false);
    const auto flags = RV::constant(QList<RVExpression<bool>>{no, yes});
    EXPECT_TRUE(flags.foldWithOr().value());
    EXPECT_FALSE(flags.foldWithAnd().value());
    EXPECT_FALSE(RV::constant(QList<RVExpression<bool>>()).foldWithOr().value());
    EXPECT_TRUE(RV::constant(QList<RVExpression<bool>>()).foldWithAnd().value());
    // The empty entry in the middle adds no items.
    EXPECT_EQ(RV::concat<int>({RV::constant(QList{1, 2}), {}, RV::constant(QList{3})}).value(), (QList{1, 2, 3}));
}

// A closed gate returns the last value it let through, or at first the given start value, and
// announces nothing when its input changes.
TEST(RVExpressionTests, ClosedGateKeepsLastValue)
{
    const RVVariable number(1);
    const RVVariable isOpen(false);
    const auto gate = number.gatedBy(isOpen, -1);
    const auto listener = listenTo(gate);
    number.setValue(2);
    EXPECT_EQ(gate.value(), -1);
    EXPECT_EQ(listener->take(), QStringList());
    isOpen.setValue(true);
    EXPECT_EQ(gate.value(), 2);
    EXPECT_EQ(listener->take(), change);
    // number did not change in between, so closing and reopening has nothing to report.
    isOpen.setValue(false);
    isOpen.setValue(true);
    EXPECT_EQ(listener->take(), QStringList());
    number.setValue(3);
    EXPECT_EQ(gate.value(), 3);
    EXPECT_EQ(listener->take(), change);
    EXPECT_EQ(number.gatedBy(isOpen).value(), 3);
}

// Null and empty are separate questions: a default QString is null, while "" is empty but not
// null.
TEST(RVExpressionTests, DetectsNullAndEmpty)
{
    EXPECT_TRUE(RV::constant(QString()).isNil().value());
    EXPECT_FALSE(RV::constant(QString("")).isNil().value());
    EXPECT_TRUE(RV::constant(QString("")).isEmpty().value());
    // The pointer is tested, not the int behind it, which is 0.
    EXPECT_TRUE(RV::constant(std::make_shared<int>()).notNil().value());
    EXPECT_TRUE(RV::constant(std::optional<int>()).isNil().value());
    EXPECT_FALSE(RV::constant(QList{1}).isEmpty().value());
}

TEST(RVExpressionTests, CountersAndCollectionsAreSources)
{
    RVCounter loading;
    const auto isLoading = listenTo(loading);
    // The counter stops at zero, so the calls give 0, 1, 2 and later 1. If it went to -1, the
    // later decrement would reach 0 and be heard as a change.
    loading.decrement();
    loading.increment();
    loading.increment();
    EXPECT_TRUE(loading.value());
    EXPECT_EQ(isLoading->take(), change);
    loading.decrement();
    EXPECT_EQ(isLoading->take(), QStringList());
    loading.setCounterValue(0);
    EXPECT_FALSE(loading.value());
    EXPECT_EQ(isLoading->take(), change);

    const RVDictionary<QString, int> prices({{"a", 1}}, RVFilter::Equality);
    const auto before = prices.value();
    const auto listener = listenTo(prices);
    // Removing a missing key still starts a round, but the contents stay equal, so the filter
    // holds back the changed signal.
    prices.remove("b");
    prices.value();
    EXPECT_EQ(listener->take(), wave);
    // Both edits inside modify form a single change.
    prices.modify([](auto &contents) {
        contents.insert("b", 2);
        contents.remove("a");
    });
    EXPECT_EQ(prices.value(), (QHash<QString, int>{{"b", 2}}));
    EXPECT_EQ(listener->take(), change);
    // The copy taken earlier is unaffected by the edits.
    EXPECT_EQ(before, (QHash<QString, int>{{"a", 1}}));

    // The duplicate 2 is stored once, so the set starts with two members, and inserting 3 twice
    // makes three.
    const RVSet<int> ids({1, 2, 2});
    const auto count = ids.map([](const QSet<int> &ids) { return ids.size(); });
    ids.insert(3);
    ids.insert(3);
    EXPECT_EQ(count.value(), 3);
    ids.clear();
    EXPECT_EQ(count.value(), 0);
}

TEST(RVExpressionTests, ATransactionIsOneChange)
{
    const RVVariable width(1), height(1);
    const auto area = RV::reduce(width, height, std::multiplies());
    QList<int> seen;
    const Subscription seeing = area.doChange([&](int value) { seen << value; });
    // Both variables are held for the length of the block, so the subscriber hears 4 * 3 = 12 and
    // neither 2 nor 6.
    RVTransaction::wrap(width, height, [&] {
        width.setValue(2);
        EXPECT_EQ(area.value(), 2); // an intermediate read doesn't suppress the final notification
        height.setValue(3);
        width.setValue(4);
    });
    EXPECT_EQ(seen, (QList<int>{12}));

    RVTransaction outer;
    outer.addReactive(width);
    // A stop without a start is ignored. The two starts then nest, so the single stop after them
    // leaves the transaction running; had this early one counted, 15 would already be delivered
    // there.
    outer.stop();
    outer.start();
    outer.start();
    width.setValue(5);
    outer.stop();
    EXPECT_EQ(seen.size(), 1);
    // Taking width out releases it although the transaction still runs: 5 * 3 = 15.
    outer.removeReactive(width);
    EXPECT_EQ(seen, (QList<int>{12, 15}));
    {
        // Destroying a running transaction releases its reactives too, which delivers 5 * 4 = 20
        // at the end of the scope.
        RVTransaction forgotten;
        forgotten.start();
        forgotten.addReactive(height);
        height.setValue(4);
        EXPECT_EQ(seen.size(), 2);
    }
    EXPECT_EQ(seen, (QList<int>{12, 15, 20}));
}

// The set of subscribers changes in the middle of a round. second is ended before its turn and
// hears nothing, while third joins during the round for 1 and hears only the nested write of 2.
TEST(RVExpressionTests, ObserversMayBeAddedOrRemovedDuringNotification)
{
    const RVVariable number(0);
    QStringList heard;
    Subscription first, second, third;
    first = number.doChange([&](int value) {
        heard << QString("first %1").arg(value);
        first.end();
        second.end();
        third = number.doChange([&](int value) { heard << QString("third %1").arg(value); });
        if (value == 1)
            number.setValue(2);
    });
    second = number.doChange([&](int value) { heard << QString("second %1").arg(value); });
    number.setValue(1);
    EXPECT_EQ(heard, (QStringList{"first 1", "third 2"}));
}

// Compares random expression graphs with directly computed expected values.
TEST(RVExpressionTests, SinksEndWithCorrectValueInRandomGraphs)
{
    // The same calculation twice: as an expression, and as a function that works it out afresh
    // from the variables.
    struct Expression
    {
        RVExpression<int> reactive;
        std::function<int()> plain;
    };
    struct Sink
    {
        size_t expression;
        int last = 0;
        Subscription seeing;
    };
    // The seed fixes the random sequence, so a failure can be replayed from the seed in its
    // message.
    for (unsigned seed = 0; seed < 300; ++seed) {
        std::mt19937 random(seed);
        // Gives 0 to count - 1; count must not be 0.
        const auto upTo = [&](size_t count) { return size_t(random() % count); };
        std::vector<RVVariable<int>> variables;
        std::vector<Expression> all;
        for (int index = 0; index < 4; ++index) {
            variables.emplace_back(index);
            // The captured copy shares its value with the variable in the vector, so plain sees
            // later writes.
            all.push_back({variables.back(), [variable = variables.back()] { return variable.value(); }});
        }
        while (all.size() < 16) {
            // Operands are drawn from expressions that already exist, so the graph has no cycles.
            // The same one may be drawn more than once.
            const Expression a = all[upTo(all.size())], b = all[upTo(all.size())], c = all[upTo(all.size())];
            // Comparing with 0 also covers negative odd numbers, for which value % 2 is -1.
            const auto isOdd = a.reactive.map([](int value) { return value % 2 != 0; }, RVFilter::Equality);
            switch (upTo(6)) {
            case 0:
                // The filter can end a change here: 4 and 5 both halve to 2.
                all.push_back({a.reactive.map([](int value) { return value / 2; }, RVFilter::Equality),
                               [a] { return a.plain() / 2; }});
                break;
            case 1:
                // The remainder keeps this result between -999 and 999, so chained sums stay far
                // from overflow.
                all.push_back({RV::reduce(a.reactive, b.reactive, c.reactive,
                                          [](int a, int b, int c) { return (a + 3 * b - c) % 1000; }),
                               [a, b, c] { return (a.plain() + 3 * b.plain() - c.plain()) % 1000; }});
                break;
            case 2:
                all.push_back({RV::ifThenElse(isOdd, b.reactive, c.reactive),
                               [a, b, c] { return a.plain() % 2 != 0 ? b.plain() : c.plain(); }});
                break;
            case 3: {
                // The fold's list itself varies with the parity of a, between two inputs and one.
                const auto list =
                    isOdd.map([b, c](bool odd) { return odd ? QList{b.reactive, c.reactive} : QList{c.reactive}; });
                all.push_back({list.foldL([](int sum, int value, qsizetype, bool &) { return sum + value; }, 0),
                               [a, b, c] { return a.plain() % 2 != 0 ? b.plain() + c.plain() : c.plain(); }});
                break;
            }
            case 4:
                all.push_back({(isOdd && b.reactive.map([](int value) { return value > 0; })).map([](bool holds) {
                                   return int(holds);
                               }),
                               [a, b] { return int(a.plain() % 2 != 0 && b.plain() > 0); }});
                break;
            case 5: // reopens once everything is clean
                // The condition is never false, yet it makes the gate depend on a, so the gate can
                // be held by a while its value comes from b.
                all.push_back({b.reactive.gatedBy(a.reactive.map([](int) { return true; })), b.plain});
                break;
            }
        }

        // An open transaction is destroyed last, and its sinks read these.
        bool isRunning = false;
        int chained = 0;
        std::vector<std::unique_ptr<Sink>> sinks;
        RVTransaction transaction;
        const auto connect = [&] {
            // Each sink has its own allocation, so the pointer captured below stays valid while
            // the vector grows or loses other sinks.
            sinks.push_back(std::make_unique<Sink>(Sink{upTo(all.size()), 0, {}}));
            Sink *sink = sinks.back().get();
            sink->seeing = all[sink->expression].reactive.doEach([&, sink](int value) {
                // A delivered value must already agree with the variables as they are now, so a
                // half-updated mixture fails here.
                EXPECT_EQ(value, all[sink->expression].plain()) << "seed " << seed;
                sink->last = value;
                // Sinks may write variables in turn, and this allowance ends such a chain after
                // three calls in a step.
                if (chained == 0)
                    return;
                --chained;
                if (upTo(4) == 0)
                    variables[upTo(variables.size())].setValue(int(upTo(100)));
                if (upTo(8) == 0 && !std::exchange(isRunning, true))
                    transaction.start();
            });
        };
        for (int step = 0; step < 60; ++step) {
            chained = 3;
            // Five of the eight draws have an action of their own; the other three write a
            // variable.
            switch (upTo(8)) {
            case 0: connect(); break;
            case 1:
                if (!sinks.empty())
                    sinks.erase(sinks.begin() + ptrdiff_t(upTo(sinks.size())));
                break;
            case 2: all[upTo(all.size())].reactive.value(); break;
            case 3:
                isRunning = !isRunning;
                isRunning ? transaction.start() : transaction.stop();
                break;
            case 4: transaction.addReactive(variables[upTo(variables.size())]); break;
            default: variables[upTo(variables.size())].setValue(int(upTo(100)));
            }
            // A running transaction may hold sinks back, so their last values are compared only
            // when it is stopped.
            if (isRunning)
                continue;
            for (const auto &sink : sinks)
                ASSERT_EQ(sink->last, all[sink->expression].plain()) << "seed " << seed << " step " << step;
        }
    }
}

TEST(RVExpressionTests, DescriptionListsDependencies)
{
    const RVVariable<QString> name("Ada");
    const RVVariable isKnown(true);
    const auto greeting = RV::ifThenElse(isKnown, name.map([](const QString &name) { return "Hi " + name; }), name);
    // Evaluating first determines the selected branch and stores the values that the description
    // prints.
    greeting.value();
    QString description = greeting.node()->description();
    // Addresses differ between runs.
    description.remove(QRegularExpression(": 0x[0-9a-f]+"));
    // Four spaces of indent mark one level of dependency. The condition's node comes first, then
    // the branch it selected.
    EXPECT_EQ(description,
              "<RVDerefNode<QString>>\n"
              "    <RVReduceNode<RVExpression<QString>, bool>>\n"
              "        <RVVariableNode<bool>> = true\n"
              "    <RVReduceNode<QString, QString>> = \"Hi Ada\"\n"
              "        <RVVariableNode<QString>> = \"Ada\"");
}
