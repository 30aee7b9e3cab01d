/*
 * Fills the card and lays it out in two separate passes. showDetails hands the hotel to the parts,
 * decides which are hidden and asks for a new layout; arrange later relies on those hidden states
 * and on noCCHeight_. The texts run down a column beside the photo and the price follows below
 * them, each step starting from the bottom that the previous one returned. showPhoto stands apart,
 * so a card can be measured without loading an image.
 */
#include "iPadUI/Results/Cells/RKHotelSearchCardView.h"

#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Properties/NoCCForTonightView.h"
#include "UI/DesignSystem/Properties/RZSaleTagView.h"
#include "UI/DesignSystem/Properties/SmallHotelReviewScoreView.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Images/URLImageView.h"
#include "iPadUI/Results/Cells/HotelCellParts.h"
#include "iPadUI/Results/Cells/HotelDataView.h"
#include "iPadUI/Results/Cells/SoldoutVeil.h"
#include "iPadUI/Results/Cells/TopFacilitiesView.h"
#include "iPhoneUI/ViewControllers/Results/Card/OfferTexts.h"
#include "iPhoneUI/ViewControllers/Results/Card/UrgencyTexts.h"

// The photo fits in front of the texts: 99 less a padding of 5 on each side leaves 89 for it.
static constexpr double cardPadding = 5, textStart = 99, textEndMargin = 10;

RKHotelSearchCardView::RKHotelSearchCardView()
    : hotelImage_(makeHotelPhotoView()), favoriteRibbon_(makeFavoriteRibbon()), bottomBar_(std::make_shared<UIView>()),
      hotelDataView_(std::make_shared<HotelDataView>()),
      reviewScoreView_(std::make_shared<SmallHotelReviewScoreView>()),
      topFacilitiesView_(std::make_shared<TopFacilitiesView>()),
      noCCForTonightView_(std::make_shared<NoCCForTonightView>()),
      recommendedForGroupLabel_(styledLabel(resvanaBody(), resvanaGreenColor(), 0)),
      priceLabel_(std::make_shared<UILabel>()), saleTagView_(std::make_shared<RZSaleTagView>()),
      soldoutVeil_(std::make_shared<SoldoutVeil>())
{
    setClipsToBounds(true);
    layer()->setBorderWidth(1);
    layer()->setBorderColor(resvanaGrayColor03());
    bottomBar_->setBackgroundColor(resvanaNavyBlueColor05());
    // Later views lie above earlier ones: the ribbon has to follow the photo, and the veil comes
    // last to cover the whole card.
    addSubviews({hotelDataView_, reviewScoreView_, topFacilitiesView_, noCCForTonightView_, recommendedForGroupLabel_,
                 bottomBar_, priceLabel_, saleTagView_, hotelImage_, favoriteRibbon_, soldoutVeil_});
}

void RKHotelSearchCardView::showDetails(const Hotel &hotel, int number, bool isSelected)
{
    setBackgroundColor(isSelected ? resvanaNavyBlueColor03() : Qt::white);
    hotelDataView_->setHotel(hotel, number, isSelected);
    // Also decides how wide the texts are, as arrangeTexts keeps the score's area free only while
    // the score is visible.
    reviewScoreView_->setHidden(!hasEnoughReviews(hotel));
    reviewScoreView_->setHotel(hotel);
    reviewScoreView_->invertColors(isSelected);
    topFacilitiesView_->setHotel(hotel);
    topFacilitiesView_->setInvertColors(isSelected);
    soldoutVeil_->setHotel(hotel);
    showOffer(hotel, isSelected);
    setNeedsLayout();
}

void RKHotelSearchCardView::showOffer(const Hotel &hotel, bool isSelected)
{
    // Three outcomes: Needed hides the note, NeverNeeded shows the extended one, and any other
    // rule shows the ordinary one.
    const CreditCardRule rule = creditCardRuleForHotel(hotel);
    const bool isExtended = rule == CreditCardRule::NeverNeeded;
    noCCForTonightView_->setHidden(rule == CreditCardRule::Needed);
    noCCForTonightView_->setExtended(isExtended);
    // Remembered for arrangeTexts, which gives the note this height instead of measuring it.
    noCCHeight_ = isExtended ? NoCCForTonightView::maxNoCCDayBeforeViewHeight : NoCCForTonightView::maxNoCCViewHeight;

    // Only the characters are taken, so the label's own green applies unless the card is selected.
    showText(*recommendedForGroupLabel_, groupSearchRecommendationForHotel(hotel).string(), isSelected);
    // Has to come before the next lines: the bar and the sale tag follow the price label's hidden
    // state, which showText sets here.
    showText(*priceLabel_, cardPriceText(hotel), isSelected);
    bottomBar_->setHidden(priceLabel_->isHidden());
    saleTagView_->setHidden(priceLabel_->isHidden() || !shouldShowSaleTag(hotel));
    saleTagView_->setSalePercents(int(hotel.rackRatePercentage));
}

