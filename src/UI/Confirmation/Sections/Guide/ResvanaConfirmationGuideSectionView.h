#pragma once

#include "Platform/Foundation/Subscription.h"
#include "UI/Confirmation/Sections/ResvanaConfirmationSectionView.h"

class RZCompletedResvana;
class UIButton;
class UILabel;

// Offers the guide of the property's city. A tap opens the guide, or downloads it and opens the list of guides.
class ResvanaConfirmationGuideSectionView : public ResvanaConfirmationSectionView
{
public:
    static bool isShownFor(const RZCompletedResvana &resvana);

    ResvanaConfirmationGuideSectionView(const RZCompletedResvana &resvana, Weak<UIViewController> presenter);

private:
    void guidesUpdated();
    void viewTapped();

    const qint64 cityUFI_;
    const Weak<UIViewController> presenter_;
    const std::shared_ptr<UILabel> title_;
    const std::shared_ptr<UIButton> downloadsButton_;
    Subscription guidesReloads_;
};
