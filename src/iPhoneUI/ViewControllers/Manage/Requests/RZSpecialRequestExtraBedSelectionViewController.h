#pragma once

#include "iPhoneUI/ViewControllers/Manage/Requests/RZSpecialRequestSelectionViewController.h"

// An extra bed for an adult, or for a child whose age is picked.
class RZSpecialRequestExtraBedSelectionViewController : public RZSpecialRequestSelectionViewController
{
public:
    explicit RZSpecialRequestExtraBedSelectionViewController(Context context)
        : RZSpecialRequestSelectionViewController(RoomRequestType::ExtraBed, std::move(context))
    {
    }

private:
    void didTapOption(RZSpecialRequestOption &option) override;
    void pickAge(RZSpecialRequestOption &child);
};
