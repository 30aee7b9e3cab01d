/*
 * Checks how a label measures, wraps, shrinks, colours and aligns its text. Sizes are compared
 * with the intrinsic size, sizeThatFits or a TextLayout of the same text, and drawing is checked
 * by rendering the label and looking for its ink. Rendering is at two pixels per point, so
 * positions taken from the picture are twice those in the label. Screen scale, text size, language
 * and reading direction are shared settings, which the tests change while labels already exist.
 */
#include "ControlsFixture.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Text/FontBook.h"
#include "Platform/Text/UIContentSizeCategory.h"
#include "Platform/Views/UIScreen.h"

namespace {

using UILabelTests = ControlsFixture;

const QString sentence = "Breakfast is served in the garden from seven to eleven";

class InsetLabel : public UILabel
{
public:
    QRectF textRectForBounds(const QRectF &bounds, int numberOfLines) const override
    {
        // Measures the text in the smaller rectangle and then grows the answer by the same
        // amounts. The insets must match those in drawTextInRect, or the text would be drawn in a
        // space other than the one measured for it.
        return inset(UILabel::textRectForBounds(inset(bounds, 10, 5), numberOfLines), -10, -5);
    }
    void drawTextInRect(QPainter &painter, const QRectF &rect) override
    {
        UILabel::drawTextInRect(painter, inset(rect, 10, 5));
    }
};

// Returns the smallest rectangle around all pixels that are more than half opaque, which leaves
// out the faint edges of smoothed glyphs. The result is in pixels, two for each point, and is
// empty if nothing was drawn.
QRect inkOf(const UIView &view)
{
    const QImage picture = view.picture(2);
    QRect ink;
    for (int y = 0; y < picture.height(); ++y) {
        for (int x = 0; x < picture.width(); ++x) {
            if (qAlpha(picture.pixel(x, y)) > 128)
                ink |= QRect(x, y, 1, 1);
        }
    }
    return ink;
}

// Glyph edges are partly transparent, so the most opaque pixel is taken as the one that shows the
// text colour.
QColor colorOf(const UIView &view)
{
    const QImage picture = view.picture(2);
    QRgb strongest = 0;
    for (int y = 0; y < picture.height(); ++y) {
        for (int x = 0; x < picture.width(); ++x)
            strongest = std::max(strongest, picture.pixel(x, y), [](QRgb a, QRgb b) { return qAlpha(a) < qAlpha(b); });
    }
    return QColor::fromRgba(strongest);
}

} // namespace

TEST_F(UILabelTests, HeightFollowsConstrainedWidth)
{
    const auto label = add<UILabel>({});
    label->setTranslatesAutoresizingMaskIntoConstraints(false);
    label->setText(sentence);
    activate({label->leading() == window->leading(), label->top() == window->top(), label->width() <= 150});
    window->layoutIfNeeded();
    const double lineHeight = label->bounds().height();
    EXPECT_NEAR(label->bounds().width(), 150, 0.5);

    label->setNumberOfLines(0);
    window->layoutIfNeeded();
    // At 150 points the sentence breaks into four lines; with no limit on the number of lines the
    // label takes them all.
    EXPECT_NEAR(label->bounds().height(), 4 * lineHeight, 2);
    label->setNumberOfLines(2);
    window->layoutIfNeeded();
    EXPECT_NEAR(label->bounds().height(), 2 * lineHeight, 1);
    // Two is a maximum, not a fixed height: a short text goes back to one line and its own width.
    label->setText("Short");
    window->layoutIfNeeded();
    EXPECT_EQ(label->bounds().height(), lineHeight);
    EXPECT_LT(label->bounds().width(), 60);
}

TEST_F(UILabelTests, FitsThousandsOfLines)
{
    UILabel label;
    label.setFont(UIFont::systemFont(1000));
    label.setNumberOfLines(0);
    // At this font size the lines add up to a height in the order of two million points, so any
    // upper bound used in measuring would cut some of them off.
    label.setText(QStringList(2000, "a").join('\n'));
    const TextLayout layout(label.text(), label.font());
    EXPECT_EQ(layout.numberOfLines(), 2000);
    // An empty size sets no limit, so the answer is the whole layout rounded to the pixels of the
    // screen.
    EXPECT_EQ(label.sizeThatFits({}), layout.pixelAlignedSize(UIScreen::main().scale()));
}

