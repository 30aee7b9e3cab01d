/*
 * Builds a table row once and refills it for each hotel it is given. setHotel sets the parts that
 * depend on the hotel alone, then update picks the marked or plain look and passes the texts to
 * the virtual showTexts, which a subclass can extend. Table selection, highlight and
 * hotelSelected_ all end in update, so background and texts change together. The note about cards
 * is outside this path: showNoCCForTonightView reads the stored hotel, so it has to be called
 * again after setHotel.
 */
#include "iPadUI/Results/Cells/HotelCell.h"

#include "Core/DataModel/Hotel/HotelPayment.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Hotel/UserData/LovedHotels.h"
#include "Core/DataModel/Hotel/UserData/ViewedHotels.h"
#include "Core/DataModel/Prices/Deal.h"
#include "Core/Localization/NumberText.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Deals/DealDiscountView.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/RZInsetLabel.h"
#include "UI/DesignSystem/Properties/HotelAttributedTexts.h"
#include "UI/DesignSystem/Properties/NoCCForTonightView.h"
#include "UI/DesignSystem/Properties/RZSaleTagView.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Images/URLImageView.h"
#include "iPadUI/Results/Cells/HotelCellParts.h"
#include "iPadUI/Results/Cells/SoldoutVeil.h"
#include "iPadUI/Results/Cells/TopFacilitiesView.h"
#include "iPhoneUI/ViewControllers/Results/Card/PropertyTexts.h"
#include "iPhoneUI/ViewControllers/Results/Card/UrgencyTexts.h"

static std::shared_ptr<UILabel> wrappingLabel()
{
    return styledLabel(resvanaBody(), resvanaNavyBlueColor(), 0);
}

// The requested style is ignored, since the cell arranges its own parts inside the content view.
HotelCell::HotelCell(UITableViewCellStyle, const QString &reuseIdentifier)
    : UITableViewCell(UITableViewCellStyle::Default, reuseIdentifier),
      column_(columnOf({}, 3, UIStackViewAlignment::Leading)), soldoutVeil_(std::make_shared<SoldoutVeil>()),
      hotelImage_(makeHotelPhotoView()), favoriteRibbon_(makeFavoriteRibbon()), hotelNameLabel_(wrappingLabel()),
      locationLabel_(wrappingLabel()), ratingLabel_(wrappingLabel()), reinforcementMessageLabel_(wrappingLabel()),
      urgencyMessageLabel_(wrappingLabel()), priceLabel_(wrappingLabel()),
      topFacilitiesView_(std::make_shared<TopFacilitiesView>()),
      noCCForTonightView_(std::make_shared<NoCCForTonightView>()), dealDiscountView_(DealDiscountView::discountView()),
      saleTagView_(std::make_shared<RZSaleTagView>()), rowCounterLabel_(makeRowCounterLabel())
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    // Stays hidden until showNoCCForTonightView is called, as setHotel doesn't touch it.
    noCCForTonightView_->setHidden(true);
    setNumber(0);
    arrange();
}

void HotelCell::arrange()
{
    constexpr double margin = 8, photoSide = 60;
    // This is the order from top to bottom. Whatever a subclass appends to column_ in its own
    // constructor comes below the price. Hidden parts take up no room in a stack view.
    for (const auto &part : std::initializer_list<std::shared_ptr<UIView>>{
             hotelNameLabel_, locationLabel_, ratingLabel_, reinforcementMessageLabel_, urgencyMessageLabel_,
             topFacilitiesView_, noCCForTonightView_, dealDiscountView_, saleTagView_, priceLabel_})
        column_->addArrangedSubview(part);
    UIView &content = *contentView();
    addFillingSubview(content, rowOf({hotelImage_, column_}, margin, UIStackViewAlignment::Top),
                      {margin, margin, margin, margin});
    addConstrainedSubviews(content, {favoriteRibbon_, rowCounterLabel_});
    // Added after the other parts so that it covers the photo, the ribbon and the number as well
    // as the texts.
    addFillingSubview(content, soldoutVeil_);
    // The note is given the column's width because leading alignment would otherwise leave it at
    // its own. Its height is not a required constraint: the stack view collapses a hidden part to
    // zero, which a required height would contradict.
    activate({
        hotelImage_->width() == photoSide,
        hotelImage_->height() == photoSide,
        noCCForTonightView_->width() == column_->width(),
        (noCCForTonightView_->height() == NoCCForTonightView::maxNoCCViewHeight)
            .withPriority(UILayoutPriorityDefaultHigh),
        rowCounterLabel_->top() == hotelImage_->top() + 2,
        rowCounterLabel_->leading() == hotelImage_->leading() + 2,
        favoriteRibbon_->top() == content.top(),
        favoriteRibbon_->trailing() == content.trailing(),
    });
    // Only created here, not activated. setHotel switches it on while the ribbon is visible, so
    // other names can use the full width.
    nameBesideRibbon_ = hotelNameLabel_->trailing() <= favoriteRibbon_->leading();
}

