#pragma once

#include "UI/Presentation/Popovers/IPadPopoverViewController.h"

// One popover of a tablet's screen, remembered so that it can be shown again when the screen has turned.
class RZPopoverPresentationContext : public Object
{
public:
    // Null without an identifier or a controller.
    static std::shared_ptr<RZPopoverPresentationContext> make(const QString &identifier,
                                                              const std::shared_ptr<UIViewController> &viewController,
                                                              const QVariantMap &userInfo = {});

    // The screen finds by it what the popover points at.
    const QString &identifier() const { return identifier_; }
    const std::shared_ptr<UIViewController> &viewController() const { return viewController_; }
    const QVariantMap &userInfo() const { return userInfo_; }

    bool isRestorable() const { return restorable_; }
    void setRestorable(bool restorable) { restorable_ = restorable; }
    unsigned popoverArrowDirection() const { return popoverArrowDirection_; }
    void setPopoverArrowDirection(unsigned permitted) { popoverArrowDirection_ = permitted; }
    using DoneButtonPosition = IPadPopoverViewController::DoneButtonPosition;
    void setDoneButtonPosition(DoneButtonPosition position) { doneButtonPosition_ = position; }

    // Made on first use, as the context is then.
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
