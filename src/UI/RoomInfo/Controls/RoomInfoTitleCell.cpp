/*
 * Shows an offer's name, price and room counter, either in a server-driven layout or in views
 * built here. The constructor tries the server's layout first, builds its own views if that fails,
 * and then fills in the current selection. Taps go straight to the given actions and the cell does
 * not change the reservation itself. Whoever handles them must therefore call updatePriceLabel
 * afterwards, or the counter shows the old count.
 */
#include "UI/RoomInfo/Controls/RoomInfoTitleCell.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Rooms/RoomCombinations.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Forms/RZStepperButton.h"
#include "UI/PropertyPage/PageLayout.h"
#include "UI/RoomInfo/Controls/RoomOfferViews.h"
#include "UI/Rooms/Labels/FreeCancellationLabel.h"
#include "UI/Rooms/Row/RoomCounterTexts.h"

RoomInfoTitleCell::RoomInfoTitleCell(std::shared_ptr<const RZRoomBlock> room, const Actions &actions)
    : SSVTableViewCell("RoomInfoTitleCell", UITableViewCellStyle::Default, {}), room_(std::move(room)),
      minusButton_(std::make_shared<RZStepperButton>(RZStepperButtonType::Minus)),
      addButton_(std::make_shared<UIButton>()),
      plusButton_(std::make_shared<RZStepperButton>(RZStepperButtonType::Plus)),
      notAvailableButton_(std::make_shared<UIButton>())
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    minusButton_->onTap(actions.minus);
    addButton_->onTap(actions.plus);
    plusButton_->onTap(actions.plus);
    notAvailableButton_->onTap(actions.notAvailable);
    // Must come before updatePriceLabel, which either fills the bindings of the server's layout or
    // sets the buttons that are laid out here.
    if (!loadServerSideView())
        layOutViews();
    updatePriceLabel();
}

void RoomInfoTitleCell::layOutViews()
{
    const auto name = styledLabel(room_->name, resvanaTitle(), resvanaNavyBlueColor(), 0);
    const auto freeCancellation = std::make_shared<FreeCancellationLabel>();
    freeCancellation->setHidden(!room_->refundable);
    const auto badges = columnOf({freeCancellation, dealBadgesOf(*room_)}, 10, UIStackViewAlignment::Leading);
    // Hides the column itself when neither kind of badge applies. A visible column with hidden
    // children would still cost the outer column its spacing of 10.
    badges->setHidden(!room_->refundable && !room_->isDeal() && !room_->isLumaroDeal);
    addFillingSubview(*contentView(), columnOf({name, priceAndOccupancyOf(*room_), makeCounter(), badges}, 10),
                      pageRowInsets);
}

std::shared_ptr<UIView> RoomInfoTitleCell::makeCounter()
{
    constexpr double side = 40;
    minusButton_->setAccessibilityIdentifier("minus");
    plusButton_->setAccessibilityIdentifier("plus");
    addButton_->titleLabel()->setFont(resvanaTitle());
    addButton_->titleLabel()->setMinimumScaleFactor(0.8);
    addButton_->setTitleColor(resvanaNavyBlueColor());
    // The overlay has no text of its own, so assistive technologies should meet the named buttons
    // under it.
    notAvailableButton_->setIsAccessibilityElement(false);

    const auto counter = rowOf({minusButton_, addButton_, plusButton_});
    counter->setBackgroundColor(resvanaBrightBlueColor05());
    counter->layer()->setCornerRadius(4);
    // Lies over the row from 40 onwards, which covers the middle and plus buttons but leaves minus
    // free. While it is visible it catches the taps that the disabled buttons beneath would
    // swallow, so the user can be told why no room can be added.
    addFillingSubview(*counter, notAvailableButton_, {0, side, 0, 0});
    activate({counter->height() == side, minusButton_->width() == side, plusButton_->width() == side});
    return counter;
}

void RoomInfoTitleCell::updatePriceLabel()
{
    const Resvana &stay = *Resvana::currentResvana();
    const int count = stay.bookedCountForRoom(*room_);
    if (hasServerSideView()) {
        const QString total = formatPriceConverted(room_->currencyCode, totalPriceForRoom(stay, *room_));
        // The server's layout gets the count and total through this map. The new values can change
        // the height, hence the recalculation, and the buttons below are not touched in this case.
        boundObjects()->set("room", QVariantMap{{"name", room_->name}, {"bookedCount", count}, {"totalPrice", total}});
        return rebindPropertiesAndRecalcHeight();
    }
    const bool canAdd = canIncreaseNumberOfRooms(stay, *room_);
    const QString selected = count == 0 ? translatedStringForTag("0_rooms") : selectedRoomsText(stay, *room_);
    // With nothing selected the middle button invites to add a room, while the labels of the minus
    // and plus buttons still receive the zero count text.
    addButton_->setTitle(count == 0 ? translatedStringForTag("add_room") : selected);
    labelCounterButtons(*minusButton_, *plusButton_, *room_, selected);
    minusButton_->setEnabled(count > 0);
    plusButton_->setEnabled(canAdd);
    addButton_->setEnabled(canAdd);
    // The overlay is shown exactly when plus and the middle button are disabled; the three must
    // change together.
    notAvailableButton_->setHidden(canAdd);
}
