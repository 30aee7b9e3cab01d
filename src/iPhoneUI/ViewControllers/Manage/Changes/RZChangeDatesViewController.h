/*
 * Declares the screen for changing dates, from picking through the server's check to the outcome.
 * The cost found by the check is passed along as an argument and not stored.
 */
#pragma once

#include "Core/Managing/RZRemoteResvanaManager.h"
#include "iPhoneUI/ViewControllers/Manage/Base/ReservationChangeScreen.h"

// Picks new dates for a reservation, checks them with the server, and has the change confirmed.
class RZChangeDatesViewController : public ReservationChangeScreen
{
public:
    explicit RZChangeDatesViewController(std::shared_ptr<RZRemoteResvanaManager> manager);

    void viewDidLoad() override;

private:
    std::vector<Section> makeSections() override;
    void pickCheckIn();
    void pickCheckOut();
    void pickDay(const QString &title, QDate day, QDate earliest, QDate latest, std::function<void(QDate)> picked);
    void checkAvailability();
    void askToConfirm(double newCost);
    void changeDates(double confirmedCost);
    void showConfirmation();
    void trackFailure(const QString &reason);

    const std::shared_ptr<RZRemoteResvanaManager> manager_;
    // Start as the reservation's dates and hold the picked ones afterwards.
    QDate checkInDate_, checkOutDate_;
    // Set after the server accepted the change; makeSections reads it.
    bool changeHasBeenConfirmed_ = false;
};
