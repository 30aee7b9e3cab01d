#pragma once

#include "UI/Confirmation/Sections/ResvanaConfirmationActionDelegate.h"
#include "UI/Confirmation/Sections/ResvanaConfirmationSectionView.h"

class RZCompletedResvana;
class ResvanaConfirmationResvanaInfoSectionMainView;
class ResvanaConfirmationResvanaInfoSectionFooterView;

// The number and PIN, the property, dates and prices, the guest's comments and the button that saves a picture.
class ResvanaConfirmationResvanaInfoSectionView : public ResvanaConfirmationSectionView
{
public:
    ResvanaConfirmationResvanaInfoSectionView(const RZCompletedResvana &resvana,
                                              const Weak<ResvanaConfirmationActionDelegate> &delegate);

    // To hide in pictures that are shared.
    const std::shared_ptr<UILabel> &pinLabel() const { return pinLabel_; }

private:
    void setCompact(bool isCompact) override;

    const std::shared_ptr<ResvanaConfirmationResvanaInfoSectionMainView> mainView_;
    std::shared_ptr<ResvanaConfirmationResvanaInfoSectionFooterView> footerView_; // may be null
    std::shared_ptr<UILabel> pinLabel_;
};
