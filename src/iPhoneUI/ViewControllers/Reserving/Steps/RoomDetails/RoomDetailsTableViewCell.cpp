/*
 * Lays out the room cell once, in the constructor, and fills it in configureWithRoom(). The views
 * are kept, so another call replaces the photo, the smoking text and the switch's state, while the
 * guest row is left untouched. The switch only displays the booked preference: nothing here
 * listens to it or writes to the stay.
 */
#include "iPhoneUI/ViewControllers/Reserving/Steps/RoomDetails/RoomDetailsTableViewCell.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Controls/SwitchControl.h"
#include "UI/Images/URLImageView.h"
#include "UI/ReservationForm/Tablet/DoubleDetailCell.h"
#include "UI/StaySummary/SummaryLabel.h"

static constexpr double roomThumbnailSize = 90;

RoomDetailsTableViewCell::RoomDetailsTableViewCell()
    : photoThumbnailView_(std::make_shared<URLImageView>()), guestNameCell_(std::make_shared<DoubleDetailCell>()),
      smokingPreferenceLabel_(styledLabel(resvanaHeader2(), resvanaBrightBlueColor(), 2)),
      smokingPreferenceSwitch_(std::make_shared<SwitchControl>())
{
    photoThumbnailView_->setFill(true);
    photoThumbnailView_->setCornerRadius(12);
    photoThumbnailView_->setClipsToBounds(true);
    keepNaturalWidth(*smokingPreferenceSwitch_);
    const auto smoking = std::make_shared<UIView>();
    addFillingSubview(*smoking,
                      rowOf({smokingPreferenceLabel_, smokingPreferenceSwitch_}, 8, UIStackViewAlignment::Center),
                      {0, 15, 0, 10});
    const auto conditions = std::make_shared<UITableViewCell>();
    styleNavyBody(*conditions->textLabel());
    conditions->textLabel()->setText(translatedStringForTag("room_conditions"));
    conditions->setAccessoryType(UITableViewCellAccessoryType::DisclosureIndicator);

    const auto rows = columnOf({guestNameCell_, smoking, conditions});
    // The three rows share the 132 points of expectedHeight equally, which makes 44 each, less any
    // gap between them.
    rows->setDistribution(UIStackViewDistribution::FillEqually);
    addFillingSubview(*contentView(), rowOf({photoThumbnailView_, rows}, 0, UIStackViewAlignment::Center),
                      {0, 10, 0, 0});
    activate({photoThumbnailView_->width() == roomThumbnailSize, photoThumbnailView_->height() == roomThumbnailSize,
              rows->height() == expectedHeight});
    setSelectionStyle(UITableViewCellSelectionStyle::None);
}

void RoomDetailsTableViewCell::configureWithRoom(const Resvana &stay, const RZRoomBlock &room, size_t roomIndex)
{
    // A room without pictures gets a bundled one by URL, so both cases load in the same way.
    const QUrl url =
        room.picture60URLs.empty() ? QUrl("bundle://placeholderrooms1.png") : room.picture60URLs.front().URL;
    photoThumbnailView_->setPhoto(std::make_shared<URLImage>(url));
    photoThumbnailView_->loadImage();

    constexpr int asGuestPrefers = 2;
    const auto &booked = stay.bookedRoomInstancesForRoom(room);
    smokingPreferenceLabel_->setText(room.localizedSmokingPreference());
    // Reads the label's text, which therefore has to be set first.
    smokingPreferenceSwitch_->yesNoSwitch()->setAccessibilityLabel(smokingPreferenceLabel_->text());
    // Only the switch is hidden: the text beside it still tells the room's smoking preference.
    smokingPreferenceSwitch_->setHidden(room.smokingPreferenceAllowed != asGuestPrefers);
    // An index past the booked rooms, such as 2 when two are booked, turns the switch off instead
    // of reading beyond the end.
    smokingPreferenceSwitch_->setOn(roomIndex < booked.size()
                                    && booked[roomIndex].smokingPreference == SmokingPreference::Smoking);
}
