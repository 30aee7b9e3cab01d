#pragma once

#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Views/UIResponder.h"
#include "Platform/Views/UIStatusBar.h"

#include <QColor>
#include <QRectF>

class UIViewController;
class UIWindow;
class QUrl;

// The application is inactive while its window is behind others, possibly for days.
enum class UIApplicationState { Active, Inactive, Background };

// Opens the application's permissions in the system settings.
inline constexpr const char *UIApplicationOpenSettingsURLString = "app-settings:";

// The application object. To subclass it, create the instance before the first call to shared().
class UIApplication : public UIResponder
{
public:
    UIApplication();
    ~UIApplication() override;
    static UIApplication &shared();

    // The visible windows, lowest level first.
    std::vector<std::shared_ptr<UIWindow>> windows() const;
    UIWindow *keyWindow() const { return keyWindow_.get(); }
    // The view that would receive a touch at that screen point.
    UIView *hitTest(const QPointF &point) const;

    // The layout direction, determined by the application's language.
    virtual bool isRightToLeft() const { return false; }
    // Such as "de" or "zh-Hant".
    virtual QString language() const { return QStringLiteral("en"); }
    // Call when all texts are available in a new language. Views and controllers follow it; see
    // UIView::languageDidChange().
    static void languageChanged();
    // How often that has been called.
    static int languageChanges();
    // Translates a system string, such as "Done", into the application's language.
    virtual QString systemText(const QString &english) const { return english; }
    // Opens the URL in another application, such as the browser or the dialler.
    virtual bool openURL(const QUrl &url);
    // Whether the browser or another application handles the URL's scheme.
    virtual bool canOpenURL(const QUrl &url) const;
    virtual QColor defaultTintColor() const { return {0, 122, 255}; }

    UIApplicationState state() const { return state_; }
    // Posts the notifications for the transition to the new state.
    void setState(UIApplicationState state);

    // Calls nest. New touches are ignored until all have been balanced.
    void beginIgnoringInteractionEvents() { ++ignoring_; }
    void endIgnoringInteractionEvents() { ignoring_ = std::max(0, ignoring_ - 1); }
    bool isIgnoringInteractionEvents() const { return ignoring_ > 0; }

    // Empty while the bar is hidden.
    QRectF statusBarFrame() const;
    UIStatusBarStyle statusBarStyle() const { return statusBarStyle_; }
    bool isStatusBarHidden() const { return statusBarHidden_; }
    // These apply until the next updateStatusBar().
    void setStatusBarStyle(UIStatusBarStyle style, bool animated = false);
    void setStatusBarHidden(bool hidden, UIStatusBarAnimation animation = UIStatusBarAnimation::None);
    // Takes the style and visibility from the front controller.
    void updateStatusBar();
    // The topmost full-screen controller, following presentations. Containers are returned, not their children.
    UIViewController *frontViewController() const;

    // Pops or dismisses the front screen.
    bool escape();
    // Sends the key to the key window's first responder and up the chain. Returns false if it wasn't handled.
    bool sendKey(const QKeyEvent &event);
    bool sendInputMethod(const QInputMethodEvent &event);

private:
    friend class UIWindow;
    void show(UIWindow *window);
    void hide(UIWindow *window);
    void setKeyWindow(UIWindow *window);
    // When the key window goes away, the topmost window with a root controller becomes key.
    void replaceKeyWindow();

    std::vector<Weak<UIWindow>> windows_;
    Weak<UIWindow> keyWindow_;
    UIApplicationState state_ = UIApplicationState::Inactive;
    UIStatusBarStyle statusBarStyle_ = UIStatusBarStyle::Default;
    bool statusBarHidden_ = false;
    int ignoring_ = 0;
};

inline const QString UIApplicationLanguageDidChangeNotification =
    QStringLiteral("UIApplicationLanguageDidChangeNotification");

// Posted with "duration", in seconds, after the status bar's style or visibility has changed.
inline const QString UIApplicationStatusBarDidChangeNotification =
    QStringLiteral("UIApplicationStatusBarDidChangeNotification");
