/*
 * Checks the constraint layout from activation to final frames: positions, pixel rounding,
 * wrapping text, fitting sizes, conflicts, hierarchy changes, guides and the visual format
 * language. Most tests add views to the fixture's 320 by 480 screen, activate constraints, call
 * layoutIfNeeded and compare frames, which are relative to the superview. They often change one
 * input and lay out again, to show that an existing solution follows. Text stands in for a label
 * with predictable sizes, and LogReader captures the messages of rejected input. The last test
 * compares random hierarchies with positions known in advance.
 */
#include "Platform/Layout/VisualFormat.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIViewController.h"

#include <gtest/gtest.h>

#include <random>

namespace {

// Simulates a label: prefers one line, and wraps in a narrower width.
class Text : public UIView
{
public:
    explicit Text(double length = 100) : length_(length) {}

    void setLength(double length)
    {
        length_ = length;
        invalidateIntrinsicContentSize();
    }
    QSizeF intrinsicContentSize() const override { return {length_, 20}; }
    std::optional<double> intrinsicHeightForWidth(double width) const override
    {
        // Part of a line counts as a whole one: a length of 700 in a width of 300 needs 2.33
        // lines, so 3 lines and a height of 60.
        return 20 * std::ceil(length_ / width);
    }
    // At a height of 20 this and the distance from the bottom name the same baseline, but in a
    // stretched view they differ, so first and last baseline are not interchangeable.
    std::optional<double> firstBaselineFromTop() const override { return 15; }
    double lastBaselineFromBottom() const override { return 5; }

private:
    double length_;
};

// Measures itself at another width while it is laid out.
class MeasuringCard : public UIView
{
public:
    using UIView::UIView;

    void layoutSubviews() override { wider = systemLayoutSizeFitting({500, 0}, 1000, 50); }

    QSizeF wider;
};

// Collects Qt's log messages for as long as it lives. The list is shared by all readers and
// emptied by each new one, so only one should exist at a time.
class LogReader
{
public:
    LogReader()
    {
        logged.clear();
        // The handler is a plain function pointer, so the lambda can't capture the reader, which
        // is why the list is static. The handler that was replaced is kept so that the destructor
        // can put it back.
        before_ =
            qInstallMessageHandler([](QtMsgType, const QMessageLogContext &, const QString &text) { logged << text; });
    }
    ~LogReader() { qInstallMessageHandler(before_); }
    const QStringList &lines() const { return logged; }

private:
    static inline QStringList logged;
    QtMessageHandler before_;
};

class ConstraintTests : public testing::Test
{
protected:
    // Takes the arguments by value, so a view that stores a reference has to be given std::ref, or
    // it would refer to a parameter that ends with this call.
    template <class View = UIView, class... Arguments>
    std::shared_ptr<View> add(UIView &to, Arguments... arguments)
    {
        auto view = std::make_shared<View>(arguments...);
        // Otherwise the view's frame would be turned into constraints too, and these would compete
        // with the ones a test activates.
        view->setTranslatesAutoresizingMaskIntoConstraints(false);
        to.addSubview(view);
        return view;
    }

    std::shared_ptr<UIView> screen = std::make_shared<UIView>(QRectF(0, 0, 320, 480));
};

} // namespace

TEST_F(ConstraintTests, PositionsViewsAndFollowsChanges)
{
    const auto title = add<Text>(*screen, 100), price = add<Text>(*screen, 60);
    const auto margin = std::make_shared<NSLayoutConstraint>(title, NSLayoutAttribute::Leading, NSLayoutRelation::Equal,
                                                             screen, NSLayoutAttribute::Leading, 1, 8);
    activate({
        margin,
        title->top() == screen->top() + 10,
        price->leading() == title->trailing() + 8,
        price->trailing() <= screen->trailing() - 8,
        price->lastBaseline() == title->lastBaseline(),
        price->height() == title->height() * 2,
    });
    screen->layoutIfNeeded();
    EXPECT_EQ(title->frame(), QRectF(8, 10, 100, 20));
    // The price starts at 8 + 100 + 8 = 116. Its height is twice 20, and its last baseline has to
    // meet the title's at 10 + 20 - 5 = 25, so its bottom is at 30 and its top at -10.
    EXPECT_EQ(price->frame(), QRectF(116, -10, 60, 40));

    margin->setConstant(20);
    title->setLength(150);
    screen->layoutIfNeeded();
    EXPECT_EQ(title->frame(), QRectF(20, 10, 150, 20));
    EXPECT_EQ(price->frame(), QRectF(178, -10, 60, 40));

    // Leading now means right: the title ends at 320 - 20 = 300 and starts at 150, and the price
    // ends 8 before that, at 142.
    screen->setSemanticContentAttribute(UISemanticContentAttribute::ForceRightToLeft);
    screen->layoutIfNeeded();
    EXPECT_EQ(title->frame(), QRectF(150, 10, 150, 20));
    EXPECT_EQ(price->frame(), QRectF(82, -10, 60, 40));

    screen->setFrame({0, 0, 200, 480});
    screen->layoutIfNeeded();
    // Both texts no longer fit in 200, so the required trailing margin, now on the left, stops the
    // price at 8. Only this edge is checked, because which text gives way is not settled by the
    // constraints here.
    EXPECT_EQ(price->frame().left(), 8);
}

