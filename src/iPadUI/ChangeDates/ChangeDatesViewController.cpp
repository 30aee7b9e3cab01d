/*
 * Shows a check-in and a check-out and opens a calendar for the one that is tapped. The calendar
 * helper holds the current dates. Its callbacks lead to setDates(), directly or through
 * moveCheckIn(), which updates the helper and the cell, clears the mark and tells the owner.
 */
#include "iPadUI/ChangeDates/ChangeDatesViewController.h"

#include "Core/Support/Dates/Dates.h"
#include "Platform/Controls/UIButton.h"
#include "iPadUI/ChangeDates/InfoCell2.h"

ChangeDatesViewController::ChangeDatesViewController(QDate checkin, QDate checkout, DatesChanged changed)
    : changed_(std::move(changed)), datesCell_(std::make_shared<InfoCell2>()),
      calendar_(std::make_shared<KalViewControllerPresentationHelper>())
{
    setPreferredContentSize({320, 72});
    setEdgesForExtendedLayout({});
    calendar_->checkIn = checkin;
    calendar_->checkOut = checkout;
}

void ChangeDatesViewController::viewDidLoad()
{
    view()->setBackgroundColor(Qt::white);
    datesCell_->setFrame({0, 0, view()->bounds().width(), preferredContentSize().height()});
    datesCell_->setAutoresizingMask(FlexibleWidth);
    datesCell_->showDates(calendar_->checkIn, calendar_->checkOut);
    view()->addSubview(datesCell_);

    calendar_->onChangeDateCheckIn = guarded(this, [this](QDate day) { moveCheckIn(day); });
    calendar_->onChangeDateCheckOut = guarded(this, [this](QDate day) { setDates(calendar_->checkIn, day); });
    datesCell_->checkInButton->onTap(guarded(this, [this] {
        // Marks the tapped half before its calendar opens. setDates() removes the mark once a day
        // is chosen.
        setDateMode(DateMode::CheckIn);
        calendar_->presentCheckInDateKalInPooverFromView(datesCell_->checkInButton);
    }));
    datesCell_->checkOutButton->onTap(guarded(this, [this] {
        setDateMode(DateMode::CheckOut);
        calendar_->presentCheckOutDateKalInPooverFromView(datesCell_->checkOutButton);
    }));
}

void ChangeDatesViewController::setDateMode(DateMode mode)
{
    datesCell_->checkInOutBackground1->setHidden(mode != DateMode::CheckIn);
    datesCell_->checkInOutBackground2->setHidden(mode != DateMode::CheckOut);
}

void ChangeDatesViewController::moveCheckIn(QDate day)
{
    // Counted before setDates() overwrites the old check-in. With 10 to 13 May and a new check-in
    // on the 20th, 3 nights give the 23rd. If maxCheckoutDate() is earlier, it is used and the
    // stay gets shorter.
    const qint64 nights = calendar_->checkIn.daysTo(calendar_->checkOut);
    setDates(day, std::min(day.addDays(nights), maxCheckoutDate()));
}

void ChangeDatesViewController::setDates(QDate checkin, QDate checkout)
{
    calendar_->checkIn = checkin;
    calendar_->checkOut = checkout;
    datesCell_->showDates(checkin, checkout);
    setDateMode(DateMode::None);
    // Comes last, so the owner is called when the helper and the cell already hold the new dates.
    changed_(checkin, checkout);
}
