/*
 * Checks labels, icons and shapes of the design system: their measured sizes, their frames after
 * layout, their drawn pixels, and how they react to taps, to passing time and to a change of
 * language. Views are laid out before their frames are read, because setters alone needn't move
 * anything. Language, pasteboard, edit menu and screen are reached through static functions and
 * not through the view under test, so a test that depends on one of them sets it first.
 */
#include "Core/Localization/ResvanaI18N.h"
#include "Platform/Controls/ControlsFixture.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Layers/CAShapeLayer.h"
#include "Platform/TextInput/Editing/UIMenuController.h"
#include "Platform/TextInput/Editing/UIPasteboard.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/Buttons/RZCircularButtonBadgeLabel.h"
#include "UI/DesignSystem/Icons/IconDescriptionView.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Icons/RZCachedIcon.h"
#include "UI/DesignSystem/Icons/RZRatingIconView.h"
#include "UI/DesignSystem/Labels/CopyLabel.h"
#include "UI/DesignSystem/Labels/LabelMeasuring.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/RZExpandingTextWithTitleView.h"
#include "UI/DesignSystem/Labels/RZGradientLabelViewWithArrow.h"
#include "UI/DesignSystem/Labels/RZInsetLabel.h"
#include "UI/DesignSystem/Labels/RZPaddedRoundedLabel.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Shapes/RZAnimatedGradientView.h"
#include "UI/DesignSystem/Shapes/RZSeparatorView.h"

namespace {

using LabelsTests = ControlsFixture;

} // namespace

TEST_F(LabelsTests, InsetsCountTowardsIntrinsicSize)
{
    UILabel plain;
    plain.setText("Late deal");
    const QSizeF text = plain.intrinsicContentSize();

    RZInsetLabel inset;
    inset.setText("Late deal");
    inset.setTextInsets({4, 8, 4, 8});
    // The insets of 8 on both sides add 16 to the width, those of 4 above and below add 8 to the
    // height.
    EXPECT_EQ(inset.intrinsicContentSize(), text + QSizeF(16, 8));

    RZPaddedRoundedLabel padded;
    padded.setText("Late deal");
    const QSizeF rounded = padded.intrinsicContentSize();
    padded.setRelativePadding({0.5, -1});
    // The padding is a share of the size: 0.5 makes the width 1.5 times what it was. The negative
    // value leaves the height as it was instead of shrinking it.
    EXPECT_EQ(padded.intrinsicContentSize(), QSizeF(rounded.width() * 1.5, rounded.height()));

    RZCircularButtonBadgeLabel badge;
    badge.setText("1");
    // A single digit gives a badge as wide as it is high, which can be drawn as a circle. Only
    // longer text makes it wider than high.
    EXPECT_EQ(badge.intrinsicContentSize().width(), badge.intrinsicContentSize().height());
    badge.setText("120");
    EXPECT_GT(badge.intrinsicContentSize().width(), badge.intrinsicContentSize().height());
}

TEST_F(LabelsTests, TapOpensCopyMenu)
{
    const auto label = add<CopyLabel>({10, 200, 200, 30});
    UIPasteboard::general().setString("before");
    // The label has no text yet, so copying must not overwrite the pasteboard with an empty
    // string.
    label->copy();
    EXPECT_EQ(UIPasteboard::general().string(), "before");
    int taps = 0;
    label->setText("Hotel Sol");
    label->setTapHandler([&] { ++taps; });
    tap({50, 215});
    EXPECT_EQ(taps, 1);
    EXPECT_TRUE(label->isFirstResponder() && label->isHighlighted() && UIMenuController::shared().isMenuVisible());
    label->performAction(UIEditAction::Copy);
    EXPECT_EQ(UIPasteboard::general().string(), "Hotel Sol");
    // Hiding the menu is what ends the highlight; nothing is called on the label itself.
    UIMenuController::shared().setMenuVisible(false);
    EXPECT_FALSE(label->isHighlighted());

    label->setAllowsTextSelection(true); // a second time
    // Switching selection on again must not install the recognizers twice, or one tap would be
    // handled more than once.
    EXPECT_EQ(label->gestureRecognizers().size(), 2);
    // This recognizer comes from outside the label, yet switching selection off removes it as
    // well.
    label->addGestureRecognizer(std::make_shared<UITapGestureRecognizer>());
    label->setAllowsTextSelection(false);
    EXPECT_TRUE(label->gestureRecognizers().empty());
}

TEST_F(LabelsTests, ArrowIsDrawnOutsideItsEdge)
{
    const auto view = add<RZGradientLabelViewWithArrow>({0, 50, 100, 40});
    // The arrow starts at the bottom edge, y = 40, and is centred on the width: 50 - 12 = 38 to 50
    // + 12 = 62. It lies wholly outside the bounds.
    EXPECT_EQ(view->arrowLayer()->path().boundingRect(), QRectF(38, 40, 24, 12));
    // The view begins at y = 50, so 97 in the window is 47 in the view: 7 below its bottom edge,
    // which shows that the arrow isn't clipped.
    EXPECT_EQ(window->picture(1).pixelColor(50, 97), resvanaYellowColor());
    view->setDirection(RZArrowDirection::Left);
    view->layoutIfNeeded();
    // On the left the arrow ends at x = 0 and is centred on the height: 20 - 12 = 8 to 20 + 12 =
    // 32.
    EXPECT_EQ(view->arrowLayer()->path().boundingRect(), QRectF(-12, 8, 12, 24));
}

