/*
 * Lets the user pick rooms of an offer in one of two forms: a minus and a plus button around the
 * selected count, or a single button under the modal selection experiment. show() picks the form,
 * hides the other one's views and fills the chosen one from the room and the current reservation.
 * Taps only run the callbacks given to the constructor, so show() has to run again before a new
 * count appears. arrange() lays out whichever form show() left visible.
 */
#include "UI/Rooms/Row/RoomCountControl.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Rooms/RoomSelection.h"
#include "Core/Rooms/RoomTexts.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Forms/RZStepperButton.h"
#include "UI/Rooms/Row/RoomCounterTexts.h"

// Apartments and homes have plural texts of their own, asked for with a count of 0; rooms leave
// the switch and get the general text.
static QString noRoomsSelectedText(const Hotel &hotel)
{
    switch (unitKindOf(hotel, 1)) {
    case UnitKind::Apartment: return pluralizedStringForTag("ios_rhpb_room_num_apts", 0);
    case UnitKind::Home: return pluralizedStringForTag("ios_rhpb_room_num_homes", 0);
    case UnitKind::Room: break;
    }
    return translatedStringForTag("0_rooms");
}

RoomCountControl::RoomCountControl(const Actions &actions)
    : removeButton_(std::make_shared<RZStepperButton>(RZStepperButtonType::Minus)),
      addButton_(std::make_shared<RZStepperButton>(RZStepperButtonType::Plus)),
      notAvailableButton_(std::make_shared<UIButton>()), selectRoomButton_(std::make_shared<UIButton>()),
      roomCountLabel_(styledLabel(resvanaBodyBold(), resvanaNavyBlueColor()))
{
    layer()->setCornerRadius(4);
    removeButton_->onTap(actions.minus);
    addButton_->onTap(actions.plus);
    notAvailableButton_->onTap(actions.notAvailable);
    // This button only catches taps above the disabled plus button and gets no label, so screen
    // readers skip it and keep to the plus button.
    notAvailableButton_->setIsAccessibilityElement(false);
    roomCountLabel_->setTextAlignment(TextAlignment::Center);
    roomCountLabel_->setMinimumScaleFactor(0.7);

    selectRoomButton_->onTap(actions.select);
    selectRoomButton_->layer()->setCornerRadius(4);
    selectRoomButton_->setContentEdgeInsets({4, 4, 4, 4});
    selectRoomButton_->titleLabel()->setFont(resvanaBodyBold());
    selectRoomButton_->titleLabel()->setNumberOfLines(2);
    selectRoomButton_->titleLabel()->setTextAlignment(TextAlignment::Center);
    selectRoomButton_->setTitleColor(Qt::white);
    selectRoomButton_->setTitleColor(resvanaGrayColor05(), StateDisabled);
    addSubviews({removeButton_, roomCountLabel_, addButton_, notAvailableButton_, selectRoomButton_});
}

void RoomCountControl::show(const RZRoomBlock &room, const Hotel &hotel)
{
    const bool hasCounter = !modalRoomSelectionExperimentActive();
    setBackgroundColor(hasCounter ? resvanaNavyBlueColor05() : Qt::transparent);
    // With the counter only the select button is hidden; without it, the other four views are.
    // This has to run before showCounter(), since it also unhides notAvailableButton_, which
    // showCounter() hides again while a room can be added.
    for (const auto &view : subviews())
        view->setHidden(hasCounter == (view == selectRoomButton_));
    if (hasCounter)
        showCounter(room, hotel);
    else
        showReserveButton(room);
}

void RoomCountControl::showCounter(const RZRoomBlock &room, const Hotel &hotel)
{
    const Resvana &stay = *Resvana::currentResvana();
    const int count = stay.bookedCountForRoom(room);
    removeButton_->setEnabled(count > 0);
    addButton_->setEnabled(canAddRoom(stay, room));

    notAvailableButton_->setHidden(addButton_->isEnabled());
    roomCountLabel_->setText(count == 0 ? noRoomsSelectedText(hotel) : selectedRoomsText(stay, room));
    labelCounterButtons(*removeButton_, *addButton_, room, roomCountLabel_->text());
}

void RoomCountControl::showReserveButton(const RZRoomBlock &room)
{
    // Reserving replaces the selection, so an earlier choice doesn't use up the rooms.
    const bool isAvailable = addsRooms_ ? canAddRoom(*Resvana::currentResvana(), room) : !room.incrementalPrice.empty();
    selectRoomButton_->setTitle(translatedStringForTag(addsRooms_ ? "add_room"_tag : "ios_bp_cta_reserve"_tag));
    selectRoomButton_->setTitle(translatedStringForTag("not_available"), StateDisabled);
    selectRoomButton_->setAccessibilityHint(room.name);
    selectRoomButton_->setEnabled(isAvailable);
    // The title and its colour have a disabled variant that follows setEnabled(); the background
    // is set for one state only, so it is switched here.
    selectRoomButton_->setBackgroundColor(isAvailable ? resvanaBrightBlueColor() : resvanaGrayColor03());
}

// The counter's label gets what the two square buttons leave: at a width of 180 that is 180 - 2 *
// 44 = 92. The select button is at least 44 high and grows when its title needs more.
QSizeF RoomCountControl::arrange(const FrameLayout &layout) const
{
    constexpr double side = 44;
    const double width = layout.width();
    if (!selectRoomButton_->isHidden()) {
        const double height = std::max(side, FrameLayout::fittingSize(*selectRoomButton_, width).height());
        layout.place(*selectRoomButton_, {0, 0, width, height});
        return {width, height};
    }
    layout.place(*removeButton_, {0, 0, side, side});
    layout.place(*roomCountLabel_, {side, 0, width - 2 * side, side});
    layout.place(*addButton_, {width - side, 0, side, side});
    layout.place(*notAvailableButton_, {width - side, 0, side, side});
    return {width, side};
}
