/*
 * Keeps the wanted guest name, guest count and smoking preference apart from the room, which is
 * held through a pointer to const, so edits stay in this screen until a change is made.
 * askToConfirm takes the price change, and changeRoom the price that was confirmed.
 */
#pragma once

#include "Core/Managing/RZRemoteResvanaManager.h"
#include "UI/Presentation/Forms/RZSingleTextFieldViewController.h"
#include "iPhoneUI/ViewControllers/Manage/Base/ReservationChangeScreen.h"

// Changes a room's guest name, number of guests and smoking preference.
class RZChangeGuestDetailsViewController : public ReservationChangeScreen,
                                           public RZSingleTextFieldViewControllerDelegate
{
public:
    RZChangeGuestDetailsViewController(std::shared_ptr<RZRemoteResvanaManager> manager,
                                       std::shared_ptr<const RZRoomReservation> room,
                                       std::function<void()> didChangeResvana);

    void viewDidLoad() override;

private:
    std::vector<Section> makeSections() override;
    Row nameRow();
    Row guestsRow();
    Row smokingRow();
    void editName();
    void singleTextFieldViewControllerTextDidChange(RZSingleTextFieldViewController &, const QString &text) override;

    // An empty new name counts as no change: with "Ann" stored and nothing entered this gives
    // "Ann". A name can therefore be replaced, but not cleared.
    QString guestName() const { return newGuestName_.isEmpty() ? room_->guestName : newGuestName_; }
    SmokingPreference smokingPreference() const;
    RoomGuestDetails wantedDetails() const;
    void updateActionButton();
    void checkChange();
    void askToConfirm(const RZRemoteResvanaManager::PriceChange &price);
    void changeRoom(double confirmedPrice);

    const std::shared_ptr<RZRemoteResvanaManager> manager_;
    const std::shared_ptr<const RZRoomReservation> room_;
    const std::function<void()> didChangeResvana_;
    QString newGuestName_; // null while unchanged
    // Has no initializer, so the constructor has to set it.
    int numberOfGuests_;
    SmokingPreference newSmokingPreference_ = SmokingPreference::None;
};
