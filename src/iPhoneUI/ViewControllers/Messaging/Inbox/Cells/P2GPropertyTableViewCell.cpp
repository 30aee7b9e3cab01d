#include "iPhoneUI/ViewControllers/Messaging/Inbox/Cells/P2GPropertyTableViewCell.h"

#include "Core/Localization/Strings/ReservationStrings.h"
#include "Core/Messaging/Dates/P2GRelativeDateFormatter.h"
#include "Core/Messaging/Entities/P2GMessageThread.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Images/URLImageView.h"

static constexpr double imageSize = 50;

static QString stayDates(const P2GMessageThread &thread)
{
    const auto day = [&](QDate date) {
        return P2GRelativeDateFormatter::localizedDayMonthStringFromDate(date.startOfDay(thread.hotelTimezone),
                                                                         thread.hotelTimezone);
    };
    const bool isKnown =
        thread.checkinDate.isValid() && thread.checkoutDate.isValid() && thread.hotelTimezone.isValid();
    return isKnown ? localizedIosP2gEntrypointCheckinoutDates(day(thread.checkinDate), day(thread.checkoutDate))
                   : QString();
}

P2GPropertyTableViewCell::P2GPropertyTableViewCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : DarkeningTableViewCell(style, reuseIdentifier),
      labelTitle_(styledLabel(resvanaTitleLight(), resvanaBrightBlueColor())),
      labelLine2_(styledLabel(resvanaBody(), resvanaGrayColor01())),
      labelLine3_(styledLabel(resvanaBody(), resvanaGrayColor01())), row_(rowOf({}, 12, UIStackViewAlignment::Center)),
      propertyImageView_(std::make_shared<URLImageView>())
{
    setClipsToBounds(true);
    propertyImageView_->setCornerRadius(imageSize / 2);
    propertyImageView_->setFill(true);
    propertyImageView_->setHidesActivityIndicator(true);
    propertyImageView_->setBackgroundColor(resvanaGrayColor05());
    row_->addArrangedSubview(propertyImageView_);
    row_->addArrangedSubview(columnOf({labelTitle_, labelLine2_, labelLine3_}, 2));
    addConstrainedSubviews(*contentView(), {row_});
    activate({
        propertyImageView_->width() == imageSize,
        propertyImageView_->height() == imageSize,
        row_->leading() == contentView()->leading() + 12,
        row_->trailing() == contentView()->trailing() - 12,
        row_->top() == contentView()->top() + 12,
        // Required constraints would conflict while a row has no height.
        (row_->bottom() == contentView()->bottom() - 12).withPriority(UILayoutPriorityRequired - 1),
    });
}

void P2GPropertyTableViewCell::setMessageThread(const P2GMessageThread &thread)
{
    labelTitle_->setText(thread.hotelName);
    labelLine2_->setText(stayDates(thread));
    const QUrl &icon = thread.hotelIconURL;
    if (propertyImageView_->photo() && propertyImageView_->photo()->url() == icon)
        return;
    propertyImageView_->setPhoto(icon.isEmpty() ? nullptr : std::make_shared<URLImage>(icon));
    propertyImageView_->loadImage();
}