TEST_F(ConstraintTests, ThinLineIsVisibleWhereverItLies)
{
    // At scale 1 a point is a pixel, so a line of 0.5 has to grow to a whole pixel instead of
    // vanishing at some positions.
    UIScreen::main().resize({320, 480}, 1);
    // The heights and tops fall on, just beside and halfway between pixels, where rounding the two
    // edges of a line separately could give 0 or 2 pixels.
    for (const double height : {49.9, 50.0, 50.3, 50.5, 50.7}) {
        for (const double top : {100.0, 100.3, 100.5}) {
            const auto row = add(*screen), middle = add(*row), end = add(*row);
            activate({row->leading() == screen->leading(), row->trailing() == screen->trailing(),
                      row->top() == screen->top() + top, row->height() == height});
            for (const auto &line : {middle, end})
                activate(
                    {line->leading() == row->leading(), line->trailing() == row->trailing(), line->height() == 0.5});
            activate({middle->bottom() == row->top() + height / 2, end->bottom() == row->bottom()});
            screen->layoutIfNeeded();
            EXPECT_EQ(middle->frame().size(), QSizeF(320, 1)) << top << ' ' << height;
            // The end line has to grow upwards, or its pixel would lie outside the row.
            EXPECT_EQ(end->frame(), QRectF(0, row->bounds().height() - 1, 320, 1)) << top << ' ' << height;
        }
    }
}

TEST_F(ConstraintTests, LineOfOnePointHasTheSameThicknessWhereverItLies)
{
    const struct
    {
        double scale;
        // The thickness in points times the scale, rounded: 1.25 gives 1 pixel, while 1.5 and 1.75
        // give 2.
        int pixels;
    } cases[] = {{1.25, 1}, {1.5, 2}, {1.75, 2}, {2, 2}};
    for (const auto &[scale, pixels] : cases) {
        UIScreen::main().resize({320, 480}, scale);
        // Moves the row from 0 to 4.8 points in steps of 0.3, so that its edges meet the pixel
        // grid at many different offsets.
        for (int step = 0; step <= 16; ++step) {
            const double top = 0.3 * step;
            const auto row = add(*screen), line = add(*row);
            activate({row->leading() == screen->leading(), row->trailing() == screen->trailing(),
                      row->top() == screen->top() + top, row->height() == 43.7, line->leading() == row->leading(),
                      line->trailing() == row->trailing(), line->bottom() == row->bottom(), line->height() == 1});
            screen->layoutIfNeeded();
            // Frames are in points, so the height is multiplied by the scale to count pixels. The
            // tolerance is for sizes such as 2 / 1.75, which a double can't hold exactly.
            EXPECT_NEAR(line->frame().height() * scale, pixels, 1e-6) << scale << ' ' << top;
            EXPECT_LE(line->frame().bottom(), row->bounds().height() + 1e-6) << scale << ' ' << top;
        }
    }
}

