/*
 * Lists an offer's traits one below another: a notice for domestic rates, size, beds,
 * cancellation, conditions, meals and charges. show() takes the styled texts from
 * RoomAttributedTexts and hides or fills each label, so a reused view keeps nothing of the
 * previous offer in sight. arrange() relies on those hidden states and has to follow it, which the
 * request for a layout at the end of show() ensures.
 */
#include "UI/Rooms/Row/RoomTraitsView.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/Locations/City.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Rooms/Labels/FreeCancellationLabel.h"
#include "UI/Rooms/Labels/RZBorderedLabel.h"
#include "UI/Rooms/Row/RoomLabels.h"
#include "UI/Rooms/Texts/RoomAttributedTexts.h"

RoomTraitsView::RoomTraitsView()
    : domesticRateLabel_(std::make_shared<RZBorderedLabel>()),
      freeCancellationLabel_(std::make_shared<FreeCancellationLabel>()), roomSizeLabel_(makeRoomLabel()),
      bedTypeLabel_(makeRoomLabel()), conditionsLabel_(makeRoomLabel()), breakfastLabel_(makeRoomLabel()),
      includedLabel_(makeRoomLabel())
{
    setUserInteractionEnabled(false);
    addSubviews({domesticRateLabel_, roomSizeLabel_, bedTypeLabel_, freeCancellationLabel_, conditionsLabel_,
                 breakfastLabel_, includedLabel_});
}

void RoomTraitsView::show(const RZRoomBlock &room, const Hotel &hotel)
{
    const RoomAttributedTexts texts(room);
    showDomesticRate(room, hotel);
    showOrHide(*roomSizeLabel_, texts.roomSize());
    // The experiment is asked only for offers that list beds, so others don't call trackVariant()
    // here.
    const bool showsBeds =
        !room.bedConfigurations.empty() && trackVariant(tagForDevice("room_info_show_bed_type")) != 0;
    showOrHide(*bedTypeLabel_, showsBeds ? texts.bedType() : AttributedString());

    freeCancellationLabel_->setHidden(!room.refundable);
    // The badge already names free cancellation.
    showOrHide(*conditionsLabel_, room.refundable ? texts.basicResvanaConditions() : texts.resvanaConditions());
    showOrHide(*breakfastLabel_, texts.mealPlanPolicyWithIcon());
    showOrHide(*includedLabel_, texts.taxesIncluded());
    setNeedsLayout();
}

void RoomTraitsView::showDomesticRate(const RZRoomBlock &room, const Hotel &hotel)
{
    // The city is looked up only for a domestic rate. Other rates and hotels without a city give
    // null, which hides the notice, as does a city outside mainland China.
    const auto place = room.isDomesticRate ? city(hotel) : nullptr;
    domesticRateLabel_->setHidden(!place || !place->countryCode().isMainlandChina());
    if (domesticRateLabel_->isHidden())
        return;
    const AttributedString text(
        translatedStringForTag("ios_hp_bp_loc_reservation_only_chinese_id"),
        {.font = resvanaBodyMedium(), .color = RZRoomBlockStringStyle::forRoom(room).basic().color});
    domesticRateLabel_->configure(text, UILayoutFittingExpandedSize.width(), {}, 0, Qt::transparent);
}

// Starting at -gap lets the first row begin at 0, and the final max() turns the leftover -4 of an
// empty list into a height of 0.
QSizeF RoomTraitsView::arrange(const FrameLayout &layout) const
{
    constexpr double gap = 4;
    double y = -gap;
    y = layout.stack(*domesticRateLabel_, y, gap);
    y = layout.stack(*roomSizeLabel_, y, gap);
    y = layout.stack(*bedTypeLabel_, y, gap);
    if (!freeCancellationLabel_->isHidden()) {
        const double badgeWidth = FrameLayout::fittingSize(*freeCancellationLabel_, layout.width()).width();
        // The trailing margin shrinks the badge to its own width: 120 in a layout of 218 leaves a
        // margin of 98. Below another row it gets a gap of 8, as the first row it starts at 0. The
        // added 2 makes the gap after it 2 + 4 = 6.
        y = layout.stack(*freeCancellationLabel_, y, y > 0 ? 2 * gap : gap, 0, layout.width() - badgeWidth) + 2;
    }
    y = layout.stack(*conditionsLabel_, y, gap);
    y = layout.stack(*breakfastLabel_, y, gap);
    y = layout.stack(*includedLabel_, y, gap);
    return {layout.width(), std::max(y, 0.0)};
}
