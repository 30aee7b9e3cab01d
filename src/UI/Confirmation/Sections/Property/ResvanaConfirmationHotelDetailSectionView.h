#pragma once

#include "UI/Confirmation/Sections/CollapsibleView.h"
#include "UI/Confirmation/Sections/ResvanaConfirmationActionDelegate.h"
#include "UI/Confirmation/Sections/ResvanaConfirmationSectionView.h"

class RZCompletedResvana;

// The property's contact details and buttons, member perks, payment details and, on a tap, its policies.
class ResvanaConfirmationHotelDetailSectionView : public ResvanaConfirmationSectionView
{
public:
    ResvanaConfirmationHotelDetailSectionView(
        const RZCompletedResvana &resvana, const Weak<ResvanaConfirmationActionDelegate> &actionDelegate,
        const std::shared_ptr<ExpandedParts> &expandedParts = std::make_shared<ExpandedParts>());
};
