/*
 * Presents an offer's photo with its name, occupancy and facilities. show() builds the styled
 * texts through RoomAttributedTexts, sets spoken versions for the labels that contain icons, and
 * requests a layout. The photo is reloaded only when its address changes. arrange() puts the texts
 * beside the photo, except for the facilities on a phone, which go below it.
 */
#include "UI/Rooms/Row/RoomSummaryView.h"

#include "Core/DataModel/Rooms/RZRoomBlock.h"
#include "Core/Localization/RightToLeftText.h"
#include "Platform/Foundation/Device.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/Images/URLImageView.h"
#include "UI/Rooms/Labels/RZOccupancyWithChildrenView.h"
#include "UI/Rooms/Row/RoomLabels.h"
#include "UI/Rooms/Texts/RoomAttributedTexts.h"
#include "UI/Rooms/Texts/RoomFacilityTexts.h"

static constexpr double roomPhotoSide = 60;

RoomSummaryView::RoomSummaryView()
    : roomImage_(std::make_shared<URLImageView>()), nameLabel_(makeRoomLabel()), occupancyLabel_(makeRoomLabel()),
      facilitiesLabel_(makeRoomLabel())
{
    setUserInteractionEnabled(false);
    roomImage_->setFill(true);
    roomImage_->setCornerRadius(3);
    roomImage_->setClipsToBounds(true);
    roomImage_->setPlaceholderImage(UIImage::named("placeholderroomsnew1"));
    addSubviews({roomImage_, nameLabel_, occupancyLabel_, facilitiesLabel_});
}

void RoomSummaryView::show(const RZRoomBlock &room, bool countsSelection)
{
    const RoomAttributedTexts texts(room);
    showPhoto(room);
    showOrHide(*nameLabel_, texts.titleString());

    showOrHide(*occupancyLabel_,
               countsSelection ? texts.occupancyAndUrgencyIncludingSelectionString()
                               : texts.occupancyAndUrgencyString());
    const AttributedString urgency = countsSelection ? texts.urgencyMessageIncludingSelection() : texts.urgencyString();
    // The visible text draws people as icon font glyphs, so screen readers get words instead.
    // Without an urgency message the joined text ends in ". ", and trimming removes the space.
    occupancyLabel_->setAccessibilityLabel(
        (occupancyDescription(room.maxPersons, room.maxChildren) + ". " + urgency.string()).trimmed());

    AttributedString facilities = roomFacilitiesAttributedText(room);
    // One colour is laid over the whole text, so that it stays legible on the dark background of a
    // chosen offer or flash deal.
    facilities.addAttributes({.color = texts.style().accented().color});
    showOrHide(*facilitiesLabel_, facilities);
    QStringList names;
    for (const RZRoomFacility &facility : room.roomFacilities)
        names << facility.localizedName;
    facilitiesLabel_->setAccessibilityLabel(names.join(listSeparator()));
    setNeedsLayout();
}

// Keeping a photo with the same address avoids loading it again each time the row is shown, for
// example after a change of the count. Offers without pictures use the bundled placeholder as
// their address, which also replaces the photo of the offer shown before.
void RoomSummaryView::showPhoto(const RZRoomBlock &room)
{
    const QUrl url = room.picture60URLs.empty() ? QUrl("bundle://placeholderroomsnew1") : room.picture60URLs[0].URL;
    if (roomImage_->photo() && roomImage_->photo()->url() == url)
        return;
    roomImage_->setPhoto(std::make_shared<URLImage>(url));
    roomImage_->loadImage();
}

QSizeF RoomSummaryView::arrange(const FrameLayout &layout) const
{
    constexpr double textStart = roomPhotoSide + 12;
    layout.place(*roomImage_, {0, 0, roomPhotoSide, roomPhotoSide});
    double y = layout.stack(*nameLabel_, 0, 0, textStart);
    y = layout.stack(*occupancyLabel_, y, 4, textStart);
    if (Device::isTablet())
        y = layout.stack(*facilitiesLabel_, y, 6, textStart);
    else
        y = layout.stack(*facilitiesLabel_, std::max(y, roomPhotoSide), 10);
    // Short texts must not make the view lower than its photo.
    return {layout.width(), std::max(y, roomPhotoSide)};
}
