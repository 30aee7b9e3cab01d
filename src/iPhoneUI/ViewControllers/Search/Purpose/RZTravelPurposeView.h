#pragma once

#include "Platform/Foundation/Weak.h"
#include "Platform/Views/UIView.h"
#include "iPhoneUI/ViewControllers/Search/Purpose/RZTravelPurposeViewDelegate.h"

class UIButton;
class UILabel;

// Shows and edits the current search's travel purpose: business, leisure or none.
class RZTravelPurposeView : public UIView
{
public:
    enum class Variant { TwoButtons = 1, ChooseButton };
    static std::shared_ptr<RZTravelPurposeView> newWithDelegate(Weak<RZTravelPurposeViewDelegate> delegate,
                                                                Variant variant = Variant::TwoButtons);

    // Call after the purpose was changed elsewhere.
    virtual void update() = 0;
    // Call after a language change.
    virtual void reloadLabels() = 0;

protected:
    explicit RZTravelPurposeView(Weak<RZTravelPurposeViewDelegate> delegate);

    static TravelPurpose purpose();
    static void setPurpose(TravelPurpose purpose);
    // Notifies observers and updates the view.
    void travelPurposeSelectionChanged();

    const Weak<RZTravelPurposeViewDelegate> delegate_;
    const std::shared_ptr<UILabel> titleLabel_;

private:
    void whatIsTravelPurposeButtonTapped();
};
