/*
 * Lays out a line with the title and the total in the user's and the hotel's currency, above a
 * block of conditions. Each show() sets all texts and both hidden flags again, so a reused cell
 * keeps nothing from its previous content.
 */
#include "iPhoneUI/ViewControllers/InstantReservation/Cells/RZBookInstantlyPriceCell.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/DataModel/Rooms/CardCharge.h"
#include "Core/DataModel/Rooms/ChosenRooms.h"
#include "Core/Reserving/Form/SelectedRoomTexts.h"
#include "FoundationExtensions/StringUtilities.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZBookInstantlyPriceCell::RZBookInstantlyPriceCell()
    : priceLabel_(styledLabel(resvanaSubtitle(), resvanaGreenColor())),
      priceInUserCurrencyLabel_(styledLabel(resvanaBodySmallSemibold(), resvanaBrightBlueColor())),
      policiesLabel_(styledLabel(resvanaBodySmall(), resvanaGrayColor(), 0))
{
    const auto title = styledLabel("total_price_label"_tag, resvanaSubtitle(), resvanaNavyBlueColor(), 0);
    // The amounts keep their natural width, so a long translated title has to give way instead of
    // a price.
    keepNaturalWidth(*priceLabel_);
    keepNaturalWidth(*priceInUserCurrencyLabel_);
    const auto total = rowOf({title, priceInUserCurrencyLabel_, priceLabel_}, 8, UIStackViewAlignment::FirstBaseline);
    addFillingSubview(*contentView(), columnOf({total, policiesLabel_}, 8), {margin, margin, margin, margin});
}

void RZBookInstantlyPriceCell::show(const Resvana &stay, const RZRoomBlock &room)
{
    priceLabel_->setText(totalPriceInHotelCurrencyString(stay));
    priceInUserCurrencyLabel_->setText(totalPriceInUserCurrencyString(stay));
    // With equal currencies, the second amount would only repeat the first.
    priceInUserCurrencyLabel_->setHidden(isHotelAndUserCurrencyEqual(stay));

    // Empty parts add no blank line: if just the choices and the meal plan have text, one line
    // break joins them.
    const QString policies = joinedNonEmpty({choicesTextForRoom(stay, room),
                                             priceBreakdownStringForFirstRoom(stay.roomBlocks(), stay.priceBreakdown()),
                                             room.mealPlan, cardChargeText(stay.roomBlocks())},
                                            "\n");
    policiesLabel_->setText(policies);
    // A hidden view takes no room in a stack, so the gap of 8 points above it goes too.
    policiesLabel_->setHidden(policies.isEmpty());
}
