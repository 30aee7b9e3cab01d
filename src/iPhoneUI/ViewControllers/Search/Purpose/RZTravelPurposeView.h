#pragma once

#include "Platform/Foundation/Weak.h"
#include "Platform/Views/UIView.h"
#include "iPhoneUI/ViewControllers/Search/Purpose/RZTravelPurposeViewDelegate.h"

class UIButton;
class UILabel;

// Says what the search of the stay being reserved is for, and changes it: business, leisure, or neither.
class RZTravelPurposeView : public UIView
{
public:
    enum class Variant { TwoButtons = 1, ChooseButton };
    static std::shared_ptr<RZTravelPurposeView> newWithDelegate(Weak<RZTravelPurposeViewDelegate> delegate,
                                                                Variant variant = Variant::TwoButtons);

    // After the purpose was changed elsewhere.
    virtual void update() = 0;
    // In another language or text size.
    virtual void reloadLabels() = 0;

protected:
    explicit RZTravelPurposeView(Weak<RZTravelPurposeViewDelegate> delegate);

    static TravelPurpose purpose();
    static void setPurpose(TravelPurpose purpose);
    // Tells everybody, and shows it.
    void travelPurposeSelectionChanged();

    const Weak<RZTravelPurposeViewDelegate> delegate_;
    const std::shared_ptr<UILabel> titleLabel_;

private:
    void whatIsTravelPurposeButtonTapped();
};