void RKHotelSearchCardView::showPhoto(const Hotel &hotel)
{
    showHotelPhoto(*hotelImage_, hotel);
}

QSizeF RKHotelSearchCardView::arrange(const FrameLayout &layout) const
{
    // The photo and the text column are independent, so the lower of the two ends sets the height.
    // With the photo ending at 94 and the price at 120, the card is 125 high.
    const double bottom = std::max(arrangePhoto(layout), arrangePrice(layout, arrangeTexts(layout)));
    const QSizeF size(layout.width(), bottom + cardPadding);
    // Placed last because it needs the finished size of the card.
    layout.place(*soldoutVeil_, {QPointF(), size});
    return size;
}

double RKHotelSearchCardView::arrangePhoto(const FrameLayout &layout) const
{
    // A quarter of the width, up to 89: a card 320 wide gets a photo of 80, and from 356 upwards
    // it stays at 89.
    const double side = std::min(layout.width() / 4, textStart - 2 * cardPadding);
    const QRectF photo(cardPadding, cardPadding, side, side);
    const QSizeF ribbon = FrameLayout::fittingSize(*favoriteRibbon_);
    layout.place(*hotelImage_, photo);
    layout.place(*favoriteRibbon_, {{photo.right() - ribbon.width(), photo.top()}, ribbon});
    return photo.bottom();
}

double RKHotelSearchCardView::arrangeTexts(const FrameLayout &layout) const
{
    constexpr double gap = 5;
    // On a card 600 wide the score runs from 440 to 590. The end margin of the texts becomes 10 +
    // 160 = 170, so they stop at 430, 10 before the score.
    const QRectF score(layout.width() - 160, 10, 150, 50);
    const bool hasScore = !reviewScoreView_->isHidden();
    layout.place(*reviewScoreView_, score);
    double y = layout.stack(*hotelDataView_, 0, cardPadding, textStart,
                            textEndMargin + (hasScore ? layout.width() - score.left() : 0));
    // A short text must not pull the facilities up beside the score. The score ends at 60, so y is
    // at least 55, and the gap added next brings it back to 60.
    if (hasScore)
        y = std::max(y, score.bottom() - gap);
    y = layout.stack(*topFacilitiesView_, y, gap, textStart, textEndMargin);
    // The note follows without a gap of its own. When hidden it leaves y unchanged.
    if (!noCCForTonightView_->isHidden()) {
        layout.place(*noCCForTonightView_, {textStart, y, layout.width() - textStart - textEndMargin, noCCHeight_});
        y += noCCHeight_;
    }
    return layout.stack(*recommendedForGroupLabel_, y, gap, textStart, textEndMargin);
}

double RKHotelSearchCardView::arrangePrice(const FrameLayout &layout, double top) const
{
    constexpr double gap = 6;
    // The bar and the tag are hidden along with the price, so the card ends where the texts do.
    if (priceLabel_->isHidden())
        return top;
    layout.place(*bottomBar_, {textStart, top + gap, layout.width() - textStart, 1});
    double y = top + gap;
    // The tag comes above the price, both aligned to the end margin. With top = 100 the line is at
    // 106, a tag 20 high runs from 112 to 132 and the price starts at 138; without the tag the
    // price starts at 112.
    for (UIView *view : std::initializer_list<UIView *>{saleTagView_.get(), priceLabel_.get()}) {
        if (view->isHidden())
            continue;
        const QSizeF size = FrameLayout::fittingSize(*view, layout.width() - textStart);
        layout.place(*view, {{layout.width() - textEndMargin - size.width(), y + gap}, size});
        y += gap + size.height();
    }
    return y;
}
