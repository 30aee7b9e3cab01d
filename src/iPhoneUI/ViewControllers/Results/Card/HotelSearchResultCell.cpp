/*
 * Wraps the result card in a table row and puts the note about the user's stay above it. Row
 * heights are computed without a cell and stored by hotel and table width, so that a later
 * estimate can reuse them. The height calculation and layoutSubviews share the same margins and
 * the same space above the card, and have to stay in step, or the card would get a height other
 * than the one measured for it.
 */
#include "iPhoneUI/ViewControllers/Results/Card/HotelSearchResultCell.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Support/RuntimeCache.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "iPhoneUI/ViewControllers/Results/Card/HotelSearchResultBookedBeforeLabel.h"
#include "iPhoneUI/ViewControllers/Results/Card/HotelSearchResultCardView.h"

static constexpr double margin = 5, bookedBeforeHeight = 27;
static const QString identifier = QStringLiteral("HotelSearchResultCellIdentifier");

// The space above the card.
static double spaceForLastCheckin(QDate lastCheckin)
{
    constexpr double arrow = HotelSearchResultBookedBeforeLabel::arrowLength;
    // With a date this is 5 + 27 + 8 = 40, otherwise 5.
    return lastCheckin.isValid() ? margin + bookedBeforeHeight + arrow : margin;
}

static std::shared_ptr<RuntimeCache> heights()
{
    return RuntimeCache::cacheForContext("HotelSearchResultCell");
}

// The cached row height of a property at this table width.
static double &knownHeight(const UITableView &table, const Hotel &hotel)
{
    // The width is part of the key, so rotating the device doesn't bring back heights of the other
    // orientation. An unknown row starts at 145 + 5 = 150. The result refers to the cached value
    // itself, which lets cellHeightForTable overwrite it.
    return *heights()->objectForKey(std::pair(hotel.hotel_id, table.bounds().width()), [] {
        return std::make_shared<double>(HotelSearchResultCardView::estimatedCardHeight + margin);
    });
}

std::shared_ptr<HotelSearchResultCell> HotelSearchResultCell::cellForTableView(UITableView &table)
{
    // A dequeued cell still shows its previous hotel until configureWithHotel is called.
    auto cell = table.dequeueReusableCellWithIdentifier<HotelSearchResultCell>(identifier);
    return cell ? cell : std::make_shared<HotelSearchResultCell>();
}

double HotelSearchResultCell::cellHeightForTable(const UITableView &table, const Hotel &hotel, const Details &details)
{
    // A table 320 wide leaves 310 for the card, as in layoutSubviews.
    const double card = HotelSearchResultCardView::cardHeightForWidth(table.bounds().width() - 2 * margin, hotel,
                                                                      details.numberOfNights, details.isFavorite);
    // Stores the height for later estimates and returns it: a card of 101 makes a row of 106, or
    // 141 with a stay.
    return knownHeight(table, hotel) = card + spaceForLastCheckin(details.lastCheckin);
}

double HotelSearchResultCell::estimateCellHeightForTable(const UITableView &table, const Hotel &hotel)
{
    return knownHeight(table, hotel);
}

void HotelSearchResultCell::purge()
{
    // Row heights are built from text sizes, so both caches are cleared together.
    heights()->removeAllObjects();
    HotelSearchResultCardView::purge();
}

HotelSearchResultCell::HotelSearchResultCell()
    : SwipeableHotelCell(identifier), bookedBeforeLabel_(std::make_shared<HotelSearchResultBookedBeforeLabel>()),
      card_(std::make_shared<HotelSearchResultCardView>())
{
    setBackgroundColor(Qt::transparent);
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    // The note and the card start at the same margin, so the photo's centre, 50 from the card's
    // edge, also fits as the arrow's position.
    bookedBeforeLabel_->setArrowPosition(HotelSearchResultCardView::centerOfImageView);
    contentView()->addSubview(card_);
    contentView()->addSubview(bookedBeforeLabel_);
}

void HotelSearchResultCell::configureWithHotel(const std::shared_ptr<Hotel> &hotel, const Details &details)
{
    card_->configureWithHotel(hotel, details.numberOfNights, details.isFavorite, details.isDistanceViewVisible);
    setLastCheckin(details.lastCheckin);
}

const std::shared_ptr<Hotel> &HotelSearchResultCell::hotel() const
{
    return card_->hotel();
}

UIView &HotelSearchResultCell::cardView() const
{
    return *card_;
}

void HotelSearchResultCell::setIsFavorite(bool isFavorite)
{
    card_->setIsFavorite(isFavorite);
}

void HotelSearchResultCell::setLastCheckin(QDate day)
{
    // Kept because layoutSubviews needs it to find the card's top.
    lastCheckin_ = day;
    bookedBeforeLabel_->setLastCheckin(day);
    bookedBeforeLabel_->setHidden(!day.isValid());
    setNeedsLayout();
}

void HotelSearchResultCell::setHighlighted(bool highlighted, bool animated)
{
    SwipeableHotelCell::setHighlighted(highlighted, animated);
    // Takes the state from the cell after the base class has handled the change, not from the
    // argument.
    card_->setHighlighted(isHighlighted());
}

void HotelSearchResultCell::layoutSubviews()
{
    SwipeableHotelCell::layoutSubviews();
    const QSizeF size = contentView()->bounds().size();
    const double width = size.width() - 2 * margin, top = spaceForLastCheckin(lastCheckin_);
    bookedBeforeLabel_->setFrame({margin, margin, width, bookedBeforeHeight});
    // The card gets what is left of the row: 141 - 40 = 101. The arrow fills the 8 points between
    // the note's end at 32 and the card's top at 40.
    card_->setFrame({margin, top, width, size.height() - top});
}
