#include "Platform/Layout/UILayoutGuide.h"
#include "Platform/Layout/VisualFormat.h"
#include "Platform/Views/UIView.h"

#include <gtest/gtest.h>

namespace {

// Stands for a text: wants one line, and wraps when it gets less room.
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
    std::optional<double> intrinsicHeightForWidth(double width) const override { return 20 * std::ceil(length_ / width); }
    std::optional<double> firstBaselineFromTop() const override { return 15; }
    double lastBaselineFromBottom() const override { return 5; }

private:
    double length_;
};

class ConstraintTests : public testing::Test
{
protected:
    template <class View = UIView, class... Arguments>
    std::shared_ptr<View> add(UIView &to, Arguments... arguments)
    {
        auto view = std::make_shared<View>(arguments...);
        view->setTranslatesAutoresizingMaskIntoConstraints(false);
        to.addSubview(view);
        return view;
    }

    std::shared_ptr<UIView> screen = std::make_shared<UIView>(QRectF(0, 0, 320, 480));
};

} // namespace

TEST_F(ConstraintTests, EquationsPlaceViewsAndFollowEveryChange)
{
    const auto title = add<Text>(*screen, 100), price = add<Text>(*screen, 60);
    const auto margin = std::make_shared<NSLayoutConstraint>(title.get(), NSLayoutAttribute::Leading, NSLayoutRelation::Equal,
                                                             screen.get(), NSLayoutAttribute::Leading, 1, 8);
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
    EXPECT_EQ(price->frame(), QRectF(116, -10, 60, 40));

    margin->setConstant(20);
    title->setLength(150);
    screen->layoutIfNeeded();
    EXPECT_EQ(title->frame(), QRectF(20, 10, 150, 20));
    EXPECT_EQ(price->frame(), QRectF(178, -10, 60, 40));

    screen->setSemanticContentAttribute(UISemanticContentAttribute::ForceRightToLeft);
    screen->layoutIfNeeded();
    EXPECT_EQ(title->frame(), QRectF(150, 10, 150, 20));
    EXPECT_EQ(price->frame(), QRectF(82, -10, 60, 40));

    screen->setFrame({0, 0, 200, 480});
    screen->layoutIfNeeded();
    EXPECT_EQ(price->frame().left(), 8);
}

TEST_F(ConstraintTests, TextsWrapInTheWidthThatConstraintsLeaveThem)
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
    EXPECT_EQ(text->frame(), QRectF(10, 0, 300, 60));
    EXPECT_EQ(below->frame(), QRectF(135, 65, 50, 20));
    screen->setFrame({0, 0, 720, 480});
    screen->layoutIfNeeded();
    EXPECT_EQ(below->frame().top(), 25);
}

TEST_F(ConstraintTests, AMeasuredSizeTakesEverythingInsideIntoAccount)
{
    const auto card = std::make_shared<UIView>();
    const auto title = add<Text>(*card, 200), price = add<Text>(*card, 80);
    // Follows the card by its mask, and has something in it that constraints tie to the outside.
    const auto band = std::make_shared<UIView>(QRectF(0, 0, 0, 4));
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
    price->setContentCompressionResistancePriority(1000, UILayoutConstraintAxis::Horizontal);
    EXPECT_EQ(card->systemLayoutSizeFitting(UILayoutFittingCompressedSize), QSizeF(500, 56));
    EXPECT_EQ(card->systemLayoutSizeFitting({250, 0}, 1000, 50), QSizeF(250, 8 + 40 + 40 + 8));
    card->setFrame({0, 0, 250, 96});
    screen->addSubview(card);
    screen->layoutIfNeeded();
    EXPECT_EQ(title->frame(), QRectF(8, 8, 146, 40));
    EXPECT_EQ(price->frame(), QRectF(162, 8, 80, 20));
    EXPECT_EQ(note->frame(), QRectF(0, 48, 250, 40));
}

TEST_F(ConstraintTests, VisualFormatsSayWhatTheyShow)
{
    const auto a = add(*screen), b = add(*screen), c = add(*screen);
    const LayoutViews views{{"a", a}, {"_b", b}, {"c2", c}};
    const LayoutMetrics metrics{{"margin", 12}, {"high", 750}};
    const struct
    {
        const char *format;
        unsigned options;
        QStringList constraints;
    } cases[] = {
        {"[a]", 0, {}},
        {"|-[a]-[_b]|", 0, {"a.leading == s.leadingMargin", "b.leading == a.trailing + 8", "s.trailing == b.trailing"}},
        {"V:|-margin-[a(20@high)][c2(>=a,<=99.5)]-(>=3@10,<=9)-|", 0,
         {"a.top == s.top + 12", "a.height == 20 @750", "c.top == a.bottom", "c.height >= a.height", "c.height <= 99.5",
          "s.bottom >= c.bottom + 3 @10", "s.bottom <= c.bottom + 9"}},
        {"H:|->=margin-[a]-margin@750-[c2(_b)]-(-1)-|", 0,
         {"a.leading >= s.leading + 12", "c.leading == a.trailing + 12 @750", "c.width == b.width", "s.trailing == c.trailing - 1"}},
        {"|[a]-5-[_b]", DirectionRightToLeft | AlignAllTop, {"s.right == a.right", "a.left == b.right + 5", "b.top == a.top"}},
        {"V:[a]-[_b]-|", AlignAllLeading | AlignAllCenterX,
         {"b.top == a.bottom + 8", "b.leading == a.leading", "b.centerX == a.centerX", "s.bottomMargin == b.bottom"}},
    };
    for (const auto &[format, options, expected] : cases) {
        QStringList found;
        for (const auto &constraint : constraintsWithVisualFormat(format, options, metrics, views)) {
            QString text = constraint->description();
            for (const LayoutItem *item : {constraint->firstItem(), constraint->secondItem()}) {
                const auto name = item == a.get() ? "a." : item == b.get() ? "b." : item == c.get() ? "c." : "s.";
                text.replace(text.indexOf("UIView."), item ? 7 : 0, item ? name : "");
            }
            found << text;
        }
        EXPECT_EQ(found, expected) << format;
    }
}

TEST_F(ConstraintTests, AWrongVisualFormatGivesNothingAndSaysWhereItIsWrong)
{
    static QStringList logged;
    const auto before = qInstallMessageHandler([](QtMsgType, const QMessageLogContext &, const QString &text) { logged << text; });
    const auto a = add(*screen);
    const struct
    {
        const char *format;
        int position;
    } cases[] = {{"", 0}, {"X:[a]", 0}, {"[a", 2}, {"[a]-", 4}, {"[a]-(5-|", 6}, {"[a]-5[a]", 5}, {"|-5-|", 5}, {"|[a]|[a]", 5},
                 {"[a][b]", 3}, {"[a(size)]", 3}, {"[a]--5.5.5-|", 10}, {"H:[](5)", 3}};
    for (const auto &[format, position] : cases) {
        logged.clear();
        EXPECT_TRUE(constraintsWithVisualFormat(format, 0, {}, {{"a", a}}).empty()) << format;
        ASSERT_EQ(logged.size(), 1) << format;
        EXPECT_EQ(logged.front().section('\n', -1).size(), position + 1) << logged.front().toStdString();
    }
    qInstallMessageHandler(before);
}
