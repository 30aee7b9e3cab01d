/*
 * Lets an action sheet run a function for each button while its own delegate keeps working. An
 * adapter attached to the sheet becomes its delegate, stores the actions by button index and
 * passes each callback on to the delegate that was there before. Depending on one setting for the
 * whole sheet, the action runs at the click or after the dismissal, in both cases before the
 * former delegate hears of it.
 */
#include "UI/Presentation/Alerts/ActionSheetButtons.h"

namespace {

// Runs the actions and forwards to the delegate that it replaces.
class ActionSheetBlockAdapter : public Object, public UIActionSheetDelegate
{
public:
    void takePlaceIn(UIActionSheet &sheet)
    {
        // Without this check, a second call would make the adapter its own delegate, and
        // forwarding would never end. If the sheet was given another delegate in the meantime, the
        // adapter takes its place again and forwards to the new one.
        if (sheet.delegate() == this)
            return;
        delegate_ = sheet.delegate();
        sheet.setDelegate(this);
    }
    void setWhenDismissed(bool whenDismissed) { whenDismissed_ = whenDismissed; }
    void setAction(int index, std::function<void()> action) { actions_[index] = std::move(action); }

    void actionSheetWillPresent(UIActionSheet &sheet) override
    {
        if (delegate_)
            delegate_->actionSheetWillPresent(sheet);
    }
    void actionSheetDidPresent(UIActionSheet &sheet) override
    {
        if (delegate_)
            delegate_->actionSheetDidPresent(sheet);
    }
    void actionSheetClickedButton(UIActionSheet &sheet, int index) override
    {
        if (!whenDismissed_)
            run(index);
        if (delegate_)
            delegate_->actionSheetClickedButton(sheet, index);
    }
    void actionSheetWillDismiss(UIActionSheet &sheet, int index) override
    {
        if (delegate_)
            delegate_->actionSheetWillDismiss(sheet, index);
    }
    void actionSheetDidDismiss(UIActionSheet &sheet, int index) override
    {
        if (whenDismissed_)
            run(index);
        if (delegate_)
            delegate_->actionSheetDidDismiss(sheet, index);
    }

private:
    void run(int index)
    {
        // At most one action runs for each adapter. The flag is also set for an index without an
        // action, such as that of a button added directly to the sheet.
        if (std::exchange(buttonHandled_, true))
            return;
        const auto found = actions_.find(index);
        if (found != actions_.end() && found->second)
            found->second();
    }

    Weak<UIActionSheetDelegate> delegate_;
    std::unordered_map<int, std::function<void()>> actions_;
    bool whenDismissed_ = false;
    bool buttonHandled_ = false;
};

} // namespace

static ActionSheetBlockAdapter &adapterOf(UIActionSheet &sheet)
{
    auto &adapter = sheet.attached<ActionSheetBlockAdapter>();
    adapter.takePlaceIn(sheet);
    return adapter;
}

void addButtons(UIActionSheet &sheet, const std::vector<ActionSheetButton> &buttons, bool whenDismissed)
{
    // Applies to the buttons that are already there as well, so the last call decides for the
    // whole sheet.
    adapterOf(sheet).setWhenDismissed(whenDismissed);
    for (const ActionSheetButton &button : buttons) {
        // The sheet assigns the index, so buttons it already has don't upset the assignment of
        // actions.
        const int index = addButtonWithTitle(sheet, button.title, button.action);
        if (button.kind == ActionSheetButtonKind::Cancel)
            sheet.setCancelButtonIndex(index);
        else if (button.kind == ActionSheetButtonKind::Destructive)
            sheet.setDestructiveButtonIndex(index);
    }
}

int addButtonWithTitle(UIActionSheet &sheet, const QString &title, std::function<void()> action)
{
    const int index = sheet.addButtonWithTitle(title);
    adapterOf(sheet).setAction(index, std::move(action));
    return index;
}