// The hotel must not be null, as it is dereferenced throughout.
void HotelCell::setHotel(const std::shared_ptr<Hotel> &hotel)
{
    // Compares the previous pointer with the new one, so refreshing the same object doesn't load
    // its photo again.
    if (std::exchange(hotel_, hotel) != hotel)
        showHotelPhoto(*hotelImage_, *hotel);
    const bool isLoved = LovedHotels::current().hotelIsLoved(*hotel);
    favoriteRibbon_->setHidden(!isLoved);
    nameBesideRibbon_->setActive(isLoved);
    soldoutVeil_->setHotel(*hotel);
    topFacilitiesView_->setHotel(*hotel);
    // A sold-out hotel counts as having no deal, so Deal::of isn't asked.
    const DealType deal = hotel->soldout ? DealType::None : Deal::of(*hotel).dealType;
    dealDiscountView_->setDealType(deal);
    dealDiscountView_->setHidden(!DealDiscountView::canShowDealOfType(deal));
    // The tag needs a price text beside it. That text is empty for a sold-out hotel or a negative
    // amount. An amount of 0 still gives a text, so then shouldShowSaleTag alone decides.
    saleTagView_->setHidden(cardPriceText(*hotel).isEmpty() || !shouldShowSaleTag(*hotel));
    saleTagView_->setSalePercents(int(hotel->rackRatePercentage));
    update();
}

void HotelCell::setNumber(int number)
{
    rowCounterLabel_->setText(numberText(number));
    rowCounterLabel_->setHidden(number == 0);
}

void HotelCell::showNoCCForTonightView(bool shows)
{
    // The check for a hotel comes before the card rule, which needs one to look at. An empty cell
    // keeps the note hidden.
    noCCForTonightView_->setHidden(!shows || !hotel_ || isCreditCardRequiredForTonight(*hotel_));
    noCCForTonightView_->setExtended(hotel_ && hotel_->noCCExtended());
}

void HotelCell::setHotelSelected(bool isSelected)
{
    // Kept apart from the table's own selection, so the row stays marked when the table deselects
    // it.
    hotelSelected_ = isSelected;
    update();
}

void HotelCell::setSelected(bool selected, bool animated)
{
    // The base class goes first because update reads isSelected() and would otherwise show the old
    // state.
    UITableViewCell::setSelected(selected, animated);
    update();
}

void HotelCell::setHighlighted(bool highlighted, bool animated)
{
    // First for the same reason: update reads isHighlighted().
    UITableViewCell::setHighlighted(highlighted, animated);
    update();
}

void HotelCell::update()
{
    const bool isMarked = hotelSelected_ || isSelected() || isHighlighted();
    contentView()->setBackgroundColor(isMarked ? resvanaBrightBlueColor01() : Qt::white);
    // A cell can be selected or highlighted before it has a hotel; then only the background
    // changes.
    if (hotel_)
        showTexts(*hotel_, isMarked);
}

void HotelCell::showTexts(const Hotel &hotel, bool isMarked)
{
    const bool isViewed = Device::isTablet() && ViewedHotels::current().lastViewed(hotel).isValid();
    // Being marked wins over having been viewed. The name gets its white through this colour,
    // whereas the texts below have it laid over them by showText.
    const QColor nameColor = isMarked ? Qt::white : isViewed ? resvanaNavyBlueColor() : resvanaBrightBlueColor();
    showText(*hotelNameLabel_,
             attributedHotelNameAndRatingStringWithTextColor(hotel, nameColor, resvanaBoldSystemFourteen(), false));
    showText(*locationLabel_, subtitleForHotel(hotel), isMarked);
    showText(*ratingLabel_, reviewStringWithHotel(hotel), isMarked);
    showText(*reinforcementMessageLabel_, attributedCheckInStringForHotel(hotel, 13, resvanaNavyBlueColor()), isMarked);
    showText(*urgencyMessageLabel_, checkinOrHotelUrgencyForHotel(hotel), isMarked);
    showText(*priceLabel_, cardPriceText(hotel), isMarked);
    topFacilitiesView_->setInvertColors(isMarked);
}
