/*
 * Implements an action sheet with numbered buttons and a delegate on top of an alert controller.
 * show() turns the buttons into actions in the same order, so a button's index is also its
 * action's. A chosen button is reported as clicked and about to dismiss by the controller, and as
 * dismissed by the action's handler. Dismissal without a button reports the index -1. Dismissal by
 * code reports the given index but no click.
 */
#include "Platform/Containers/Alerts/UIActionSheet.h"

#include "Platform/Containers/Alerts/UIAlertController.h"
#include "Platform/Views/UIWindow.h"

class UIActionSheet::Controller : public UIAlertController
{
public:
    // The sheet must already be owned by a shared_ptr, or shared_from_this() throws.
    explicit Controller(UIActionSheet &sheet)
        : UIAlertController(sheet.title(), {}, UIAlertControllerStyle::ActionSheet), sheet_(sheet),
          owned_(sheet.shared_from_this())
    {
    }

    void viewDidLayoutSubviews() override { sheet_.sheetDidLayoutSubviews(*view()); }

private:
    void willRun(const Action &action) override
    {
        const int index = int(std::ranges::find(actions(), action) - actions().begin());
        if (sheet_.delegate_)
            sheet_.delegate_->actionSheetClickedButton(sheet_, index);
        sheet_.willEnd(index);
    }
    void didDismissWithoutAction() override
    {
        sheet_.willEnd(-1);
        sheet_.ended(-1);
    }

    UIActionSheet &sheet_;
    const std::shared_ptr<const Object> owned_; // keeps sheet_ alive
};

UIActionSheet::UIActionSheet(const QString &title, Weak<UIActionSheetDelegate> delegate)
    : title_(title), delegate_(std::move(delegate))
{
}

int UIActionSheet::addButtonWithTitle(const QString &title)
{
    buttons_.push_back(title);
    // The index of the new button: 0 for the first, 1 for the second.
    return numberOfButtons() - 1;
}

void UIActionSheet::show(UIView &view, const std::optional<QRectF> &rect, bool animated)
{
    // Does nothing if the sheet is already up, or if the view has no window with a root controller
    // to present from.
    if (controller_ || !view.window() || !view.window()->rootViewController())
        return;
    const auto controller = std::make_shared<Controller>(*this);
    controller_ = controller;
    const auto keptAlive = shared_from_this();
    for (int index = 0; index < numberOfButtons(); ++index) {
        // If one index is both cancel and destructive, cancel wins.
        const UIAlertActionStyle style = index == cancelIndex_ ? UIAlertActionStyle::Cancel
            : index == destructiveIndex_                       ? UIAlertActionStyle::Destructive
                                                               : UIAlertActionStyle::Default;
        controller_->addAction(std::make_shared<UIAlertAction>(buttons_[index], style,
                                                               [this, keptAlive, index](auto &) { ended(index); }));
    }
    if (UIPopoverPresentationController *popover = controller_->popoverPresentationController()) {
        popover->setSourceView(&view);
        // Without a rectangle, the popover points to a spot of 1 by 1 at the view's centre.
        popover->setSourceRect(rect.value_or(QRectF(view.bounds().center(), QSizeF(1, 1))));
        popover->setPermittedArrowDirections(rect ? UIPopoverArrowDirectionAny : UIPopoverArrowDirectionUnknown);
    }
    if (delegate_)
        delegate_->actionSheetWillPresent(*this);
    // Climbs to the topmost controller, because one that is already presenting can't present
    // another.
    auto presenter = view.window()->rootViewController();
    while (const auto above = presenter->presentedViewController())
        presenter = above;
    presenter->presentViewController(controller, animated, [this, keptAlive] {
        if (delegate_)
            delegate_->actionSheetDidPresent(*this);
    });
}

void UIActionSheet::dismissWithClickedButtonIndex(int index, bool animated)
{
    if (!controller_)
        return;
    // The delegate may drop its last reference to the sheet in one of the calls below.
    const auto keptAlive = shared_from_this();
    willEnd(index);
    controller_->dismissViewController(animated);
    // Reported at once, without waiting for the animation.
    ended(index);
}

void UIActionSheet::willEnd(int index)
{
    if (delegate_)
        delegate_->actionSheetWillDismiss(*this, index);
}

void UIActionSheet::ended(int index)
{
    const auto keptAlive = shared_from_this();
    // Cleared before the delegate hears of it, so that the delegate can show the sheet again from
    // that call.
    controller_ = {};
    if (delegate_)
        delegate_->actionSheetDidDismiss(*this, index);
}
