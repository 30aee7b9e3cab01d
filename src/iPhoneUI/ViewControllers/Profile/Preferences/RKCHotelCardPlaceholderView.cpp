/*
 * Draws a mock hotel card: a picture, dots and grey bars as placeholders, with one real text among
 * them. The shapes sit in a container of their own, so the shimmer, a moving mask on that
 * container, leaves the text alone. Frames are computed by hand in layoutSubviews(), which also
 * rebuilds the mask for the new size. Changing the text asks for a new layout pass, while changing
 * the shimmer works at once.
 */
#include "iPhoneUI/ViewControllers/Profile/Preferences/RKCHotelCardPlaceholderView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Layers/Animation/CAAnimation.h"
#include "Platform/Layers/CAGradientLayer.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Text/TagStyles.h"
#include "UI/DesignSystem/Text/TextMeasurement.h"

// Joins an icon and a translated sentence with 100 filled in as the percentage. The words are
// raised by 3 to sit well beside the larger icon, and the part marked "b" is set in the medium
// font.
static AttributedString perfectMatchText()
{
    constexpr double offset = 3;
    AttributedString text("ricon-p2gtick", {.font = resvanaFontWithSize(18), .color = resvanaGrayColor01()});
    text.append(attributedStringWithString(
        u' ' + translatedStringForTag("ios_sr_percent_match_for_you", 100),
        {{"", {.font = resvanaBody(), .color = resvanaGrayColor01(), .baselineOffset = offset}},
         {"b", {.font = resvanaBodyMedium(), .baselineOffset = offset}}}));
    return text;
}

RKCHotelCardPlaceholderView::RKCHotelCardPlaceholderView()
    : shapes_(std::make_shared<UIView>()), picture_(std::make_shared<UIImageView>()),
      priceBar_(std::make_shared<UIView>()), firstBar_(std::make_shared<UIView>()),
      secondBar_(std::make_shared<UIView>()), labelRealText_(std::make_shared<UILabel>())
{
    constexpr int numberOfDots = 4;
    constexpr double dotRadius = 4, borderWidth = 0.55;
    setBackgroundColor(Qt::white);
    layer()->setBorderColor(resvanaGrayColor03());
    layer()->setBorderWidth(borderWidth);
    picture_->setContentMode(UIViewContentMode::ScaleAspectFill);
    // An image that fills its frame while keeping its proportions can stick out, so the excess is
    // cut off.
    picture_->setClipsToBounds(true);
    picture_->setIsAccessibilityElement(false);
    picture_->setBackgroundColor(resvanaGrayColor04());
    shapes_->addSubview(picture_);
    for (int i = 0; i < numberOfDots; ++i) {
        dots_.push_back(std::make_shared<UIView>());
        dots_.back()->setBackgroundColor(resvanaGrayColor04());
        dots_.back()->layer()->setCornerRadius(dotRadius);
        shapes_->addSubview(dots_.back());
    }
    for (const auto &bar : {priceBar_, firstBar_, secondBar_}) {
        bar->setBackgroundColor(resvanaGrayColor05());
        shapes_->addSubview(bar);
    }
    labelRealText_->setNumberOfLines(2);
    // The label is a sibling of the shapes, not a child, which keeps it outside the shimmer's
    // mask.
    addSubview(shapes_);
    addSubview(labelRealText_);
    setShowPlaceholderImage(true);
    setText(perfectMatchText());
}

// Without the image, the picture's grey background remains as a plain block.
void RKCHotelCardPlaceholderView::setShowPlaceholderImage(bool shows)
{
    showPlaceholderImage_ = shows;
    picture_->setImage(shows ? UIImage::named("buildings_placeholder_card") : UIImage());
}

void RKCHotelCardPlaceholderView::setText(const AttributedString &text)
{
    labelRealText_->setAttributedText(text);
    // The label's frame is derived from the size of its text, so new text needs a new layout.
    setNeedsLayout();
}

void RKCHotelCardPlaceholderView::layoutSubviews()
{
    constexpr double margin = 9, dot = 8, dotGap = 3, bar = 7, priceWidth = 136.0 / 3, textStart = 92;
    const double width = bounds().width(), height = bounds().height();
    shapes_->setFrame(bounds());
    // The height leaves 9 above and 10 below.
    picture_->setFrame(inReadingDirection({margin, margin, 76, height - 19}));
    // Dots are placed from the trailing edge inwards. At a width of 300 the first starts at 282
    // and the second at 271, which leaves the gap of 3 between them.
    for (size_t i = 0; i < dots_.size(); ++i)
        dots_[i]->setFrame(
            inReadingDirection({width - 10 - dot * double(i + 1) - dotGap * double(i), margin, dot, dot}));
    // Starting 16 above the bottom and being 7 high, the bar ends 9 above it, the same as the
    // margin.
    priceBar_->setFrame(inReadingDirection({width - margin - priceWidth, height - 16, priceWidth, bar}));
    firstBar_->setFrame(inReadingDirection({textStart, margin, 136, bar}));
    secondBar_->setFrame(inReadingDirection({textStart, 23, 68, bar}));
    // Room for two lines, matching the label's limit, and 8 to spare for the raised words and the
    // larger icon.
    const double textHeight = 2 * resvanaBody().lineHeight() + 8;
    const QSizeF text =
        sizeConstrainedToSize(labelRealText_->attributedText(), {width - textStart - margin, textHeight});
    labelRealText_->setFrame(inReadingDirection({textStart, 37, text.width(), text.height()}));
    // The mask's frame and the path of its animation depend on the bounds, so both would be wrong
    // after a change of size.
    updateShimmer();
}

void RKCHotelCardPlaceholderView::setShimmeringEffect(bool shimmers)
{
    shimmeringEffect_ = shimmers;
    updateShimmer();
}

// Builds a fresh mask each time, which means that a layout pass restarts the sweep.
void RKCHotelCardPlaceholderView::updateShimmer()
{
    if (!shimmeringEffect_)
        return shapes_->layer()->setMask(nullptr);
    const double width = bounds().width(), height = bounds().height();
    // A mask uses opacity alone: the shapes show at about half strength and reach full strength
    // where the bright band passes.
    const QVariant dim = QColor(0, 0, 0, 128), bright = QColor(Qt::black);
    const auto highlight = std::make_shared<CAGradientLayer>();
    highlight->setColors({dim, bright, dim});
    highlight->setLocations({0.4, 0.5, 0.6});
    highlight->setStartPoint({0, 0.5});
    highlight->setEndPoint({1, 0.5});
    // Three times as wide as the view, so that the mask covers the shapes at both ends of the
    // sweep. With a width of 300 it spans 900, and its band, from 0.4 to 0.6, is 180 wide.
    highlight->setFrame({-width, 0, 3 * width, height});
    shapes_->layer()->setMask(highlight);
    // Moves the middle of the mask, where the band is brightest. At a width of 300 it goes from
    // -150 to 450, so the band starts and ends outside the view and the jump back isn't seen.
    CABasicAnimation sweep("position.x", -width / 2, 3 * width / 2);
    sweep.duration = 1.5;
    sweep.repeatCount = std::numeric_limits<double>::infinity();
    highlight->addAnimation(sweep, "sweep");
}