TEST_F(ConstraintTests, TextWrapsAtConstrainedWidth)
{
    const auto text = add<Text>(*screen, 700), below = add<Text>(*screen, 50);
    activate({
        text->leading() == screen->leading() + 10,
        text->trailing() == screen->trailing() - 10,
        text->top() == screen->top(),
        below->top() == text->bottom() + 5,
        below->centerX() == screen->centerX(),
    });
    screen->layoutIfNeeded();
    // The margins leave 300, where a length of 700 takes three lines. The text below starts at 60
    // + 5 and is centered at 160 - 25 = 135.
    EXPECT_EQ(text->frame(), QRectF(10, 0, 300, 60));
    EXPECT_EQ(below->frame(), QRectF(135, 65, 50, 20));
    screen->setFrame({0, 0, 720, 480});
    screen->layoutIfNeeded();
    // A width of 720 leaves 700, so the text fits on one line again and the one below moves up to
    // 20 + 5.
    EXPECT_EQ(below->frame().top(), 25);
}

TEST_F(ConstraintTests, FittingSizeIncludesAllSubviews)
{
    const auto card = std::make_shared<MeasuringCard>();
    const auto title = add<Text>(*card, 200), price = add<Text>(*card, 80);
    // Autoresizes with the card, and has a subview constrained to a view outside.
    const auto band = std::make_shared<UIView>(QRectF(0, 0, 0, 4));
    // The band follows the card's width through its mask and not through constraints, so the note
    // inside it can only be measured correctly if the fitting size takes both kinds of layout into
    // account.
    band->setAutoresizingMask(FlexibleWidth);
    card->addSubview(band);
    const auto note = add<Text>(*band, 500);
    activate({
        title->leading() == card->leading() + 8,
        title->top() == card->top() + 8,
        price->leading() >= title->trailing() + 8,
        price->trailing() == card->trailing() - 8,
        price->top() == title->top(),
        note->leading() == band->leading(),
        note->trailing() == band->trailing(),
        note->top() == title->bottom(),
        note->bottom() == card->bottom() - 8,
    });
    // Makes the title the one to shrink and wrap when the card is too narrow for both texts.
    price->setContentCompressionResistancePriority(1000, UILayoutConstraintAxis::Horizontal);
    // The note needs 500, more than the 8 + 200 + 8 + 80 + 8 = 304 of the upper row. Nothing
    // wraps, so the height is 8 + 20 + 20 + 8 = 56.
    EXPECT_EQ(card->systemLayoutSizeFitting(UILayoutFittingCompressedSize), QSizeF(500, 56));
    // The title is left with 250 - 8 - 8 - 80 - 8 = 146 and wraps into two lines, and so does the
    // note at 250.
    EXPECT_EQ(card->systemLayoutSizeFitting({250, 0}, 1000, 50), QSizeF(250, 8 + 40 + 40 + 8));
    card->setFrame({0, 0, 250, 96});
    screen->addSubview(card);
    screen->layoutIfNeeded();
    EXPECT_EQ(title->frame(), QRectF(8, 8, 146, 40));
    EXPECT_EQ(price->frame(), QRectF(162, 8, 80, 20));
    EXPECT_EQ(note->frame(), QRectF(0, 48, 250, 40));
    // The card measured itself at 500 in the middle of its own layout. It got the unwrapped
    // height, and the frames above show that the measurement left the layout at 250 untouched.
    EXPECT_EQ(card->wider, QSizeF(500, 56));
}

TEST_F(ConstraintTests, BreaksNewestOfConflictingRequiredConstraints)
{
    const LogReader log;
    const auto box = add(*screen);
    // Activated first, so this is the older of the two constraints that can't both hold.
    const auto narrow = activate({(box->width() == 50).withIdentifier("narrow")});
    activate({(box->width() >= 80).withIdentifier("wide"), box->height() == 20, box->left() == screen->left()});
    screen->layoutIfNeeded();
    EXPECT_EQ(box->frame().width(), 50);
    ASSERT_EQ(log.lines().size(), 1);
    const QString text = log.lines().front();
    // The message names the conflicting constraints first and the broken one after this phrase, so
    // the place of each identifier tells which was given up.
    EXPECT_LT(text.indexOf("narrow"), text.indexOf("Breaking this constraint"));
    EXPECT_GT(text.indexOf("wide"), text.indexOf("Breaking this constraint"));

    deactivate(narrow);
    screen->layoutIfNeeded();
    // The broken constraint was still active and takes effect as soon as the conflict is gone,
    // without a second message.
    EXPECT_EQ(box->frame().width(), 80);
    EXPECT_EQ(log.lines().size(), 1);
}

