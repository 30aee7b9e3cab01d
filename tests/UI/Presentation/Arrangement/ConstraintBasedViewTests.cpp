/*
 * Checks when constraint based views make their constraints and what containers do with their
 * content. Card supplies one constant constraint, made when it joins a superview, and one variable
 * constraint, made by a layout that needs it. The tests change superviews, margins or widths, run
 * layoutIfNeeded() where a layout is due, and compare the lists, counters and frames.
 */
#include "UI/Presentation/Arrangement/RZConstraintBasedView.h"
#include "UI/Presentation/Arrangement/RZContainerView.h"
#include "UI/Presentation/Arrangement/RZGenericContainerView.h"
#include "UI/Presentation/Arrangement/RZRConstraintBasedView.h"

#include <gtest/gtest.h>

namespace {

class Card : public RZConstraintBasedView
{
public:
    Card() { addSubview(part); }

    const std::shared_ptr<RZConstraintBasedView> part = std::make_shared<RZConstraintBasedView>();
    int variableSets = 0;

protected:
    // Reads the margin while the constraint is made, so its constant is the left margin of that
    // moment.
    LayoutConstraints makeConstantConstraints() override { return {part->leading() == leading() + margins().left}; }
    LayoutConstraints makeVariableConstraints() override
    {
        ++variableSets;
        return {part->top() == top()};
    }
};

} // namespace

TEST(ConstraintBasedViewTests, ConstantConstraintsAreMadeOnceForEachSuperview)
{
    const auto first = std::make_shared<UIView>(), second = std::make_shared<UIView>();
    const auto card = std::make_shared<Card>();
    first->addSubview(card);
    // A copy of the list, which keeps the old constraint alive so that its state can be checked
    // after the move.
    const auto before = card->constantConstraints();
    card->setMargins({0, 12, 0, 0});
    second->addSubview(card);
    ASSERT_EQ(card->constantConstraints().size(), 1u);
    EXPECT_EQ(card->constantConstraints()[0]->constant(), 12);
    // No layout has run yet, so there is no variable constraint among them.
    EXPECT_EQ(card->constraints(), card->constantConstraints());
    EXPECT_FALSE(before[0]->isActive());
}

TEST(ConstraintBasedViewTests, VariableConstraintsAreMadeWhenALayoutNeedsThem)
{
    const auto window = std::make_shared<UIView>(QRectF(0, 0, 320, 480));
    const auto card = std::make_shared<Card>();
    window->addSubview(card);
    window->layoutIfNeeded();
    EXPECT_EQ(card->variableSets, 1);
    card->setNeedsUpdateConstraints();
    card->setNeedsUpdateConstraints();
    // Asking for an update drops the variable set at once, but a new one waits for the layout; two
    // requests lead to one remaking, from 1 to 2.
    EXPECT_TRUE(card->variableConstraints().empty());
    window->layoutIfNeeded();
    EXPECT_EQ(card->variableSets, 2);
    EXPECT_EQ(card->constraints().size(), 2u);
}

TEST(ConstraintBasedViewTests, PreferredWidthPropagatesToNestedLabels)
{
    const auto card = std::make_shared<Card>(), outer = std::make_shared<Card>();
    // Nests the views as outer, its part, card and card's part, so the width has to pass through
    // each level to reach the last.
    outer->part->addSubview(card);
    int events = 0;
    const Subscription changes = card->observe("preferredMaxLayoutWidth", [&] { ++events; });
    outer->setPreferredMaxLayoutWidth(240);
    EXPECT_EQ(card->part->preferredMaxLayoutWidth(), 240);
    EXPECT_EQ(events, 1);
}

TEST(ConstraintBasedViewTests, InitialConstraintsAreMadeOnce)
{
    class Review : public RZRConstraintBasedView
    {
    public:
        int made = 0;

    protected:
        void createInitialConstraints() override { ++made; }
    };
    const auto review = std::make_shared<Review>();
    const auto text = std::make_shared<UIView>();
    review->addSubview(text);
    // Adding the view is enough to turn this off; the caller does not have to.
    EXPECT_FALSE(text->translatesAutoresizingMaskIntoConstraints());
    review->layoutIfNeeded();
    review->setNeedsUpdateConstraints();
    review->layoutIfNeeded();
    EXPECT_EQ(review->made, 1);
}

TEST(ConstraintBasedViewTests, ContainersPositionTheirContent)
{
    const auto margins = std::make_shared<RZGenericContainerView>(QRectF(0, 0, 320, 108));
    const auto content = std::make_shared<UIView>(QRectF(0, 0, 50, 100));
    margins->setContentView(content);
    margins->setTopMargin(8);
    margins->setLeftSideMargin(10);
    margins->setRightSideMargin(20);
    margins->layoutIfNeeded();
    // The width is 320 - 10 - 20 = 290, and the height 108 - 8 = 100.
    EXPECT_EQ(content->frame(), QRectF(10, 8, 290, 100));

    const auto framed = std::make_shared<RZContainerView>(QRectF(0, 0, 60, 60));
    // The content still belongs to the first container, so this call has to move it to the new
    // one.
    framed->setContentView(content);
    EXPECT_EQ(content->superview(), framed.get());
    framed->setBackgroundColor(Qt::white);
    framed->layoutIfNeeded();
    EXPECT_EQ(content->frame(), QRectF(0, 0, 60, 60));
    // The container's colour is passed on to the content, which covers it completely.
    EXPECT_EQ(content->backgroundColor(), QColor(Qt::white));
}
