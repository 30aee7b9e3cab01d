#pragma once

#include "Core/Localization/TranslationTag.h"
#include "Platform/Containers/UIPopoverController.h"

// For screens that need a callback before their popover closes.
class IPadPopoverContent
{
public:
    virtual ~IPadPopoverContent() = default;
    virtual void actionClose() = 0;
};

// Post this for a popover's contentViewController() to close the popover. Each post also closes "Manage reservation".
inline const QString IPadPopoverViewControllerActionClose = QStringLiteral("IPadPopoverViewControllerActionClose");

// The tablet popover: a screen under its own bar with a close button.
class IPadPopoverViewController : public UIPopoverController
{
public:
    explicit IPadPopoverViewController(const std::shared_ptr<UIViewController> &content);

    enum class DoneButtonPosition { Leading, Trailing };

    const std::shared_ptr<UIViewController> &rootViewController() const { return rootViewController_; }
    // Set these two before showing the popover.
    void setDoneButtonTitle(TranslationTag title) { doneButtonTitle_ = title; }
    void setDoneButtonPosition(DoneButtonPosition position) { doneButtonPosition_ = position; }

    // Does nothing if the view isn't on screen.
    void presentPopoverAtView(const std::shared_ptr<UIView> &view,
                              unsigned permittedArrowDirections = UIPopoverArrowDirectionAny);
    // Moves the popover to its source view's current position.
    void reposition();
    void presentPopoverFromRect(const QRectF &rect, const std::shared_ptr<UIView> &inView,
                                unsigned permittedArrowDirections, bool animated) override;
    void actionClose();

private:
    void addDoneButton();

    const std::shared_ptr<UIViewController> rootViewController_;
    TranslationTag doneButtonTitle_ = "done"_tag;
    DoneButtonPosition doneButtonPosition_ = DoneButtonPosition::Leading;
    Weak<UIView> anchorView_;
    unsigned arrowDirections_ = UIPopoverArrowDirectionAny;
    Subscription closing_;
};