TEST_F(ConstraintTests, RejectsInvalidConstraintsAndHandlesAmbiguousLayout)
{
    const LogReader log;
    const auto box = add(*screen), elsewhere = std::make_shared<UIView>();
    // The two views share no ancestor, so there is no common coordinate system to relate them in.
    const std::shared_ptr<NSLayoutConstraint> across = box->left() == elsewhere->left();
    across->setActive(true);
    EXPECT_FALSE(across->isActive());
    auto gone = std::make_shared<UIView>();
    const std::shared_ptr<NSLayoutConstraint> orphan = box->left() == gone->left() + 5;
    // Destroys the view while the constraint still exists: a constraint doesn't keep its items
    // alive, and has to notice on activation that one is missing.
    gone.reset();
    orphan->setActive(true);
    EXPECT_FALSE(orphan->isActive());
    EXPECT_EQ(log.lines().size(), 2);

    // The box has no horizontal position, and its width constraint leaves no space.
    activate({box->top() == screen->top() + 5, box->width() == screen->width() - 400});
    screen->layoutIfNeeded();
    // The width would be 320 - 400 = -80 and ends up as 0, and the missing horizontal position
    // becomes 0 as well.
    EXPECT_EQ(box->frame(), QRectF(0, 5, 0, 0));
}

TEST_F(ConstraintTests, RemovingViewDeactivatesItsConstraints)
{
    const auto panel = add(*screen), label = add(*panel), button = add(*screen);
    const auto guide = std::make_shared<UILayoutGuide>();
    panel->addLayoutGuide(guide);
    const auto inside = activate({
        label->top() == panel->top() + 3,
        guide->top() == label->bottom() + 4,
        label->height() == 10,
    });
    // Each of these ties something in the panel to something outside it, so none can survive the
    // removal, while those above stay within the panel.
    const auto outside = activate({
        button->top() == guide->top() + 5,
        panel->top() == screen->top() + 100,
        button->left() == label->left(),
    });
    activate({label->width() == label->height()});
    screen->layoutIfNeeded();
    // In the screen: 100 + 3 + 10 + 4 = 117 for the guide, plus 5. The guide's own frame is
    // relative to the panel, hence 17.
    EXPECT_EQ(button->frame().top(), 122);
    EXPECT_EQ(guide->layoutFrame().top(), 17);

    panel->removeFromSuperview();
    EXPECT_TRUE(std::ranges::all_of(inside, &NSLayoutConstraint::isActive));
    EXPECT_TRUE(std::ranges::none_of(outside, &NSLayoutConstraint::isActive));
    // The removed panel is now the root of its own tree and has to be solvable with the
    // constraints it kept.
    panel->layoutIfNeeded();
    EXPECT_EQ(guide->layoutFrame().top(), 17);
    panel->removeLayoutGuide(guide);
    // Removing a guide ends its constraints just as removing a view does.
    EXPECT_FALSE(inside[1]->isActive());
    EXPECT_TRUE(screen->constraints().empty());
}

TEST_F(ConstraintTests, ViewWithManualFrameIsSolvedAloneUnlessConstraintCrossesIt)
{
    struct Counted : Text
    {
        // Counts how often the layout asks for the size, which shows whether the title was solved
        // again.
        QSizeF intrinsicContentSize() const override { return ++asked, Text::intrinsicContentSize(); }
        mutable int asked = 0;
    };
    const auto cell = std::make_shared<UIView>(QRectF(0, 0, 320, 44));
    const auto table = std::make_shared<UIView>(screen->frame());
    cell->setAutoresizingMask(FlexibleTopMargin | FlexibleBottomMargin);
    const auto title = add<Counted>(*cell);
    // The low priority lets the required constraint across the cell override this position later
    // without a conflict.
    activate({title->top() == cell->top(), (title->left() == cell->left() + 10).withPriority(500)});
    screen->addSubview(table);
    screen->addSubview(cell);
    screen->layoutIfNeeded();
    const int asked = title->asked;
    table->addSubview(cell);
    cell->setFrame({0, 44, 320, 44});
    screen->layoutIfNeeded();
    // The cell changed its superview and its position but not its size, so the solution inside it
    // still holds and the title isn't asked again.
    EXPECT_EQ(title->asked, asked);

    const auto marker = add(*screen);
    // The first constraint links the title inside the cell to a view outside it, so the cell can
    // no longer be solved by itself.
    const auto across = activate({
        title->left() == marker->left(),
        marker->left() == screen->left() + 50,
        marker->top() == cell->bottom(),
    });
    screen->layoutIfNeeded();
    EXPECT_EQ(title->frame().left(), 50);
    // The cell is 320 by 44, so this center puts its left edge at 10 and its bottom at 122. The
    // title has to stay at 50 in the screen, which is 40 in the cell.
    cell->setCenter({170, 100});
    screen->layoutIfNeeded();
    EXPECT_EQ(title->frame().left(), 40);
    EXPECT_EQ(marker->frame().top(), 122);
    deactivate({across.front()});
    screen->layoutIfNeeded();
    // With the link gone, the weaker constraint decides again.
    EXPECT_EQ(title->frame().left(), 10);
}

