/*
 * Declares the alert's view, which arranges its parts but leaves taps and texts to its owner
 * through the accessors.
 */
#pragma once

#include "Platform/Views/UIView.h"

class UIButton;
class UILabel;

// A centred rounded box with a custom view, a message and full-width buttons.
class RZCustomAlertView : public UIView
{
public:
    RZCustomAlertView();

    const std::shared_ptr<UIButton> &closeButton() const { return closeButton_; }
    const std::shared_ptr<UILabel> &messageLabel() const { return messageLabel_; }
    // Null until a custom view is set.
    const std::shared_ptr<UIView> &customView() const { return customView_; }
    void setCustomView(const std::shared_ptr<UIView> &view);
    const std::vector<std::shared_ptr<UIButton>> &actionButtons() const { return actionButtons_; }
    // From top to bottom
    void setActionButtons(std::vector<std::shared_ptr<UIButton>> buttons);

private:
    // The background view is the visible box and holds both containers and the message.
    const std::shared_ptr<UIView> alertBackgroundView_, customViewContainerView_, actionButtonContainerView_;
    const std::shared_ptr<UILabel> messageLabel_;
    const std::shared_ptr<UIButton> closeButton_;
    std::shared_ptr<UIView> customView_;
    // Kept so that the next setActionButtons() call can remove them.
    std::vector<std::shared_ptr<UIButton>> actionButtons_;
};
