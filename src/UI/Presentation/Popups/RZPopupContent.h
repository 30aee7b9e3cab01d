#pragma once

#include "UI/Presentation/Popups/RZPopupAction.h"

// The interface of controllers shown in a popup or card, which also uses their title.
class RZPopupContent
{
public:
    virtual ~RZPopupContent() = default;

    // In button order. Add them before the content's view finishes loading.
    const std::vector<std::shared_ptr<RZPopupAction>> &popupActions() const { return popupActions_; }
    void setPopupActions(std::vector<std::shared_ptr<RZPopupAction>> actions) { popupActions_ = std::move(actions); }
    // The highlighted action; must be one of popupActions().
    RZPopupAction *preferredPopupAction() const { return preferredPopupAction_.get(); }
    void setPreferredPopupAction(Weak<RZPopupAction> action) { preferredPopupAction_ = std::move(action); }

    // The view being edited; a card keeps it visible.
    UIView *activeInputView() const { return activeInputView_.get(); }
    void setActiveInputView(Weak<UIView> view) { activeInputView_ = std::move(view); }

private:
    std::vector<std::shared_ptr<RZPopupAction>> popupActions_;
    Weak<RZPopupAction> preferredPopupAction_;
    Weak<UIView> activeInputView_;
};
