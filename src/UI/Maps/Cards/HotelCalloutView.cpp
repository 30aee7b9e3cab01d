/*
 * Measures and lays out a compact callout whose texts may wrap. One measuring step,
 * sizesForWidth(), serves both sizeThatFits() and layoutSubviews(), so they share the same rules.
 * The title and subtitle are placed from the top, and the rating and price from the bottom.
 */
#include "UI/Maps/Cards/HotelCalloutView.h"

#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/FrameArithmetic.h"

static constexpr double infoButtonSide = 18;
// 18 for the button and a gap of 8 keep 26 points free beside the title.
static constexpr double infoButtonRoom = infoButtonSide + 8;

struct HotelCalloutView::Sizes
{
    QSizeF title, subtitle, price, nightCount, rating, stars;

    double height() const
    {
        // The rating, the stars and the price above its night count share the bottom row, so the
        // tallest of them counts. Heights of 24 and 20 above a row of 26, 15 and 24 + 18 give 86.
        return title.height() + subtitle.height()
            + std::max({rating.height(), stars.height(), price.height() + nightCount.height()});
    }
};

HotelCalloutView::HotelCalloutView()
    : titleLabel(std::make_shared<UILabel>()), subtitleLabel(std::make_shared<UILabel>()),
      priceLabel(std::make_shared<UILabel>()), nightCountLabel(std::make_shared<UILabel>()),
      ratingLabel(std::make_shared<UILabel>()), ratingView(std::make_shared<RZRatingIconView>()),
      infoButton(std::make_shared<UIButton>(UIButtonType::DetailDisclosure))
{
    for (const auto &label : {titleLabel, subtitleLabel, ratingLabel, priceLabel, nightCountLabel}) {
        label->setFont(label == titleLabel || label == priceLabel ? resvanaHeader2() : resvanaBody());
        // Zero means no limit on the number of lines.
        label->setNumberOfLines(0);
        addSubview(label);
    }
    ratingLabel->setTextAlignment(TextAlignment::Center);
    addSubview(ratingView);
    addSubview(infoButton);
}

HotelCalloutView::Sizes HotelCalloutView::sizesForWidth(double width) const
{
    const QSizeF room(width, std::numeric_limits<double>::max());
    // An empty rating measures zero, without the padding of 16 by 6, so it leaves no gap before
    // the stars.
    return {.title = titleLabel->sizeThatFits(room - QSizeF(infoButtonRoom, 0)),
            .subtitle = subtitleLabel->sizeThatFits(room),
            .price = priceLabel->sizeThatFits(room),
            .nightCount = nightCountLabel->sizeThatFits(room),
            .rating = ratingLabel->text().isEmpty() ? QSizeF(0, 0) : ratingLabel->sizeThatFits(room) + QSizeF(16, 6),
            .stars = ratingView->sizeThatFits(room)};
}

QSizeF HotelCalloutView::sizeThatFits(const QSizeF &size) const
{
    const double widest = std::min(size.width(), 365.0);
    const Sizes sizes = sizesForWidth(widest);
    // At least 300 wide, but never wider than the offer or 365. A title of 310 wants 336, and an
    // offer of 320 reduces that to 320.
    const double wanted = std::max({sizes.title.width() + infoButtonRoom, sizes.subtitle.width(), 300.0});
    return {std::min(wanted, widest), sizes.height()};
}

void HotelCalloutView::layoutSubviews()
{
    const double fullWidth = bounds().width();
    const Sizes sizes = sizesForWidth(fullWidth);
    const auto endingAt = [](double x, double bottomEdge, const QSizeF &size) {
        return QRectF({x, bottomEdge - size.height()}, size);
    };
    // Frames are written for left to right, and setLeading() then applies the left value as the
    // distance from the leading edge.
    const auto place = [](UIView &view, const QRectF &leftToRightFrame) {
        view.setFrame(leftToRightFrame);
        setLeading(view, leftToRightFrame.left());
    };
    place(*infoButton, {fullWidth - infoButtonSide, 0, infoButtonSide, infoButtonSide});
    place(*titleLabel, {{0, 0}, sizes.title});
    place(*subtitleLabel, {{0, sizes.title.height()}, sizes.subtitle});
    place(*ratingLabel, endingAt(0, sizes.height(), sizes.rating));
    place(*ratingView, endingAt(sizes.rating.width(), sizes.height(), sizes.stars));
    place(*nightCountLabel, endingAt(fullWidth - sizes.nightCount.width(), sizes.height(), sizes.nightCount));
    // Sits on top of the night count, so that label must already have its frame.
    place(*priceLabel, endingAt(fullWidth - sizes.price.width(), nightCountLabel->frame().top(), sizes.price));
}
