/*
 * Builds a tappable card with the reference on top and, below it, the photo beside the name,
 * address and dates. The same strings are joined into accessibilityText_, which is the label of
 * the whole control. The views inside merely display, while stateChanged() colours the card as it
 * is pressed and released.
 */
#include "iPhoneUI/ViewControllers/Help/Centre/RZHelpCenterLatestResvanaInfoCell.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/LabelText.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Trips/Trips.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Confirmation/Sections/SectionParts.h"
#include "UI/DesignSystem/Icons/RZIconAndTextLabel.h"
#include "UI/Images/URLImageView.h"

RZHelpCenterLatestResvanaInfoCell::RZHelpCenterLatestResvanaInfoCell(const RZCompletedResvana &resvana)
{
    constexpr double photoSide = 88, fontSize = 13;
    const QString name = orEmpty(resvana.hotel).localizedName();
    const QString dates = dayMonthYearText(resvana.checkin) + " - " + dayMonthYearText(resvana.checkout);
    const QString reference = labelled(translatedStringForTag("resvana_number"), resvana.resvana_id) + " - "
        + labelled(translatedStringForTag("pincode"), resvana.resvana_pincode);
    // Follows the order in which the card shows the texts, so that it is read out as it looks.
    accessibilityText_ = QStringList{reference, name, resvana.hotelAddress, dates}.join(listSeparator());

    const auto texts = columnOf(
        {
            confirmationLabel(name, resvanaBoldBubble()),
            std::make_shared<RZIconAndTextLabel>("ricon-map-pin", resvana.hotelAddress, fontSize),
            std::make_shared<RZIconAndTextLabel>("ricon-calendar", dates, fontSize),
        },
        6);
    // Aligned at the top, so the name starts level with the photo even when the texts are shorter
    // than its 88 points.
    const auto content =
        columnOf({confirmationLabel(reference, resvanaBodySmallerLight(), resvanaGrayColor()),
                  rowOf({sectionPhoto(propertyPhotoOfStay(resvana), photoSide), texts}, 12, UIStackViewAlignment::Top)},
                 10);
    // Lets touches fall through to the control, which is what handles the tap.
    content->setUserInteractionEnabled(false);
    addFillingSubview(*this, content, {14, 16, 14, 16});
    setBackgroundColor(Qt::white);
}

void RZHelpCenterLatestResvanaInfoCell::stateChanged()
{
    // White is also what the constructor sets, so a released card looks as it did at first.
    setBackgroundColor(isHighlighted() ? resvanaGrayColor04() : QColor(Qt::white));
}
