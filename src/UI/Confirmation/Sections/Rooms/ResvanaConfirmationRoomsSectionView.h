/*
 * Declares a section that does all its work in the constructor and adds no state of its own.
 */
#pragma once

#include "UI/Confirmation/Sections/CollapsibleView.h"
#include "UI/Confirmation/Sections/ResvanaConfirmationSectionView.h"

class RZCompletedResvana;

// One expandable row for each reserved room.
class ResvanaConfirmationRoomsSectionView : public ResvanaConfirmationSectionView
{
public:
    // Without a second argument the section gets a fresh ExpandedParts that it shares with no
    // other section.
    explicit ResvanaConfirmationRoomsSectionView(
        const RZCompletedResvana &resvana,
        const std::shared_ptr<ExpandedParts> &expandedParts = std::make_shared<ExpandedParts>());
};
