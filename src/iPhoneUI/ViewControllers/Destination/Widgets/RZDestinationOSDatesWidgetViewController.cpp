/*
 * Builds a table row with check-in on the left, check-out on the right and a thin line between
 * them. The row is made once, in the constructor, from the reservation's two moments, and is
 * handed to the base class through setCells. Taps arrive through didSelectActionAtIndexPath and
 * long presses through a handler on the row itself; both are reported under the same entry point.
 */
#include "iPhoneUI/ViewControllers/Destination/Widgets/RZDestinationOSDatesWidgetViewController.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/ReservationActions/RZDestinationOSAnalytics.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/UILongPressGestureRecognizer.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Destination/Widgets/WidgetRows.h"

static const QString datesEntryPoint = QStringLiteral("dates");

// Both texts come from the same moment and need the same zone to agree: 23:00 UTC on 3 May is
// already 4 May, 01:00, in a zone two hours ahead.
static std::shared_ptr<UIView> dateColumn(const QString &caption, const QDateTime &moment, const QTimeZone &zone)
{
    const auto label = [](const QString &text, const UIFont &font, const QColor &color) {
        const auto made = styledLabel(text, font, color);
        made->setMinimumScaleFactor(0.5);
        return made;
    };
    const QString day =
        inDisplayFormat(moment, DisplayFormat::dMMM, DateStyle{"d MMM", DateStyle::Form::Template}, zone);
    const QString weekday =
        inDisplayFormat(moment, DisplayFormat::EEEEjmm, DateStyle{"EEEE, HH:mm", DateStyle::Form::Template}, zone);
    return columnOf({label(caption, resvanaBody(), resvanaGrayColor()),
                     label(day.toUpper(), resvanaHeading2(), resvanaGrayColor01()),
                     label(weekday, resvanaBody(), resvanaGrayColor01())},
                    2);
}

RZDestinationOSDatesWidgetViewController::RZDestinationOSDatesWidgetViewController(
    std::shared_ptr<RZCompletedResvana> stay)
    : RZDestinationOSWidgetController(std::move(stay))
{
    // An invalid zone is replaced by UTC, so that both columns still share one defined zone.
    const QTimeZone zone = resvana()->hotelTimeZone.isValid() ? resvana()->hotelTimeZone : QTimeZone::utc();
    const auto checkIn = dateColumn(translatedStringForTag("check_in"), resvana()->checkInFromDateTime, zone);
    const auto checkOut = dateColumn(translatedStringForTag("check_out"), resvana()->checkOutUntilDateTime, zone);
    const auto divider = std::make_shared<UIView>();
    divider->setBackgroundColor(resvanaGrayColor04());

    const auto row = makeWidgetRow(rowOf({checkIn, divider, checkOut}, 20));
    // These constraints relate sibling views, so they follow rowOf, which puts the views into one
    // row. In a content width of 335, the two gaps of 20 and the line of 1 leave 294, or 147 for
    // each date.
    activate({divider->width() == 1, checkIn->width() == checkOut->width()});
    onLongPress(*row, [this] {
        RZDestinationOSAnalytics::trackEvent("destination_os_view_long_tapped", *resvana(), datesEntryPoint);
    });
    setCells({row});
}

void RZDestinationOSDatesWidgetViewController::didSelectActionAtIndexPath(const IndexPath &)
{
    trackTap(datesEntryPoint);
}