TEST_F(ConstraintTests, MarginsGuideFollowsMargins)
{
    const auto text = add<Text>(*screen, 40);
    activate({
        text->trailing() == screen->layoutMarginsGuide()->trailing(),
        text->centerY() == screen->layoutMarginsGuide()->centerY(),
    });
    screen->layoutIfNeeded();
    // The default margins of 8 put the right edge at 312 and the center at 240.
    EXPECT_EQ(text->frame(), QRectF(272, 230, 40, 20));
    // The order is top, left, bottom, right: the right edge moves to 320 - 30 = 290 and the center
    // to (100 + 480) / 2 = 290.
    screen->setLayoutMargins({100, 8, 0, 30});
    screen->layoutIfNeeded();
    EXPECT_EQ(text->frame(), QRectF(250, 280, 40, 20));
}

TEST_F(ConstraintTests, LayoutGuidesExcludeBars)
{
    UIViewController controller;
    controller.setView(screen);
    const auto list = add(*screen);
    // The format only stacks the three items vertically. The list gets its width from the options,
    // which align its leading and trailing edges with the guides.
    activate(constraintsWithVisualFormat(
        "V:[top][list][bottom]", AlignAllLeading | AlignAllTrailing, {},
        {{"top", controller.topLayoutGuide()}, {"list", list}, {"bottom", controller.bottomLayoutGuide()}}));
    controller.topLayoutGuide()->setLength(64);
    screen->layoutIfNeeded();
    EXPECT_EQ(list->frame(), QRectF(0, 64, 320, 416));
    controller.bottomLayoutGuide()->setLength(49);
    screen->layoutIfNeeded();
    // Only a guide's length changed, and the list has to follow: 480 - 64 - 49 = 367.
    EXPECT_EQ(list->frame(), QRectF(0, 64, 320, 367));
}

TEST_F(ConstraintTests, ConstraintsAreUpdatedOnceBeforeALayoutTheInnermostFirst)
{
    struct Updating : UIView
    {
        Updating(QStringList &updates, const QString &name) : updates(updates) { setAccessibilityIdentifier(name); }
        void updateConstraints() override { updates << accessibilityIdentifier(); }
        QStringList &updates;
    };
    QStringList updates;
    const auto outer = add<Updating>(*screen, std::ref(updates), "outer");
    const auto inner = add<Updating>(*outer, std::ref(updates), "inner");
    screen->layoutIfNeeded();
    // The inner view comes first, so an outer view can rely on what its subviews have already
    // updated.
    EXPECT_EQ(updates, (QStringList{"inner", "outer"}));
    inner->setNeedsUpdateConstraints();
    // Requests only set a mark: two of them lead to one update, and not before the next layout.
    inner->setNeedsUpdateConstraints();
    EXPECT_EQ(updates.size(), 2);
    screen->layoutIfNeeded();
    EXPECT_EQ(updates, (QStringList{"inner", "outer", "inner"}));
}

