/*
 * Presents a calendar in a popover for either end of a stay and hands the chosen day to the
 * matching callback. Each present method works out the allowed days, builds a calendar for them,
 * shows it and notes which callback applies. A choice comes back through didSelectDate(), which
 * closes the popover before it runs that callback. One popover and one current callback are kept,
 * so a new presentation replaces the former.
 */
#include "iPadUI/MonthCalendar/KalViewControllerPresentationHelper.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/Dates/Dates.h"
#include "UI/Presentation/Popovers/IPadPopoverViewController.h"

void KalViewControllerPresentationHelper::presentCheckInDateKalInPooverFromView(const std::shared_ptr<UIView> &view)
{
    const QString title = translatedStringForTag("check_in_date");
    presentCalendarPopover(createKalViewController(title, checkIn, Calendar::today(), maxCheckinDate()), view);
    currentCompletionBlock_ = onChangeDateCheckIn;
}

void KalViewControllerPresentationHelper::presentCheckOutDateKalInPooverFromView(const std::shared_ptr<UIView> &view)
{
    Q_ASSERT(checkIn.isValid());
    const QString title = translatedStringForTag("check_out_date");
    // The stay lasts at least one night, and the earlier of two limits ends the window. For a
    // check-in on 10 March the first day offered is 11 March.
    const QDate latest = std::min(checkIn.addDays(mostNights), maxCheckoutDate());
    presentCalendarPopover(createKalViewController(title, checkOut, checkIn.addDays(1), latest), view);
    currentCompletionBlock_ = onChangeDateCheckOut;
}

std::shared_ptr<KalViewController> KalViewControllerPresentationHelper::createKalViewController(const QString &title,
                                                                                                QDate selectDate,
                                                                                                QDate startDate,
                                                                                                QDate endDate)
{
    auto calendar = std::make_shared<KalViewController>(Calendar::today());
    calendar->setKalDelegate(this);
    calendar->setTitle(title);
    // The window must be in place before a day is shown and selected.
    calendar->logic().setWindow(startDate, endDate);
    // With no date chosen yet, the calendar opens on the first allowed day.
    calendar->showAndSelectDate(selectDate.isValid() ? selectDate : startDate);
    return calendar;
}

void KalViewControllerPresentationHelper::presentCalendarPopover(const std::shared_ptr<UIViewController> &content,
                                                                 const std::shared_ptr<UIView> &view)
{
    // Closes a calendar that may still be open before its pointer is replaced.
    dismiss();
    currentPopover_ = std::make_shared<IPadPopoverViewController>(content);
    // Choosing a day closes the popover by itself, so the button is left for leaving without a
    // choice.
    currentPopover_->setDoneButtonTitle("cancel"_tag);
    currentPopover_->presentPopoverAtView(view);
}

void KalViewControllerPresentationHelper::dismiss()
{
    if (currentPopover_)
        currentPopover_->dismissPopoverAnimated(true);
}

void KalViewControllerPresentationHelper::didSelectDate(QDate date)
{
    // The gesture that has chosen a day goes on while the popover closes.
    if (!currentPopover_->isPopoverVisible())
        return;
    // Closing comes before the callback; the other way round, it would close a calendar that the
    // callback has just presented.
    dismiss();
    // A copy, because the callback may present the next calendar.
    if (const DateChange completion = currentCompletionBlock_)
        completion(date);
}