TEST_F(LabelsTests, LongTextShowsFourLinesUntilExpanded)
{
    const auto view = add<RZExpandingTextWithTitleView>({0, 0, 200, 10});
    view->titleLabel()->setText("Sol");
    view->infoLabel()->setText(QString("By the sea, with a garden. ").repeated(20));
    EXPECT_EQ(view->showMore()->text(), QString());
    // The link gets its text from this call even though the value is false. Before it, the link is
    // empty.
    view->setExpanded(false);
    window->layoutIfNeeded();
    // Both heights are kept as numbers here, since the view changes its own height when it is
    // expanded.
    const double line = resvanaBody().lineHeight(), collapsed = view->bounds().height();
    EXPECT_NEAR(view->infoLabel()->bounds().height(), 4 * line, 2);
    EXPECT_EQ(view->showMore()->text(), "Learn more");
    EXPECT_NEAR(view->showMore()->frame().bottom(), collapsed - 7, 0.5);

    view->setExpanded(true);
    window->layoutIfNeeded();
    EXPECT_EQ(view->showMore()->text(), "Read less");
    EXPECT_GT(view->bounds().height(), collapsed + 4 * line);
    view->setHideTitle(true);
    view->layoutIfNeeded();
    // Without the title the text moves up to the same margin of 7 that the link keeps from the
    // bottom edge.
    EXPECT_NEAR(view->infoLabel()->frame().top(), 7, 0.5);
}

TEST_F(LabelsTests, ATextShrinksOrElseWraps)
{
    const auto label = add<UILabel>({0, 0, 100, 60});
    const auto fit = [&](const QString &text) {
        // The adjustment writes font and alignment into the label, so each text has to start from
        // 20 points again.
        label->setFont(UIFont::systemFont(20));
        label->setText(text);
        adjustToFitSingleLineWithMinFont(*label, UIFont::systemFont(12), 3, TextAlignment::Center, TextAlignment::Left);
    };
    fit("Breakfast incl.");
    EXPECT_EQ(label->textAlignment(), TextAlignment::Center);
    EXPECT_EQ(label->font().pointSize(), 20);
    EXPECT_EQ(expectedNumberOfLines(*label), 1);
    // Too long for 100 points even at the minimum size of 12. The label keeps that size, wraps,
    // and takes the second alignment instead of the first.
    fit("Breakfast is included in the price");
    EXPECT_EQ(label->textAlignment(), TextAlignment::Left);
    EXPECT_EQ(label->font().pointSize(), 12);
    EXPECT_GT(expectedNumberOfLines(*label), 1);
}

TEST_F(LabelsTests, FreeCancellationTagFitsItsTextInEveryLanguage)
{
    // A set drops duplicates, so five entries at the end prove that no two languages share a text,
    // as they would if a translation fell back to another language.
    QSet<QString> texts;
    for (const char *language : {"en", "de", "fr", "ja", "ar"}) {
        ResvanaI18N::setCurrentLanguageCode(LanguageCode(language));
        const auto tag = freeCancellationLabel();
        texts << tag->text();
        EXPECT_EQ(expectedNumberOfLines(*tag), 1) << language;
        EXPECT_GE(tag->bounds().width(), textSize(*tag).width() + 14) << language;
        EXPECT_GE(tag->bounds().height(), textSize(*tag).height() + 8) << language;
    }
    EXPECT_EQ(texts.size(), 5);
}

TEST_F(LabelsTests, IconIsRenderedOncePerAppearance)
{
    // Static because a member function of a local class can't use an automatic variable of the
    // enclosing function.
    static int drawn;
    drawn = 0;
    struct Icon : RZCachedIcon
    {
        explicit Icon(const QString &key) : key(key) {}
        QString cacheKey() const override { return key; }
        UIImage uncachedImage() const override
        {
            ++drawn;
            return iconImage("ricon-heart", 20, Qt::red);
        }
        QString key;
    };
    // Has the same keys as Icon but another type, to show that the cache tells classes apart even
    // if their keys are equal.
    struct OtherIcon : Icon
    {
        using Icon::Icon;
    };
    EXPECT_FALSE(Icon("a").image().isNull());
    EXPECT_EQ(Icon("a").string().length(), 1);
    EXPECT_EQ(drawn, 1);
    Icon("b").image();
    OtherIcon("a").image();
    // "a" was drawn once for both its image and its string, then "b" and the "a" of the other
    // class once each: 1 + 1 + 1.
    EXPECT_EQ(drawn, 3);
}

