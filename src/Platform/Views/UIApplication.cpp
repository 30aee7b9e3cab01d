/*
 * Holds the state shared by the whole application and routes its events. A key enters through
 * sendKey(), which swallows held presses and may resume typing; deliver() then offers it to the
 * focus and the responders, and at last to escape(), which ends typing or closes what is in front.
 * windows_ runs from back to front by level, so hit testing and the search for a new key window go
 * through it backwards. Its pointers are weak, so an entry may be null until the next show() or
 * hide() removes it.
 */
#include "Platform/Views/UIApplication.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Views/FocusNavigation.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "Platform/Views/Presentation/PopoverBackdrop.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIViewController.h"
#include "Platform/Views/UIWindow.h"
#include "Platform/Views/URLOpener.h"

#include <QFile>
#include <QKeyEvent>
#include <QStandardPaths>
#include <QUrl>

static UIApplication *running = nullptr;

UIApplication::UIApplication()
{
    // The instance built last is the one that shared() returns.
    running = this;
}

UIApplication::~UIApplication()
{
    // An older instance that goes after a newer one was built leaves the newer one in place.
    if (running == this)
        running = nullptr;
}

UIApplication &UIApplication::shared()
{
    if (!running)
        running = &singleton<UIApplication>();
    return *running;
}

static int changesOfLanguage = 0;

void UIApplication::languageChanged()
{
    // Raised before the notification, so that observers already read the new number.
    ++changesOfLanguage;
    NotificationCenter::post(UIApplicationLanguageDidChangeNotification);
}

int UIApplication::languageChanges()
{
    return changesOfLanguage;
}

bool UIApplication::openURL(const QUrl &url)
{
    return PluggedIn<URLOpener>::get().open(url);
}

bool UIApplication::canOpenURL(const QUrl &url) const
{
    if (url.scheme() == "http" || url.scheme() == "https")
        return true;
    // The desktop's MIME cache lists the URL schemes that installed applications handle.
    const QByteArray entry = "\nx-scheme-handler/" + url.scheme().toLatin1() + '=';
    const QStringList folders = QStandardPaths::standardLocations(QStandardPaths::ApplicationsLocation);
    return std::ranges::any_of(folders, [&](const QString &folder) {
        QFile list(folder + "/mimeinfo.cache");
        // The line break and the "=" around the entry make the match exact: for "tel", a line that
        // starts with "x-scheme-handler/telnet=" doesn't count. A folder without a readable list
        // has no handlers.
        return list.open(QIODevice::ReadOnly) && list.readAll().contains(entry);
    });
}

std::vector<std::shared_ptr<UIWindow>> UIApplication::windows() const
{
    std::vector<std::shared_ptr<UIWindow>> windows;
    for (const auto &window : windows_) {
        if (auto shown = window.lock())
            windows.push_back(std::move(shown));
    }
    return windows;
}

UIView *UIApplication::hitTest(const QPointF &point) const
{
    // From front to back. The point becomes relative to the window: (30, 50) in a window at (10,
    // 20) is (20, 30).
    for (auto window = windows_.rbegin(); window != windows_.rend(); ++window) {
        if (UIView *hit = *window ? (*window)->hitTest(point - (*window)->frame().topLeft()) : nullptr)
            return hit;
    }
    return nullptr;
}

void UIApplication::show(UIWindow *window)
{
    // Removing it first brings a window that is shown already to the front of its level.
    hide(window);
    // The place before the first window of a higher level: among levels 0, 0 and 1, a new 0 goes
    // to index 2, in front of its equals.
    const auto above = std::ranges::find_if(
        windows_, [&](const auto &other) { return other && other->windowLevel() > window->windowLevel(); });
    windows_.insert(above, Weak<UIWindow>(window));
    UIScreen::main().setNeedsFullFrame();
}

void UIApplication::hide(UIWindow *window)
{
    std::erase_if(windows_, [&](const auto &other) { return !other || other == window; });
    UIScreen::main().setNeedsFullFrame();
}

void UIApplication::setKeyWindow(UIWindow *window)
{
    if (keyWindow_ == window)
        return;
    if (UIWindow *old = keyWindow_.get()) {
        // Cleared before the calls below, so that code they reach doesn't take the old window for
        // the key window.
        keyWindow_ = nullptr;
        old->resignKeyWindow();
        NotificationCenter::post(UIWindowDidResignKeyNotification, old);
    }
    keyWindow_ = window;
    if (window) {
        window->becomeKeyWindow();
        NotificationCenter::post(UIWindowDidBecomeKeyNotification, window);
    }
}

void UIApplication::replaceKeyWindow()
{
    const auto next = std::ranges::find_if(windows_.rbegin(), windows_.rend(),
                                           [](const auto &window) { return window && window->rootViewController(); });
    setKeyWindow(next == windows_.rend() ? nullptr : next->get());
    updateStatusBar();
}

