/*
 * Builds two outlined date buttons of equal size, each with its own action, and sets their dates
 * together. The actions are fixed at construction, while the dates come later through setDates().
 */
#include "iPadUI/Rooms/Cells/RZOutlinedCheckInCheckOutButtonsView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DateViews/RZSimpleDateWeekdayView.h"
#include "UI/DesignSystem/ResvanaColors.h"

static std::shared_ptr<RZSimpleDateWeekdayView> outlinedDateButton(const QString &title,
                                                                   RZOutlinedCheckInCheckOutButtonsView::Action action)
{
    const auto button = std::make_shared<RZSimpleDateWeekdayView>();
    button->setTitle(title);
    button->layer()->setBorderWidth(1);
    button->layer()->setBorderColor(resvanaBrightBlueColor());
    button->layer()->setCornerRadius(4);
    // The button stores this closure, so a strong pointer to itself in it would keep the button
    // alive forever. The weak one is locked at the tap, and the action receives the tapped button.
    button->onTap([action = std::move(action), weakButton = std::weak_ptr(button)] { action(weakButton.lock()); });
    // Fixed sizes make the pair 310 wide: 150 + 10 + 150.
    activate({button->width() == 150, button->height() == 72});
    return button;
}

RZOutlinedCheckInCheckOutButtonsView::RZOutlinedCheckInCheckOutButtonsView(Action changeCheckIn, Action changeCheckOut)
    : checkInButton_(outlinedDateButton(translatedStringForTag("check_in_date"), std::move(changeCheckIn))),
      checkOutButton_(outlinedDateButton(translatedStringForTag("check_out_date"), std::move(changeCheckOut)))
{
    addFillingSubview(*this, rowOf({checkInButton_, checkOutButton_}, 10));
}

// Takes both dates as given, without checking that check-out follows check-in.
void RZOutlinedCheckInCheckOutButtonsView::setDates(QDate checkIn, QDate checkOut)
{
    checkInButton_->setDate(checkIn);
    checkOutButton_->setDate(checkOut);
}