TEST_F(UILabelTests, SizeIncludesPadding)
{
    UILabel plain;
    InsetLabel inset;
    for (UILabel *label : std::initializer_list<UILabel *>{&plain, &inset}) {
        label->setText(sentence);
        label->setNumberOfLines(0);
    }
    EXPECT_EQ(inset.intrinsicContentSize(), plain.intrinsicContentSize() + QSizeF(20, 10));
    // Of the 170 points 20 are padding, so both labels wrap at 150 and differ only by the 5 points
    // above and below.
    EXPECT_EQ(inset.sizeThatFits({170, 0}).height(), plain.sizeThatFits({150, 0}).height() + 10);
    inset.sizeToFit();
    plain.sizeToFit();
    // The padding of 10 and 5 points is 20 and 10 pixels in the picture.
    EXPECT_EQ(inkOf(inset), inkOf(plain).translated(20, 10));
}

TEST_F(UILabelTests, LastSetAttributeAppliesToWholeText)
{
    UILabel label;
    label.setAttributedText({sentence, {.font = UIFont::systemFont(30), .color = QColor(Qt::red)}});
    label.sizeToFit();
    EXPECT_EQ(colorOf(label), QColor(Qt::red));
    // A colour or font set after the attributed text replaces the one inside it over the whole
    // text.
    label.setTextColor(Qt::blue);
    EXPECT_EQ(colorOf(label), QColor(Qt::blue));
    const double large = label.intrinsicContentSize().width();
    label.setFont(UIFont::systemFont(15));
    // Half the font size should give about half the width; the tolerance is a twentieth of the
    // large width.
    EXPECT_NEAR(label.intrinsicContentSize().width(), large / 2, large / 20);

    label.setAttributedText({sentence, {.color = QColor(Qt::red)}});
    label.setHighlightedTextColor(Qt::white);
    // The highlight colour covers the text's own colour only while it lasts, so the red must still
    // be there afterwards.
    label.setHighlighted(true);
    EXPECT_EQ(colorOf(label), QColor(Qt::white));
    label.setHighlighted(false);
    EXPECT_EQ(colorOf(label), QColor(Qt::red));
    // Plain text takes the colour last set on the label itself, blue, and not the red of the
    // attributed text it replaces.
    label.setText("Plain");
    EXPECT_EQ(colorOf(label), QColor(Qt::blue));
}

TEST_F(UILabelTests, AShrunkLineStaysOnTheBaseline)
{
    UILabel label({0, 0, 100, 40});
    label.setText("HHHH");
    // The letter H has no part below the baseline, so the lowest ink marks the baseline.
    const int baseline = inkOf(label).bottom();
    label.setText("HHHHHHHHHHHHHHHH");
    label.setMinimumScaleFactor(0.3);
    EXPECT_LE(std::abs(inkOf(label).bottom() - baseline), 1);
    // The label is 100 points wide, which is 200 pixels here.
    EXPECT_LE(inkOf(label).right(), 200);
}

TEST_F(UILabelTests, FitsItsTextInEachTextSize)
{
    const auto label = add<UILabel>({});
    label->setFont(UIFont::preferredFont(UIFontTextStyle::Body));
    label->setNumberOfLines(0);
    label->setText("v 1.0");
    label->sizeToFit();
    const QSizeF usual = label->bounds().size();
    // The label has no constraints and sizeToFit ran only once, so the label must adjust its own
    // bounds when the text size changes. Large comes last because it has to give the size measured
    // at the start.
    for (const auto size : {UIContentSizeCategory::AccessibilityExtraExtraExtraLarge, UIContentSizeCategory::ExtraSmall,
                            UIContentSizeCategory::Large}) {
        setPreferredContentSizeCategory(size);
        window->layoutIfNeeded();
        EXPECT_EQ(label->bounds().size(), label->sizeThatFits({}));
    }
    EXPECT_EQ(label->bounds().size(), usual);
}