void UIApplication::setState(UIApplicationState state)
{
    using enum UIApplicationState;
    // Moves one step at a time through Inactive. From Active to Background, it posts that the
    // application will resign, becomes Inactive, and then becomes Background and posts that it has
    // entered it. The "will" notifications go out before the change, the "did" ones after it.
    while (state_ != state) {
        if (state_ == Active) {
            NotificationCenter::post(UIApplicationWillResignActiveNotification, this);
            state_ = Inactive;
        } else if (state_ == Background) {
            NotificationCenter::post(UIApplicationWillEnterForegroundNotification, this);
            state_ = Inactive;
        } else {
            state_ = state;
            NotificationCenter::post(state == Active ? UIApplicationDidBecomeActiveNotification
                                                     : UIApplicationDidEnterBackgroundNotification,
                                     this);
        }
    }
}

QRectF UIApplication::statusBarFrame() const
{
    return statusBarHidden_ ? QRectF() : QRectF(0, 0, UIScreen::main().bounds().width(), 20);
}

void UIApplication::setStatusBarStyle(UIStatusBarStyle style, bool animated)
{
    if (std::exchange(statusBarStyle_, style) != style)
        NotificationCenter::post(UIApplicationStatusBarDidChangeNotification, this,
                                 {{"duration", animated ? 0.3 : 0.0}});
}

void UIApplication::setStatusBarHidden(bool hidden, UIStatusBarAnimation animation)
{
    if (std::exchange(statusBarHidden_, hidden) == hidden)
        return;
    const double duration = animation == UIStatusBarAnimation::None ? 0 : 0.3;
    NotificationCenter::post(UIApplicationStatusBarDidChangeNotification, this, {{"duration", duration}});
    // Screens extend into the space that the status bar occupied.
    UIView::animate(duration, [this] {
        // windows() returns a copy, so the loop holds even if a callback shows or hides a window.
        for (const auto &window : windows()) {
            if (window->rootViewController())
                window->rootViewController()->barsChanged();
            // Laying out inside the animation is what makes the new frames move instead of jump.
            window->layoutIfNeeded();
        }
    });
}

UIViewController *UIApplication::frontViewController() const
{
    UIViewController *controller = keyWindow_ ? keyWindow_->rootViewController().get() : nullptr;
    while (UIViewController *covering = controller ? controller->coveringViewController() : nullptr)
        controller = covering;
    return controller;
}

void UIApplication::updateStatusBar()
{
    // Style and hiding are asked separately, since a container may name a different child for
    // each.
    const auto deciding = [this](UIViewController *(UIViewController::*chosenChild)() const) {
        UIViewController *controller = frontViewController();
        while (UIViewController *child = controller ? (controller->*chosenChild)() : nullptr)
            controller = child;
        return controller;
    };
    if (const auto *controller = deciding(&UIViewController::childViewControllerForStatusBarStyle))
        setStatusBarStyle(controller->preferredStatusBarStyle(), true);
    if (const auto *controller = deciding(&UIViewController::childViewControllerForStatusBarHidden))
        setStatusBarHidden(controller->prefersStatusBarHidden(), controller->preferredStatusBarUpdateAnimation());
}

static bool leave(UIViewController &controller)
{
    // What is presented goes first, and if it stays, nothing else here is asked. Then come the
    // visible children from the last one, and the controller itself only if none of them has left.
    if (const auto presented = controller.presentedViewController())
        return leave(*presented);
    const auto &children = controller.childViewControllers();
    const auto leaveIfSeen = [](const auto &child) { return child->isVisible() && leave(*child); };
    return std::any_of(children.rbegin(), children.rend(), leaveIfSeen) || controller.accessibilityPerformEscape();
}

// The presented controller whose view is in front. Its presenter may be in a popover, which isn't below the root
// controller.
static UIViewController *frontPresentedController(const UIWindow &window)
{
    const UIView *const container = window.subviews().empty() ? nullptr : window.subviews().back().get();
    if (!container || !container->accessibilityViewIsModal() || container->subviews().empty())
        return nullptr;
    return dynamic_cast<UIViewController *>(container->subviews().back()->nextResponder());
}

static bool takesText(const UIResponder *responder)
{
    return responder && responder->inputMethodQuery(Qt::ImEnabled).toBool();
}

// Like the keyboard's own key, so that Escape doesn't leave a half-filled form.
static bool endTyping(UIResponder *responder)
{
    return takesText(responder) && responder->resignFirstResponder();
}

static bool leaveFront(UIWindow &window)
{
    // An overlay closes before a presented controller, and that before anything under the root
    // controller; the first that leaves ends the search.
    if (PopoverBackdrop::closeFrontmostOverlay(window))
        return true;
    if (UIViewController *const presented = frontPresentedController(window); presented && leave(*presented))
        return true;
    return window.rootViewController() && leave(*window.rootViewController());
}

bool UIApplication::escape()
{
    if (!keyWindow_)
        return false;
    // In a field, the first Escape ends typing, and only the next one closes something.
    if (endTyping(keyWindow_->firstResponder()))
        return true;
    const bool hasLeft = leaveFront(*keyWindow_.get());
    if (hasLeft)
        HastyTaps::shared().screenLeftByKey();
    return hasLeft;
}

