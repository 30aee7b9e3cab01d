#pragma once

#include "Platform/Views/UIView.h"
#include "UI/Confirmation/Sections/ResvanaConfirmationActionDelegate.h"

class RZCompletedResvana;
class UILabel;

// The guest's comments, if there are any, and the invitation to save the confirmation of a stay to come.
class ResvanaConfirmationResvanaInfoSectionFooterView : public UIView
{
public:
    // False if it would be empty.
    static bool isShownFor(const RZCompletedResvana &resvana);

    ResvanaConfirmationResvanaInfoSectionFooterView(const RZCompletedResvana &resvana,
                                                    const Weak<ResvanaConfirmationActionDelegate> &delegate);

    void setCompact(bool isCompact);

private:
    const std::shared_ptr<UILabel> saveLabel_;
};
