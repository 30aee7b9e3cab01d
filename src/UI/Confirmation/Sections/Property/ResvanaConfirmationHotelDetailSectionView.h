#pragma once

#include "UI/Confirmation/Sections/ResvanaConfirmationActionDelegate.h"
#include "UI/Confirmation/Sections/ResvanaConfirmationSectionView.h"

class CollapsibleView;
class RZCompletedResvana;

// The property's contact details and buttons, member perks, payment details and, on a tap, its policies.
class ResvanaConfirmationHotelDetailSectionView : public ResvanaConfirmationSectionView
{
public:
    ResvanaConfirmationHotelDetailSectionView(const RZCompletedResvana &resvana,
                                              const Weak<ResvanaConfirmationActionDelegate> &actionDelegate);

private:
    std::shared_ptr<UIView> makePolicies(const RZCompletedResvana &resvana);
    void expandButtonTapped();

    std::shared_ptr<CollapsibleView> policies_;
};