static bool deliver(const QKeyEvent &event, UIApplication &application)
{
    UIWindow *const keyWindow = application.keyWindow();
    FocusNavigation &focus = PluggedIn<FocusNavigation>::get();
    // The key stops at the first taker: the focus, the focused view's responders, the first
    // responder's, focus movement, and lastly Back or Escape.
    if (focus.pressWithKey(event))
        return true;
    const auto sendTo = [&](UIResponder *responder) {
        while (responder && !responder->keyPressed(event))
            responder = responder->nextResponder();
        return responder != nullptr;
    };
    UIView *const focused = focus.focusedView();
    UIResponder *const first = keyWindow ? keyWindow->firstResponder() : nullptr;
    // A field with the focus that isn't being edited takes no text.
    const bool isResting = focused != first && takesText(focused);
    // A resting field is passed over, but what lies behind it may still take the key.
    if (focused && sendTo(isResting ? focused->nextResponder() : focused))
        return true;
    // The focused control may belong to the first responder's picker.
    if (focused != first && sendTo(first ? first : keyWindow))
        return true;
    if (focus.moveWithKey(event))
        return true;
    const bool isBack = !event.isAutoRepeat()
        && (event.key() == Qt::Key_Back || event.matches(QKeySequence::Back)
            || (event.key() == Qt::Key_Left && event.modifiers() == Qt::AltModifier));
    // Back leaves the screen even from a field: once typing has ended here, escape() finds none to
    // end and goes on to close something. With Escape, that takes a second press.
    if (isBack)
        endTyping(first);
    return (isBack || event.key() == Qt::Key_Escape) && application.escape();
}

// As in other desktop applications, typing replaces the text of a line that Tab has led to.
static void selectLine(UIResponder &field)
{
    // Texts of several lines aren't selected, as the next letter would replace all of them.
    const bool isLine = takesText(&field) && !(field.inputMethodQuery(Qt::ImHints).toInt() & Qt::ImhMultiLine);
    if (isLine && field.canPerformAction(UIEditAction::SelectAll))
        field.performAction(UIEditAction::SelectAll);
}

// However long a key is held, it presses or closes one thing only, not what appears next. In a text, it goes on typing.
static bool isHeldPress(const QKeyEvent &event, const UIResponder *first)
{
    if (!event.isAutoRepeat())
        return false;
    // If the character before the cursor is the key's own, the key is typing. With "ab " and the
    // cursor at 3, mid(2, 1) is a space, so a held Space goes on; at 0 nothing has been typed.
    const auto hasTyped = [first](const char *text) {
        const int cursor = first ? first->inputMethodQuery(Qt::ImCursorPosition).toInt() : 0;
        return cursor > 0 && first->inputMethodQuery(Qt::ImSurroundingText).toString().mid(cursor - 1, 1) == text;
    };
    switch (event.key()) {
    case Qt::Key_Return:
    case Qt::Key_Enter: return !hasTyped("\n");
    case Qt::Key_Space: return !hasTyped(" ");
    case Qt::Key_Escape: return true;
    default: return false;
    }
}

// A field keeps the focus when Return or Escape has ended its editing. The next letter, Backspace, Ctrl+A or Ctrl+V
// goes on with it.
static void resumeTyping(const QKeyEvent &event)
{
    const bool isCommand = event.modifiers() & (Qt::ControlModifier | Qt::MetaModifier);
    // Comparing with a space leaves out empty texts and control characters, such as the "\r" of
    // Return.
    const bool isForText = event.key() == Qt::Key_Backspace || (event.text() >= " " && !isCommand)
        || event.matches(QKeySequence::Paste) || event.matches(QKeySequence::SelectAll);
    UIView *const focused = isForText ? PluggedIn<FocusNavigation>::get().focusedView() : nullptr;
    if (takesText(focused))
        focused->becomeFirstResponder();
}

bool UIApplication::sendKey(const QKeyEvent &event)
{
    // After delivery this is only compared, never followed, as the key may have destroyed the
    // responder.
    const UIResponder *const before = keyWindow_ ? keyWindow_->firstResponder() : nullptr;
    if (isHeldPress(event, before))
        return true;
    // While touches are ignored, as during a transition, a key doesn't reopen a field.
    if (!takesText(before) && !isIgnoringInteractionEvents())
        resumeTyping(event);
    const bool isHandled = deliver(event, *this);
    UIResponder *const after = keyWindow_ ? keyWindow_->firstResponder() : nullptr;
    if ((event.key() == Qt::Key_Tab || event.key() == Qt::Key_Backtab) && after && after != before)
        selectLine(*after);
    return isHandled;
}

bool UIApplication::sendInputMethod(const QInputMethodEvent &event)
{
    UIResponder *responder = keyWindow_ ? keyWindow_->firstResponder() : nullptr;
    return responder && responder->inputMethod(event);
}
