/*
 * Puts a screen under a navigation bar, gives it a close button and shows it in a popover. Both
 * ways of presenting go through presentPopoverFromRect, which adds the button first. The button
 * and the close notification both end in actionClose, which tells the content, dismisses the
 * popover and then tells the delegate.
 */
#include "UI/Presentation/Popovers/IPadPopoverViewController.h"

#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/Presentation/NavigationBarStyle.h"

// A navigation controller is used as it is, and other content gets wrapped in one. addDoneButton
// relies on this, since its reference cast throws for any other type.
static std::shared_ptr<UIViewController> underBar(const std::shared_ptr<UIViewController> &content)
{
    if (std::dynamic_pointer_cast<UINavigationController>(content))
        return content;
    auto navigation = std::make_shared<UINavigationController>(content);
    setResvanaStyle(*navigation->navigationBar());
    return navigation;
}

IPadPopoverViewController::IPadPopoverViewController(const std::shared_ptr<UIViewController> &content)
    : UIPopoverController(underBar(content)), rootViewController_(content)
{
    closing_ = NotificationCenter::observe(IPadPopoverViewControllerActionClose, contentViewController().get(),
                                           [this](const Notification &) { actionClose(); });
}

void IPadPopoverViewController::presentPopoverAtView(const std::shared_ptr<UIView> &view,
                                                     unsigned permittedArrowDirections)
{
    // Remembered for reposition, which presents again with the same arguments. The view is held
    // weakly, so once it is gone reposition does nothing.
    anchorView_ = view;
    arrowDirections_ = permittedArrowDirections;
    presentPopoverFromRect(view->bounds(), view, permittedArrowDirections, true);
}

void IPadPopoverViewController::reposition()
{
    if (const auto view = anchorView_.lock())
        presentPopoverAtView(view, arrowDirections_);
}

void IPadPopoverViewController::presentPopoverFromRect(const QRectF &rect, const std::shared_ptr<UIView> &inView,
                                                       unsigned permittedArrowDirections, bool animated)
{
    if (!inView->window())
        return;
    addDoneButton();
    UIPopoverController::presentPopoverFromRect(rect, inView, permittedArrowDirections, animated);
}

void IPadPopoverViewController::addDoneButton()
{
    const auto &navigation = dynamic_cast<const UINavigationController &>(*contentViewController());
    // The button belongs to the first screen of the stack, so screens pushed later don't get it.
    UINavigationItem &item = navigationItem(*navigation.viewControllers().front());
    const bool isTrailing = doneButtonPosition_ == DoneButtonPosition::Trailing;
    // An item already on that side is kept, whether the screen set it or an earlier presentation
    // did. Without this check, each reposition would replace it.
    if (isTrailing ? item.rightBarButtonItem() : item.leftBarButtonItem())
        return;
    const auto done = barButton(doneButtonTitle_, guarded(this, [this] { actionClose(); }));
    if (isTrailing)
        item.setRightBarButtonItem(done);
    else
        item.setLeftBarButtonItem(done);
}

void IPadPopoverViewController::actionClose()
{
    // Makes a repeated close harmless, so content and delegate are not told twice once the popover
    // is hidden.
    if (!isPopoverVisible())
        return;
    // The calls below may drop the last outside reference to this popover.
    const auto keptAlive = shared_from_this();
    if (auto *content = dynamic_cast<IPadPopoverContent *>(rootViewController_.get()))
        content->actionClose();
    dismissPopoverAnimated(true);
    if (delegate())
        delegate()->popoverControllerDidDismissPopover(*this);
}