TEST_F(UILabelTests, PunctuationFollowsTheLanguage)
{
    const auto label = add<UILabel>({0, 0, 100, 30});
    // Simplified Chinese fonts place this full-width comma at the left of its square and
    // traditional ones in the middle, so the ink shows which glyph was chosen.
    label->setText("，");
    const auto placeIn = [&](const char *language) {
        FontBook::setLanguage(language);
        UIApplication::languageChanged();
        return inkOf(*label).left();
    };
    const int simplified = placeIn("zh-Hans");
    EXPECT_GT(placeIn("zh-Hant"), simplified);
    // Going back must give the first position again, so nothing remembered from the other language
    // may be used.
    EXPECT_EQ(placeIn("zh-Hans"), simplified);
    // The language is shared by all labels, so it must not stay Chinese for later tests.
    placeIn("en");
}

TEST_F(UILabelTests, AlignsToLeadingEdge)
{
    const auto label = add<UILabel>({0, 0, 200, 30});
    label->setText("Hotel");
    EXPECT_LT(inkOf(*label).left(), 10);
    application.readsRightToLeft = true;
    // The label is 400 pixels wide in the picture, so the same text now ends near its right edge.
    EXPECT_GT(inkOf(*label).right(), 390);
}

TEST_F(UILabelTests, FitsItsTextAtEachScreenScale)
{
    // One view stays in the window while the scale changes. The other is taken out before and put
    // back afterwards, so its labels meet the new scale only on their return.
    const auto visible = add<UIView>(window->bounds()), covered = add<UIView>(window->bounds());
    std::vector<std::shared_ptr<UILabel>> labels;
    for (const auto &screen : {visible, covered}) {
        for (int length = 1; length < 30; ++length) {
            const auto &label = labels.emplace_back(std::make_shared<UILabel>());
            label->setTranslatesAutoresizingMaskIntoConstraints(false);
            label->setText(sentence.left(length));
            screen->addSubview(label);
            // An offset of 10.3 points falls between pixels, for example at 12.875 for a scale of
            // 1.25, so the frames really have to be rounded.
            activate({label->left() == screen->left() + 10.3, label->top() == screen->top()});
        }
    }
    window->layoutIfNeeded();
    for (const double scale : {1.25, 1.0, 1.5}) {
        covered->removeFromSuperview();
        UIScreen::main().resize(window->bounds().size(), scale);
        window->addSubview(covered);
        visible->setNeedsLayout();
        window->layoutIfNeeded();
        for (const auto &label : labels) {
            // Rounding to pixels may widen a label, but never make it narrower than its text.
            EXPECT_GE(label->bounds().width(), TextLayout(label->text(), label->font()).size().width())
                << label->text().toStdString() << " at " << scale;
        }
    }
}

TEST_F(UILabelTests, ShowsWholeTextIfLessThanAPixelIsMissing)
{
    UIScreen::main().resize(window->bounds().size(), 1.25);
    const double pixel = 1 / UIScreen::main().scale();
    for (const int numberOfLines : {1, 0}) {
        UILabel label;
        label.setText(sentence);
        label.setNumberOfLines(numberOfLines);
        const QSizeF size = label.sizeThatFits({150, 0});
        const auto inkWithout = [&](double pixels) {
            // A pixel is 0.8 points here. Taking away 0.9 pixels, or 0.72 points, must leave the
            // picture as it was, while 3 pixels, or 2.4 points, must change it, whether the label
            // has one line or wraps.
            label.setFrame({QPointF(), size - QSizeF(pixels * pixel, 0)});
            return inkOf(label);
        };
        const QRect whole = inkWithout(0);
        EXPECT_EQ(inkWithout(0.9), whole) << numberOfLines;
        EXPECT_NE(inkWithout(3), whole) << numberOfLines;
    }
}
