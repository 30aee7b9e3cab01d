/*
 * Puts two big dates side by side under the reservation's summary and fills them with days and
 * hours. configureWithResvana lets the base class set its labels, then picks between two styles of
 * hours: a single time, or a range for home rentals in a variant of an experiment. Both styles end
 * up in showDay, which writes one of the two date views.
 */
#include "iPhoneUI/ViewControllers/Manage/Card/RZManageResvanaHeaderView.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/BigDateView.h"
#include "UI/DesignSystem/ResvanaColors.h"

namespace {

// Hours that aren't stated become a dash after the weekday.
QString weekdayAndTime(QDate day, const StatedTime &time)
{
    return dateStyleWeekdayName(day) + ' ' + (time.words.isEmpty() ? "-" : time.text());
}

// `main` is the time that matters most: the start of check-in, or the end of check-out.
QString timeRange(QDate day, const StatedTime &from, const StatedTime &until, const StatedTime &main,
                  TranslationTagArgument openEnded)
{
    // Without the main time the other one isn't shown either, just the weekday.
    if (main.words.isEmpty())
        return dateStyleWeekdayName(day);
    // One end is missing, and it isn't the main one, so the open-ended phrase holds the main time.
    // With both, texts of "15:00" and "22:00" give "15:00 - 22:00".
    if (from.words.isEmpty() || until.words.isEmpty())
        return translatedStringForTag(openEnded, main.text());
    return from.text() + " - " + until.text();
}

void showDay(BigDateView &view, TranslationTagArgument title, QDate day, const QString &hours)
{
    view.titleLabel()->setText(translatedStringForTag(title).toUpper());
    view.dayLabel()->setText(dateStyleDayOfMonth(day));
    view.monthLabel()->setText(dateStyleMonthName(day).toUpper());
    view.weekDayLabel()->setText(hours.toUpper());
}

} // namespace

RZManageResvanaHeaderView::RZManageResvanaHeaderView()
    : checkInDateView_(std::make_shared<BigDateView>()), checkOutDateView_(std::make_shared<BigDateView>())
{
    const auto separator = std::make_shared<UIView>();
    separator->setBackgroundColor(resvanaNavyBlueColor04());
    rows().addArrangedSubview(rowOf({checkInDateView_, separator, checkOutDateView_}, 8));
    // Equal widths keep the thin separator in the middle.
    activate({
        separator->width() == 0.5,
        checkInDateView_->width() == checkOutDateView_->width(),
        checkInDateView_->height() == 77,
    });
}

void RZManageResvanaHeaderView::configureWithResvana(const RZCompletedResvana &resvana)
{
    UpcomingResvanaCardViewBase::configureWithResvana(resvana);
    const Hotel &hotel = *resvana.hotel;
    // trackVariant comes first, so it also runs for reservations that aren't home rentals;
    // swapping the operands would skip it there.
    const bool showsRanges = trackVariant("vr_ios_pb_cico_range_on_upcoming") != 0 && resvana.isHomeRental();
    showDay(*checkInDateView_, "check_in", resvana.checkin,
            showsRanges
                ? timeRange(resvana.checkin, hotel.checkInFrom, hotel.checkInUntil, hotel.checkInFrom, "from_some_time")
                : weekdayAndTime(resvana.checkin, hotel.checkInFrom));
    showDay(*checkOutDateView_, "check_out", resvana.checkout,
            showsRanges ? timeRange(resvana.checkout, hotel.checkOutFrom, hotel.checkOutUntil, hotel.checkOutUntil,
                                    "to_some_time")
                        : weekdayAndTime(resvana.checkout, hotel.checkOutUntil));
}
