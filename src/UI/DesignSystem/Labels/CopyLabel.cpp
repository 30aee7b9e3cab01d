/*
 * Lets a label open the shared edit menu and put its text on the pasteboard. Both gestures end in
 * handleTaps, which shows the menu, keeps the label highlighted until the menu hides, and then
 * calls the owner's handler and tracks the event.
 */
#include "UI/DesignSystem/Labels/CopyLabel.h"

#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/TextInput/Editing/UIMenuController.h"
#include "Platform/TextInput/Editing/UIPasteboard.h"
#include "Platform/Views/Gestures/UILongPressGestureRecognizer.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"

CopyLabel::CopyLabel(const QRectF &frame, bool shouldAllowTextSelection, const QString &analyticsLabel)
    : UILabel(frame), analyticsLabel_(analyticsLabel)
{
    setAllowsTextSelection(shouldAllowTextSelection);
}

void CopyLabel::setAllowsTextSelection(bool allows)
{
    // The exchange returns the former value, so setting true twice doesn't add the gestures twice.
    const bool didAllow = std::exchange(allowsTextSelection_, allows);
    if (allows && !didAllow)
        attachTapHandler();
    while (!allows && !gestureRecognizers().empty())
        removeGestureRecognizer(gestureRecognizers().back().get());
}

void CopyLabel::attachTapHandler()
{
    // A UIKit label ignores touches by default, and its recognizers would never fire.
    setUserInteractionEnabled(true);
    addGestureRecognizer(
        std::make_shared<UITapGestureRecognizer>([this] { handleTaps(tapHandler_, "Copy Action Menu show (Tap)"); }));
    onLongPress(*this, [this] { handleTaps(longTapHandler_, "Copy Action Menu show (LongTap)"); });
}

void CopyLabel::handleTaps(const std::function<void()> &handler, const QString &event)
{
    // The menu finds its actions through the first responder, so this comes before it is shown.
    becomeFirstResponder();
    UIMenuController &menu = UIMenuController::shared();
    // A menu that is already open stays as it is, and without a superview there are no coordinates
    // for the target. The handler and the tracking still run in both cases.
    if (!menu.isMenuVisible() && superview()) {
        const auto unhighlight = [this](const Notification &) {
            setHighlighted(false);
            menuHides_.end();
        };
        menuHides_ = NotificationCenter::observe(UIMenuControllerWillHideMenuNotification, unhighlight);
        menu.setTargetRect(frame(), *superview());
        menu.setMenuVisible(true);
        setHighlighted(true);
    }
    if (handler)
        handler();
    trackEvent(event);
}

void CopyLabel::copy()
{
    // A custom action replaces all that follows, including the check for an empty text and the
    // tracking.
    if (copyAction_)
        return copyAction_(*this);
    if (text().isEmpty())
        return;
    UIPasteboard::general().setString(text());
    trackEvent("Copy Action Tapped");
}

void CopyLabel::trackEvent(const QString &action) const
{
    GoogleAnalyticsHelper::trackEvent(action, "Label Copy Action", analyticsLabel_);
}
