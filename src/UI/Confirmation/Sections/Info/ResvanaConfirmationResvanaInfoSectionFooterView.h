#pragma once

#include "Platform/Views/UIView.h"
#include "UI/Confirmation/Sections/ResvanaConfirmationActionDelegate.h"

class UILabel;

// The guest's comments, if there are any, and the invitation to save the confirmation.
class ResvanaConfirmationResvanaInfoSectionFooterView : public UIView
{
public:
    ResvanaConfirmationResvanaInfoSectionFooterView(const QString &comments,
                                                    const Weak<ResvanaConfirmationActionDelegate> &delegate);

    void setCompact(bool isCompact);

private:
    const std::shared_ptr<UILabel> saveLabel_;
};
