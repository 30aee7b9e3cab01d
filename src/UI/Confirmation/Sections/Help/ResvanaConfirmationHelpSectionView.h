#pragma once

#include "Core/DataModel/Search/TravelPurpose.h"
#include "UI/Confirmation/Sections/ResvanaConfirmationActionDelegate.h"
#include "UI/Confirmation/Sections/ResvanaConfirmationSectionView.h"

class ContactRow;
class RZCompletedResvana;
class UIButton;

// Ways to reach the property and customer service, to manage the reservation and to mark its travel purpose.
class ResvanaConfirmationHelpSectionView : public ResvanaConfirmationSectionView
{
public:
    ResvanaConfirmationHelpSectionView(std::shared_ptr<RZCompletedResvana> resvana,
                                       const Weak<ResvanaConfirmationActionDelegate> &actionDelegate);

    // The anchor of the manage popover. Null if the reservation can't be managed.
    const std::shared_ptr<UIButton> &myResvanaButton() const { return myResvanaButton_; }

private:
    void didTapOnChangeTravelPurpose();
    void updateResvana(TravelPurpose purpose);
    void showTravelPurpose();

    const std::shared_ptr<RZCompletedResvana> resvana_;
    std::shared_ptr<UIButton> myResvanaButton_;
    std::shared_ptr<ContactRow> travelPurposeRow_;
    bool isTravelPurposePending_ = false; // from the tap until the sheet is cancelled or the server responds
};
