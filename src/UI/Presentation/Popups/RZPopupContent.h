#pragma once

#include "UI/Presentation/Popups/RZPopupAction.h"

// What controllers have that are shown in a popup or on a card, which takes its title from them as well.
class RZPopupContent
{
public:
    virtual ~RZPopupContent() = default;

    // In the order of the buttons. To be there by the time the content's view is loaded.
    const std::vector<std::shared_ptr<RZPopupAction>> &popupActions() const { return popupActions_; }
    void setPopupActions(std::vector<std::shared_ptr<RZPopupAction>> actions) { popupActions_ = std::move(actions); }
    // Stands out. One of the above.
    RZPopupAction *preferredPopupAction() const { return preferredPopupAction_.get(); }
    void setPreferredPopupAction(Weak<RZPopupAction> action) { preferredPopupAction_ = std::move(action); }

    // Where the traveller is writing; a card keeps it in sight.
    UIView *activeInputView() const { return activeInputView_.get(); }
    void setActiveInputView(Weak<UIView> view) { activeInputView_ = std::move(view); }

private:
    std::vector<std::shared_ptr<RZPopupAction>> popupActions_;
    Weak<RZPopupAction> preferredPopupAction_;
    Weak<UIView> activeInputView_;
};
