/*
 * Fills a view with a picker and turns the keys that leave it into an Exit for the owner's
 * callback. Other keys take the base class's path.
 */
#include "UI/ReservationForm/Pickers/PickerHolderView.h"

#include <QKeyEvent>

// Static, because DetailPopover also uses it for its list of countries, which has no holder view.
// Both thus leave on the same keys.
std::optional<PickerHolderView::Exit> PickerHolderView::exitForKey(int key)
{
    switch (key) {
    case Qt::Key_Return:
    case Qt::Key_Enter: return PickerHolderView::Exit::Confirm;
    case Qt::Key_Escape: return PickerHolderView::Exit::Dismiss;
    case Qt::Key_Tab: return PickerHolderView::Exit::Next;
    case Qt::Key_Backtab: return PickerHolderView::Exit::Previous;
    default: return std::nullopt;
    }
}

PickerHolderView::PickerHolderView(const std::shared_ptr<UIPickerView> &picker, std::function<void(Exit)> exit)
    : UIView({{}, UIPickerView::defaultSize}), exit_(std::move(exit))
{
    setBackgroundColor(Qt::white);
    picker->setFrame(bounds());
    picker->setAutoresizingMask(FlexibleSize);
    addSubview(picker);
}

bool PickerHolderView::keyPressed(const QKeyEvent &event)
{
    const auto exit = exitForKey(event.key());
    if (!exit)
        return UIView::keyPressed(event);
    // Leaving may destroy this view.
    const auto leave = exit_;
    leave(*exit);
    return true;
}
