#pragma once

#include "UI/Presentation/Popovers/IPadPopoverViewController.h"

// The state of a tablet popover, kept so that it can be shown again after rotation.
class RZPopoverPresentationContext : public Object
{
public:
    // Returns null if the identifier or the controller is missing.
    static std::shared_ptr<RZPopoverPresentationContext> make(const QString &identifier,
                                                              const std::shared_ptr<UIViewController> &viewController,
                                                              const QVariantMap &userInfo = {});

    // The screen uses this to look up the popover's source view.
    const QString &identifier() const { return identifier_; }
    const std::shared_ptr<UIViewController> &viewController() const { return viewController_; }
    const QVariantMap &userInfo() const { return userInfo_; }

    bool isRestorable() const { return restorable_; }
    void setRestorable(bool restorable) { restorable_ = restorable; }
    unsigned popoverArrowDirection() const { return popoverArrowDirection_; }
    void setPopoverArrowDirection(unsigned permitted) { popoverArrowDirection_ = permitted; }
    using DoneButtonPosition = IPadPopoverViewController::DoneButtonPosition;
    void setDoneButtonPosition(DoneButtonPosition position) { doneButtonPosition_ = position; }

    // Created on first use from the context's current settings.
    const std::shared_ptr<IPadPopoverViewController> &popoverController();
    bool isPopoverVisible() const { return popoverController_ && popoverController_->isPopoverVisible(); }
    void dismissPopoverAnimated(bool animated);

private:
    RZPopoverPresentationContext(const QString &identifier, const std::shared_ptr<UIViewController> &viewController,
                                 const QVariantMap &userInfo)
        : identifier_(identifier), viewController_(viewController), userInfo_(userInfo)
    {
    }

    const QString identifier_;
    const std::shared_ptr<UIViewController> viewController_;
    const QVariantMap userInfo_;
    std::shared_ptr<IPadPopoverViewController> popoverController_;
    unsigned popoverArrowDirection_ = UIPopoverArrowDirectionAny;
    DoneButtonPosition doneButtonPosition_ = DoneButtonPosition::Leading;
    bool restorable_ = true;
};