TEST_F(LabelsTests, IconPrecedesDescription)
{
    const auto view = add<IconDescriptionView>({0, 0, 300, 40});
    QImage image(20, 30, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::black);
    view->iconView()->setImage(image);
    view->descriptionLabel()->setText("Last reserved today");
    view->layoutIfNeeded();
    EXPECT_EQ(view->availableWidthForSize({300, 40}), 230);
    EXPECT_EQ(view->sizeThatFits({300, 1000}).height(), 40);
    EXPECT_EQ(view->iconView()->frame().right() + 10, view->descriptionLabel()->frame().left());

    view->setAlignment(IconDescriptionAlignment::Leading);
    view->layoutIfNeeded();
    // Leading puts the icon at the edge and centres it vertically: (40 - 30) / 2 = 5.
    EXPECT_EQ(view->iconView()->frame(), QRectF(0, 5, 20, 30));
    application.readsRightToLeft = true;
    // The direction belongs to the application, not to the view, so the view has to be marked
    // before layoutIfNeeded does anything. The icon is then mirrored to 300 - 20 = 280.
    view->setNeedsLayout();
    view->layoutIfNeeded();
    EXPECT_EQ(view->iconView()->frame(), QRectF(280, 5, 20, 30));
}

TEST_F(LabelsTests, ASeparatorIsOnePixelThin)
{
    // At a scale of 2 a pixel is half a point. The left inset of 15 points thus ends at pixel 30,
    // and the line fills row 0 but not row 1 of a view one point high.
    UIScreen::main().resize(window->bounds().size(), 2);
    const auto line = add<RZSeparatorView>({0, 0, 100, 1});
    line->setLineColor(Qt::black);
    line->setInset({0, 15, 0, 0});
    const QImage picture = line->picture(2);
    EXPECT_EQ(picture.pixelColor(29, 0).alpha(), 0);
    EXPECT_EQ(picture.pixelColor(30, 0).alpha(), 255);
    EXPECT_EQ(picture.pixelColor(30, 1).alpha(), 0);
}

TEST_F(LabelsTests, ARatingIsAsWideAsItsGlyphs)
{
    RZRatingIconView rating(3, 20);
    const double three = rating.bounds().width();
    rating.setRating(2, true);
    rating.setPreferred(true);
    // Two rating glyphs and the preferred icon take about as much room as three rating glyphs,
    // hence the tolerance.
    EXPECT_NEAR(rating.bounds().width(), three, 4);
    rating.setRating(0, false);
    rating.setPreferred(false);
    EXPECT_TRUE(rating.image().isNull());
}

TEST_F(LabelsTests, EachGradientAnimatesInItsOwnColours)
{
    const auto grey = add<RZAnimatedGradientView>({0, 0, 400, 20}, Qt::gray, Qt::white);
    const auto blue = add<RZAnimatedGradientView>({0, 30, 400, 20}, Qt::blue, Qt::yellow);
    // Skips the surface colour from both ends of row 10 and returns the middle of what is left. If
    // no band is visible, both indices meet in the last column: 399 for a width of 400, which the
    // waiting loop below rejects as being above 250.
    const auto middleOfBand = [](const UIView &view, const QColor &surface) {
        const QImage picture = view.picture(1);
        int first = 0, last = picture.width() - 1;
        while (first < last && picture.pixelColor(first, 10) == surface)
            ++first;
        while (first < last && picture.pixelColor(last, 10) == surface)
            --last;
        return (first + last) / 2;
    };
    // Both views get the same speed and size, so their bands must be at the same place and differ
    // only in colour.
    for (const auto &view : {grey, blue}) {
        view->setSpeed(50);
        view->setGradientSizePixels(40);
    }
    // Wait until the whole band is visible.
    while (middleOfBand(*blue, Qt::blue) < 40 || middleOfBand(*blue, Qt::blue) > 250)
        Clock::advance(0.5);
    const int before = middleOfBand(*blue, Qt::blue);
    EXPECT_NEAR(middleOfBand(*grey, QColor(Qt::gray)), before, 2);
    // The middle is at 250 at most before this step, so it ends by 350 and the band of 40 is still
    // wholly inside the 400 points.
    Clock::advance(1);
    EXPECT_NEAR(middleOfBand(*blue, Qt::blue), before + 100, 2);
}

TEST_F(LabelsTests, TranslationFollowsLanguageUntilOtherTextIsShown)
{
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("en"));
    const auto title = styledLabel("cancel"_tag, resvanaBody(), Qt::black);
    const auto button = std::make_shared<UIButton>();
    showTranslation(*button, "cancel");
    const auto status = styledLabel("cancel"_tag, resvanaBody(), Qt::black);
    // Setting a text directly cuts the link to the translation. Otherwise the next change of
    // language would overwrite it.
    status->setText("3 photos sent");

    ResvanaI18N::setCurrentLanguageCode(LanguageCode("de"));
    EXPECT_EQ(title->text(), "Abbrechen");
    EXPECT_EQ(button->title(), "Abbrechen");
    EXPECT_EQ(status->text(), "3 photos sent");
    // Going back shows that an update doesn't use up the link between label and translation.
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("en"));
    EXPECT_EQ(title->text(), "Cancel") << "the second change";
}
