/*
 * Wraps the card in a swipeable table row with margins around it. heightForHotel measures with a
 * separate card, and both it and layoutSubviews use cardInsets, so the measured height matches the
 * card's real frame. The selection has to be set before setHotel, which passes it straight to the
 * card.
 */
#include "iPadUI/Results/Cells/RKHotelSearchCardCell.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/UserData/LovedHotels.h"
#include "Core/Support/RuntimeCache.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "iPadUI/Results/Cells/RKHotelSearchCardView.h"

static constexpr UIEdgeInsets cardInsets{7, 10, 3, 10};

double RKHotelSearchCardCell::heightForHotel(const Hotel &hotel, int number, double tableWidth)
{
    // One card is kept in the cache and refilled for each measurement, which avoids building all
    // its views per row.
    const auto card = RuntimeCache::cacheForContext("RKHotelSearchCardCell")->objectForKey("measuringCard", [] {
        return std::make_shared<RKHotelSearchCardView>();
    });
    // Measured as not selected, since selection only affects colours. The photo isn't loaded.
    card->showDetails(hotel, number, false);
    // A table 700 wide leaves 680 for the card; a card 150 high then makes a row of 160.
    const double width = tableWidth - cardInsets.left - cardInsets.right;
    return cardInsets.top + card->sizeThatFits({width, 0}).height() + cardInsets.bottom;
}

RKHotelSearchCardCell::RKHotelSearchCardCell(UITableViewCellStyle, const QString &reuseIdentifier)
    : SwipeableHotelCell(reuseIdentifier), card_(std::make_shared<RKHotelSearchCardView>())
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    contentView()->setBackgroundColor(resvanaNavyBlueColor05());
    contentView()->addSubview(card_);
}

void RKHotelSearchCardCell::setHotel(const std::shared_ptr<Hotel> &hotel, int number)
{
    // The photo is loaded only when another hotel object arrives, while the details are refreshed
    // on each call.
    if (std::exchange(hotel_, hotel) != hotel)
        card_->showPhoto(*hotel);
    card_->showDetails(*hotel, number, selectedCell_);
    setIsFavorite(LovedHotels::current().hotelIsLoved(*hotel));
}

void RKHotelSearchCardCell::setIsFavorite(bool isFavorite)
{
    card_->setIsFavorite(isFavorite);
}

UIView &RKHotelSearchCardCell::cardView() const
{
    return *card_;
}

unsigned RKHotelSearchCardCell::defaultAccessibilityTraits() const
{
    return SwipeableHotelCell::defaultAccessibilityTraits() | (selectedCell_ ? TraitSelected : TraitNone);
}

void RKHotelSearchCardCell::layoutSubviews()
{
    // The base class goes first so that the content view has its final bounds when the card is
    // fitted into them.
    SwipeableHotelCell::layoutSubviews();
    card_->setFrame(inset(contentView()->bounds(), cardInsets));
}