TEST_F(ConstraintTests, ParsesVisualFormats)
{
    const auto a = add(*screen), b = add(*screen), c = add(*screen);
    const LayoutViews views{{"a", a}, {"_b", b}, {"c2", c}};
    const LayoutMetrics metrics{{"margin", 12}, {"high", 750}};
    // Each case pairs a format with the descriptions expected from it, in order. A bare hyphen
    // means the margin next to the superview and 8 between views, while a written distance counts
    // from the superview's edge. Usually the later item comes first, as in "b.leading ==
    // a.trailing + 8"; from right to left the earlier one does, as in "a.left == b.right + 5", so
    // that distances stay positive. Alignment options add their constraints for each pair of
    // neighboring views.
    const struct
    {
        const char *format;
        unsigned options;
        QStringList constraints;
    } cases[] = {
        {"[a]", 0, {}},
        {"|-[a]-[_b]|", 0, {"a.leading == s.leadingMargin", "b.leading == a.trailing + 8", "s.trailing == b.trailing"}},
        {"V:|-margin-[a(20@high)][c2(>=a,<=99.5)]-(>=3@10,<=9)-|",
         0,
         {"a.top == s.top + 12", "a.height == 20 @750", "c.top == a.bottom", "c.height >= a.height", "c.height <= 99.5",
          "s.bottom >= c.bottom + 3 @10", "s.bottom <= c.bottom + 9"}},
        {"H:|->=margin-[a]-margin@750-[c2(_b)]-(-1)-|",
         0,
         {"a.leading >= s.leading + 12", "c.leading == a.trailing + 12 @750", "c.width == b.width",
          "s.trailing == c.trailing - 1"}},
        {"|[a]-5-[_b]",
         DirectionRightToLeft | AlignAllTop,
         {"s.right == a.right", "a.left == b.right + 5", "b.top == a.top"}},
        {"V:[a]-[_b]-|",
         AlignAllLeading | AlignAllCenterX,
         {"b.top == a.bottom + 8", "b.leading == a.leading", "b.centerX == a.centerX", "s.bottomMargin == b.bottom"}},
    };
    for (const auto &[format, options, expected] : cases) {
        QStringList found;
        for (const auto &constraint : constraintsWithVisualFormat(format, options, metrics, views)) {
            QString text = constraint->description();
            for (const LayoutItem *item : {constraint->firstItem(), constraint->secondItem()}) {
                const auto name = item == a.get() ? "a." : item == b.get() ? "b." : item == c.get() ? "c." : "s.";
                // Replaces the first "UIView." still in the text, so the first item has to be
                // handled before the second. A constraint with a constant has no second item, and
                // then nothing is replaced.
                text.replace(text.indexOf("UIView."), item ? 7 : 0, item ? name : "");
            }
            found << text;
        }
        EXPECT_EQ(found, expected) << format;
    }
}

TEST_F(ConstraintTests, InvalidVisualFormatReturnsNoConstraintsAndLogsPosition)
{
    const auto a = add(*screen);
    const struct
    {
        const char *format;
        // Index of the character where parsing fails. In "[a(size)]" it is 3, where the unknown
        // name begins, and in "[a]-" it is 4, the end of the text.
        int position;
    } cases[] = {
        {"", 0},      {"X:[a]", 0},    {"[a", 2},     {"[a]-", 4},      {"[a]-(5-|", 6},      {"[a]-5[a]", 5},
        {"|-5-|", 5}, {"|[a]|[a]", 5}, {"[a][b]", 3}, {"[a(size)]", 3}, {"[a]--5.5.5-|", 10}, {"H:[](5)", 3},
    };
    for (const auto &[format, position] : cases) {
        // A new reader for each case empties the list, so the single line checked below belongs to
        // this format.
        const LogReader log;
        EXPECT_TRUE(constraintsWithVisualFormat(format, 0, {}, {{"a", a}}).empty()) << format;
        ASSERT_EQ(log.lines().size(), 1) << format;
        // The last line of the message is a marker whose final character stands below the failing
        // one, so its length is one more than the position.
        EXPECT_EQ(log.lines().front().section('\n', -1).size(), position + 1) << format;
    }
}

