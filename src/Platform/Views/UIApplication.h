#pragma once

#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Views/UIResponder.h"
#include "Platform/Views/UIStatusBar.h"

#include <QColor>
#include <QRectF>

class UIViewController;
class UIWindow;
class QUrl;

enum class UIApplicationState { Active, Inactive, Background };

// Where the system keeps what the user allows this application.
inline constexpr const char *UIApplicationOpenSettingsURLString = "app-settings:";

// The running application as views see it. A program that needs more of it makes its own kind before anything asks.
class UIApplication : public UIResponder
{
public:
    UIApplication();
    ~UIApplication() override;
    static UIApplication &shared();

    // Those on the screen, lowest level first.
    std::vector<std::shared_ptr<UIWindow>> windows() const;
    UIWindow *keyWindow() const { return keyWindow_.get(); }
    // What takes a touch at that point of the screen.
    UIView *hitTest(const QPointF &point) const;

    // How texts are read and screens are laid out; the application decides it by its own language.
    virtual bool isRightToLeft() const { return false; }
    // Such as "de" or "zh-Hant".
    virtual QString language() const { return QStringLiteral("en"); }
    // A word of the system itself, such as "Done", in the language of the application.
    virtual QString systemText(const QString &english) const { return english; }
    // Leaves the application, for the web or a call.
    virtual bool openURL(const QUrl &url);
    // Whether another application, or the browser, opens addresses like that.
    virtual bool canOpenURL(const QUrl &url) const;
    virtual QColor defaultTintColor() const { return {0, 122, 255}; }

    UIApplicationState state() const { return state_; }
    // Posts the notices that lead from the old state to the new one.
    void setState(UIApplicationState state);

    // Counted; while any is open, no touch begins.
    void beginIgnoringInteractionEvents() { ++ignoring_; }
    void endIgnoringInteractionEvents() { ignoring_ = std::max(0, ignoring_ - 1); }
    bool isIgnoringInteractionEvents() const { return ignoring_ > 0; }

    // Empty while the bar is hidden.
    QRectF statusBarFrame() const;
    UIStatusBarStyle statusBarStyle() const { return statusBarStyle_; }
    bool isStatusBarHidden() const { return statusBarHidden_; }
    // These hold until a controller has its say the next time.
    void setStatusBarStyle(UIStatusBarStyle style, bool animated = false);
    void setStatusBarHidden(bool hidden, UIStatusBarAnimation animation = UIStatusBarAnimation::None);
    // Asks the controller in front.
    void updateStatusBar();
    // The controller that fills the screen, through whatever is presented; containers stand for their children.
    UIViewController *frontViewController() const;

    // Leaves what is in front: a screen goes back to the one before, something presented goes away.
    bool escape();
    // To the key window's first responder, then up the chain; false when nobody wanted it.
    bool sendKey(const QKeyEvent &event);
    bool sendInputMethod(const QInputMethodEvent &event);

private:
    friend class UIWindow;
    void show(UIWindow *window);
    void hide(UIWindow *window);
    void setKeyWindow(UIWindow *window);
    // When the key window goes, the topmost one with a screen in it takes over.
    void replaceKeyWindow();

    std::vector<Weak<UIWindow>> windows_;
    Weak<UIWindow> keyWindow_;
    UIApplicationState state_ = UIApplicationState::Inactive;
    UIStatusBarStyle statusBarStyle_ = UIStatusBarStyle::Default;
    bool statusBarHidden_ = false;
    int ignoring_ = 0;
};

// Posted with "duration", in seconds, once the status bar has another style, or comes or goes.
inline const QString UIApplicationStatusBarDidChangeNotification =
    QStringLiteral("UIApplicationStatusBarDidChangeNotification");
