#include "Platform/Views/UIApplication.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"

#include <QDesktopServices>
#include <QUrl>

static UIApplication *running = nullptr;

UIApplication::UIApplication()
{
    running = this;
}

UIApplication::~UIApplication()
{
    if (running == this)
        running = nullptr;
}

UIApplication &UIApplication::shared()
{
    if (!running)
        running = new UIApplication;
    return *running;
}

bool UIApplication::openURL(const QUrl &url)
{
    return QDesktopServices::openUrl(url);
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

void UIApplication::show(UIWindow *window)
{
    hide(window);
    const auto above = std::ranges::find_if(windows_, [&](const auto &other) {
        return other && other->windowLevel() > window->windowLevel();
    });
    windows_.insert(above, Weak<UIWindow>(window));
    UIScreen::main().requestFrame();
}

void UIApplication::hide(UIWindow *window)
{
    std::erase_if(windows_, [&](const auto &other) { return !other || other == window; });
    UIScreen::main().requestFrame();
}

void UIApplication::setKeyWindow(UIWindow *window)
{
    if (keyWindow_ == window)
        return;
    if (UIWindow *old = keyWindow_.get()) {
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

void UIApplication::setState(UIApplicationState state)
{
    using enum UIApplicationState;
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
                                                     : UIApplicationDidEnterBackgroundNotification, this);
        }
    }
}

bool UIApplication::sendKey(const QKeyEvent &event)
{
    UIResponder *responder = keyWindow_ ? keyWindow_->firstResponder() : nullptr;
    for (responder = responder ? responder : keyWindow_.get(); responder; responder = responder->nextResponder()) {
        if (responder->keyPressed(event))
            return true;
    }
    return false;
}

bool UIApplication::sendInputMethod(const QInputMethodEvent &event)
{
    UIResponder *responder = keyWindow_ ? keyWindow_->firstResponder() : nullptr;
    return responder && responder->inputMethod(event);
}
