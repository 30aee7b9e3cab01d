/*
 * Puts two date views of equal width side by side, where the format decides their class, titles,
 * border and least height. The constructor builds them once and stores a closure in showDates_,
 * which setupCell() runs to fill them in. The views have no titles or dates from this cell until
 * then, and setupCell() must run again when the stay changes.
 */
#include "UI/PropertyPage/Price/CheckInDateCell.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "UI/DateViews/RZDateView.h"
#include "UI/DateViews/RZSimpleDateWeekdayView.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/PropertyPage/PageLayout.h"

static void drawBoxAround(UIView &view)
{
    view.layer()->setBorderWidth(0.5);
    view.layer()->setBorderColor(resvanaGrayColor03());
    view.layer()->setCornerRadius(6);
    view.setClipsToBounds(true);
}

CheckInDateCell::CheckInDateCell(Action checkInAction, Action checkOutAction, Format format)
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    if (format == Format::Simple)
        addDateViews<RZSimpleDateWeekdayView>(std::move(checkInAction), std::move(checkOutAction), format);
    else
        addDateViews<RZDateView>(std::move(checkInAction), std::move(checkOutAction), format);
}

// A template, because the two formats use different view classes. Each must offer onTap(),
// setTitle() and setDate().
template <class DateView>
void CheckInDateCell::addDateViews(Action checkInAction, Action checkOutAction, Format format)
{
    const bool isSimple = format == Format::Simple;
    const auto checkIn = std::make_shared<DateView>(), checkOut = std::make_shared<DateView>();
    // An empty action isn't passed on, so that date gets no tap handler from here.
    if (checkInAction)
        checkIn->onTap(std::move(checkInAction));
    if (checkOutAction)
        checkOut->onTap(std::move(checkOutAction));
    if (!isSimple) {
        drawBoxAround(*checkIn);
        drawBoxAround(*checkOut);
    }

    const auto dates = rowOf({checkIn, checkOut}, 10);
    dates->setDistribution(UIStackViewDistribution::FillEqually);
    addFillingSubview(*contentView(), dates, pageRowInsets);
    activate({dates->height() >= (isSimple ? 61 : 85)});

    // The closure keeps the views by shared pointer, so the class needs no members of either view
    // type. The dates are read at each call, not when the cell is built.
    showDates_ = [=] {
        checkIn->setTitle(translatedStringForTag(isSimple ? "check_in"_tag : "check_in_date"_tag));
        checkIn->setDate(Resvana::currentResvana()->checkin());
        checkOut->setTitle(translatedStringForTag(isSimple ? "check_out"_tag : "check_out_date"_tag));
        checkOut->setDate(Resvana::currentResvana()->checkout());
    };
}
