/*
 * Checks the helpers that build lists of layout constraints for several views. Three views, a, b
 * and c, sit in a container of 300 by 100. Most tests inspect the constraints as data: their
 * items, attributes, order and multiplier. The last one activates them and compares the frames
 * after a layout.
 */
#include "UI/Presentation/Arrangement/ConstraintLists.h"

#include "UI/Presentation/Arrangement/RZAutolayoutStackingHelper.h"
#include "UI/ViewUtilities/LayerEffects.h"

#include <gtest/gtest.h>

namespace {

class ConstraintListsTests : public testing::Test
{
protected:
    ConstraintListsTests()
    {
        for (const auto &view : {a, b, c}) {
            // Otherwise each view's empty frame would itself be turned into constraints and
            // conflict with those under test.
            view->setTranslatesAutoresizingMaskIntoConstraints(false);
            container->addSubview(view);
        }
    }

    const std::shared_ptr<UIView> container = std::make_shared<UIView>(QRectF(0, 0, 300, 100));
    const std::shared_ptr<UIView> a = std::make_shared<UIView>(), b = std::make_shared<UIView>(),
                                  c = std::make_shared<UIView>();
};

} // namespace

TEST_F(ConstraintListsTests, ChainsViewsAlongAxis)
{
    // The list starts at the end of the chain: b's bottom to c's top, then a's bottom to b's top.
    // Three views give two constraints, and a single view gives none.
    const auto column = constraintsWithViewsFlushAlongAxis({a, b, c}, UILayoutConstraintAxis::Vertical);
    ASSERT_EQ(column.size(), 2u);
    EXPECT_EQ(column[0]->firstItem(), b.get());
    EXPECT_EQ(column[0]->firstAttribute(), NSLayoutAttribute::Bottom);
    EXPECT_EQ(column[0]->secondItem(), c.get());
    EXPECT_EQ(column[0]->secondAttribute(), NSLayoutAttribute::Top);
    EXPECT_EQ(column[1]->firstItem(), a.get());
    EXPECT_TRUE(constraintsWithViewsFlushAlongAxis({a}, UILayoutConstraintAxis::Vertical).empty());
}

TEST_F(ConstraintListsTests, CornersAlignTheirEdges)
{
    using enum NSLayoutAttribute;
    const auto edges = [&](unsigned corners, bool leadingAndTrailing) {
        std::vector<NSLayoutAttribute> edges;
        for (const auto &constraint : constraintsWithItemsAnchoredToCorners({a, b}, corners, leadingAndTrailing))
            edges.push_back(constraint->firstAttribute());
        return edges;
    };
    // Each edge belongs to two of the four corners but appears once in the list.
    EXPECT_EQ(edges(RectCornerTopLeft | RectCornerTopRight | RectCornerBottomLeft | RectCornerBottomRight, true),
              (std::vector{Top, Trailing, Bottom, Leading}));
    // Without the flag the sides are the fixed Left and Right, which do not swap in right-to-left
    // layouts.
    EXPECT_EQ(edges(RectCornerBottomRight, false), (std::vector{Right, Bottom}));
    EXPECT_EQ(edges(0, false), std::vector<NSLayoutAttribute>());
}

TEST_F(ConstraintListsTests, ACloneDiffersOnlyInItsMultiplier)
{
    const std::shared_ptr<NSLayoutConstraint> half = (a->width() <= b->width() * 0.5 + 3).withPriority(400);
    const auto third = cloneWithMultiplier(*half, 0.25);
    EXPECT_EQ(third->multiplier(), 0.25);
    EXPECT_EQ(half->multiplier(), 0.5);
    EXPECT_EQ(third->relation(), NSLayoutRelation::LessThanOrEqual);
    EXPECT_EQ(third->constant(), 3);
    EXPECT_EQ(third->priority(), 400);
    // The clone has to be activated by the caller.
    EXPECT_FALSE(third->isActive());
}

TEST_F(ConstraintListsTests, StackFillsContainerAndKeepsSpaceOfHiddenViews)
{
    auto stacker = RZAutolayoutStackingHelper::horizontalStacker();
    // A stacker without views returns empty lists, so callers need no check of their own.
    EXPECT_TRUE(stacker.chainingConstraints().empty());
    EXPECT_TRUE(stacker.pinningConstraints().empty());
    stacker.setSpacing(5);
    stacker.setHorizontalMargins(10);
    stacker.setVerticalMargins(4);
    for (const auto &view : {a, b, c})
        stacker.stackView(view);
    // Hidden before the constraints are made, yet b must still get its full place in the row.
    b->setHidden(true);
    activate(stacker.chainingConstraints());
    activate(stacker.pinningConstraints());
    // Equal widths settle how the space is shared: 300 - 2 * 10 - 2 * 5 = 270, or 90 for each
    // view. The left edges are then 10, 10 + 90 + 5 = 105 and 200, and the height is 100 - 2 * 4 =
    // 92.
    activate(constraintsWithItemsAnchoredToAttribute({a, b, c}, NSLayoutAttribute::Width));
    container->layoutIfNeeded();
    EXPECT_EQ(a->frame(), QRectF(10, 4, 90, 92));
    EXPECT_EQ(b->frame(), QRectF(105, 4, 90, 92));
    EXPECT_EQ(c->frame(), QRectF(200, 4, 90, 92));
}
