#pragma once

#include "Platform/Views/UIView.h"
#include "UI/Confirmation/Sections/ResvanaConfirmationActionDelegate.h"

class RZCompletedResvana;

// The property, the dates and the prices. The compact layout has the prices above the dates, and no property.
class ResvanaConfirmationResvanaInfoSectionMainView : public UIView
{
public:
    ResvanaConfirmationResvanaInfoSectionMainView(const RZCompletedResvana &resvana,
                                                  const Weak<ResvanaConfirmationActionDelegate> &delegate);

    void setCompact(bool isCompact);

private:
    void makeLayouts(UIView &dates, UIView &prices);

    const std::shared_ptr<UIView> imageView_, hotelNameRatingInfoView_;
    LayoutConstraints fullLayout_, compactLayout_;
};
