#pragma once

#include "Platform/Containers/UIPopoverController.h"

// For screens that have something to do before the popover around them closes.
class IPadPopoverContent
{
public:
    virtual ~IPadPopoverContent() = default;
    virtual void actionClose() = 0;
};

// Closes every one of these popovers that is open.
inline const QString IPadPopoverViewControllerActionClose = QStringLiteral("IPadPopoverViewControllerActionClose");

// The popover of tablets: a screen under a bar of its own, with a button that closes it.
class IPadPopoverViewController : public UIPopoverController
{
public:
    explicit IPadPopoverViewController(const std::shared_ptr<UIViewController> &content);

    enum class DoneButtonPosition { Leading, Trailing };

    const std::shared_ptr<UIViewController> &rootViewController() const { return rootViewController_; }
    // These two are to be set before the popover is shown.
    void setDoneButtonTitle(const QString &title) { doneButtonTitle_ = title; }
    void setDoneButtonPosition(DoneButtonPosition position) { doneButtonPosition_ = position; }

    // A view that isn't on the screen gets no popover.
    void presentPopoverAtView(const std::shared_ptr<UIView> &view,
                              unsigned permittedArrowDirections = UIPopoverArrowDirectionAny);
    // Where its view stands now.
    void reposition();
    void presentPopoverFromRect(const QRectF &rect, const std::shared_ptr<UIView> &inView,
                                unsigned permittedArrowDirections, bool animated) override;
    void actionClose();

private:
    void addDoneButton();

    const std::shared_ptr<UIViewController> rootViewController_;
    QString doneButtonTitle_;
    DoneButtonPosition doneButtonPosition_ = DoneButtonPosition::Leading;
    Weak<UIView> anchorView_;
    Subscription closesAll_;
};
