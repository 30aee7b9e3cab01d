/*
 * Shows titled buttons as an action sheet, with a new alert controller for each showing. A tap
 * arrives in two steps: willRun() tells the delegate of the click and the coming dismissal, then
 * the action's handler calls ended(). Dismissal from code skips the click but finishes in ended()
 * too, which clears the state for another showing.
 */
#include "Platform/Containers/UIActionSheet.h"

#include "Platform/Containers/UIAlertController.h"
#include "Platform/Views/UIWindow.h"

namespace {

class SheetController : public UIAlertController
{
public:
    SheetController(const QString &title, std::function<void(const Action &)> chosen,
                    std::function<void(UIView &)> arranged)
        : UIAlertController(title, {}, UIAlertControllerStyle::ActionSheet), chosen_(std::move(chosen)),
          arranged_(std::move(arranged)) {}

    void viewDidLayoutSubviews() override { arranged_(*view()); }

private:
    void willRun(const Action &action) override { chosen_(action); }

    std::function<void(const Action &)> chosen_;
    std::function<void(UIView &)> arranged_;
};

} // namespace

UIActionSheet::UIActionSheet(const QString &title, Weak<UIActionSheetDelegate> delegate)
    : title_(title), delegate_(std::move(delegate))
{
}

int UIActionSheet::addButtonWithTitle(const QString &title)
{
    buttons_.push_back(title);
    return numberOfButtons() - 1;
}

void UIActionSheet::show(UIView &view, const std::optional<QRectF> &rect, bool animated)
{
    if (controller_ || !view.window() || !view.window()->rootViewController())
        return;
    std::vector<UIAlertController::Action> actions;
    for (int index = 0; index < numberOfButtons(); ++index) {
        // The cancel index wins if both indices are equal; the default of -1 matches no button.
        const UIAlertActionStyle style = index == cancelIndex_ ? UIAlertActionStyle::Cancel
            : index == destructiveIndex_                       ? UIAlertActionStyle::Destructive
                                                               : UIAlertActionStyle::Default;
        actions.push_back(std::make_shared<UIAlertAction>(buttons_[size_t(index)], style, [this, index](auto &) { ended(index); }));
    }
    // Looks the action up by identity, not by title, so buttons with equal titles keep their own
    // indices. The delegate is checked again because the first call may have removed it.
    const auto chosen = [this, actions](const UIAlertController::Action &action) {
        const int index = int(std::ranges::find(actions, action) - actions.begin());
        if (delegate_)
            delegate_->actionSheetClickedButton(*this, index);
        if (delegate_)
            delegate_->actionSheetWillDismiss(*this, index);
    };
    const auto arranged = [this](UIView &sheet) { sheetDidLayoutSubviews(sheet); };
    controller_ = std::make_shared<SheetController>(title_, chosen, arranged);
    for (const auto &action : actions)
        controller_->addAction(action);
    if (UIPopoverPresentationController *popover = controller_->popoverPresentationController()) {
        popover->setSourceView(&view);
        // Without a rectangle the anchor is a tiny square: bounds of 320 by 480 at the origin give
        // (160, 240, 1, 1).
        popover->setSourceRect(rect.value_or(QRectF(view.bounds().center(), QSizeF(1, 1))));
        popover->setPermittedArrowDirections(rect ? UIPopoverArrowDirectionAny : UIPopoverArrowDirectionUnknown);
    }
    // From here to ended() the sheet owns itself, so the plain this in the callbacks stays valid
    // if the caller drops it.
    self_ = shared_from_this();
    if (delegate_)
        delegate_->actionSheetWillPresent(*this);
    auto presenter = view.window()->rootViewController();
    while (const auto above = presenter->presentedViewController())
        presenter = above;
    presenter->presentViewController(controller_, animated, [this, alive = self_] {
        if (delegate_)
            delegate_->actionSheetDidPresent(*this);
    });
}

void UIActionSheet::dismissWithClickedButtonIndex(int index, bool animated)
{
    if (!controller_)
        return;
    if (delegate_)
        delegate_->actionSheetWillDismiss(*this, index);
    controller_->dismissViewController(animated, [this, index] { ended(index); });
}

void UIActionSheet::ended(int index)
{
    // This may be the last reference, so it is held until the delegate returns. The controller is
    // cleared earlier, which lets the delegate show the sheet again.
    const auto alive = std::exchange(self_, nullptr);
    controller_.reset();
    if (delegate_)
        delegate_->actionSheetDidDismiss(*this, index);
}