// Every view is constrained to a random older one, while views are moved, removed, and switched between frames and
// constraints.
TEST_F(ConstraintTests, ConstraintsHoldThroughRandomHierarchyChanges)
{
    struct Placed
    {
        std::shared_ptr<UIView> view;
        QRectF wanted; // in screen coordinates
        LayoutConstraints constraints;
    };
    // The fixed seed repeats the same sequence on each run, so a failing round can be reproduced.
    std::mt19937 random(11);
    const auto pick = [&](size_t count) { return std::uniform_int_distribution<size_t>(0, count - 1)(random); };

    for (int round = 0; round < 60; ++round) {
        screen = std::make_shared<UIView>(QRectF(0, 0, 320, 480));
        // The screen stays at index 0, and the others follow by age. Erasing keeps this order,
        // which tie relies on.
        std::vector<Placed> all{{screen, screen->frame(), {}}};
        const auto tie = [&](Placed &placed) {
            // The old constraints have to go first, or they would stay active beside the new ones.
            deactivate(placed.constraints);
            placed.constraints.clear();
            const QRectF &wanted = placed.wanted;
            const auto viewOf = [](const Placed &placed) { return placed.view.get(); };
            const auto above = std::ranges::find(all, placed.view->superview(), viewOf);
            // Computed from the address, so tie may only be given an element of the vector and not
            // a copy.
            const size_t age = size_t(&placed - all.data());
            // A superview newer than the view may itself be constrained to this view, directly or
            // through others. Placing the view by a frame in it could then make the two depend on
            // each other, so it gets constraints instead.
            if (size_t(above - all.begin()) > age)
                placed.view->setTranslatesAutoresizingMaskIntoConstraints(false);
            if (placed.view->translatesAutoresizingMaskIntoConstraints()) {
                // A frame is relative to the superview: a view wanted at 120 in a superview wanted
                // at 50 gets 70.
                placed.view->setFrame(wanted.translated(-above->wanted.topLeft()));
                return;
            }
            // Picks only among older entries, so the references can't form a circle. The screen is
            // never tied, so the count is at least 1.
            const auto &[to, place, ignored] = all[pick(age)];
            // Each constant is the difference between the wanted values, so all four hold exactly
            // when both views are in place. A height of 30 tied to a width of 100 gets 30 - 50 =
            // -20.
            placed.constraints = activate({
                placed.view->left() == to->left() + (wanted.left() - place.left()),
                placed.view->top() == to->bottom() + (wanted.top() - place.bottom()),
                placed.view->right() == to->centerX() + (wanted.right() - place.center().x()),
                placed.view->height() == to->width() * 0.5 + (wanted.height() - place.width() * 0.5),
            });
        };
        const auto isTied = [&](const Placed &placed) {
            const auto &constraints = placed.constraints;
            return placed.view->translatesAutoresizingMaskIntoConstraints()
                || (!constraints.empty() && std::ranges::all_of(constraints, &NSLayoutConstraint::isActive));
        };
        for (int step = 0; step < 60; ++step) {
            const size_t chosen = pick(all.size());
            const size_t action = pick(6);
            // Choosing the screen adds a view too, so the screen itself is never removed, moved or
            // switched.
            if (chosen == 0 || action == 0) {
                const auto length = [&](size_t most) { return double(pick(most)); };
                Placed added{std::make_shared<UIView>(), {length(200), length(200), length(90), length(90)}, {}};
                all[pick(all.size())].view->addSubview(added.view);
                added.view->setTranslatesAutoresizingMaskIntoConstraints(pick(3) == 0);
                all.push_back(added);
                // Tied only once it is in the vector, where its index gives its age.
                tie(all.back());
            } else if (action == 1) {
                // A copy of the pointer, because the entry it comes from is erased while the
                // condition below still uses the view.
                const auto gone = all[chosen].view;
                gone->removeFromSuperview();
                std::erase_if(all, [&](const Placed &placed) { return placed.view->isDescendantOf(gone.get()); });
            } else if (action == 2) {
                const auto &to = all[pick(all.size())].view;
                // A view can't move into its own subtree. The wanted position doesn't change with
                // the move, so the subviews keep theirs too.
                if (!to->isDescendantOf(all[chosen].view.get()))
                    to->addSubview(all[chosen].view);
                tie(all[chosen]);
            } else if (action == 3) {
                const auto &view = all[chosen].view;
                view->setTranslatesAutoresizingMaskIntoConstraints(!view->translatesAutoresizingMaskIntoConstraints());
                tie(all[chosen]);
            } else {
                screen->layoutIfNeeded();
            }
            // Views that were constrained to a removed view need new constraints.
            for (Placed &placed : all) {
                // Removing or moving a view can end constraints of other views. One inactive
                // constraint is enough to replace all four, so no view is left half tied.
                if (!isTied(placed))
                    tie(placed);
            }
        }
        screen->layoutIfNeeded();
        for (const Placed &placed : all) {
            // Converted to the screen, because the wanted rectangles don't depend on which
            // superview a view ended up in.
            const QRectF found = placed.view->convertRectTo(placed.view->bounds(), screen.get());
            ASSERT_EQ(found, placed.wanted) << "round " << round << ' ' << found.x() << ' ' << placed.wanted.x();
        }
    }
}
