#pragma once

#include "Platform/Foundation/Subscriptions.h"
#include "Platform/Views/UIView.h"

constexpr double UIWindowLevelNormal = 0;
constexpr double UIWindowLevelStatusBar = 1000;
constexpr double UIWindowLevelAlert = 2000;

inline const QString UIWindowDidBecomeKeyNotification = QStringLiteral("UIWindowDidBecomeKeyNotification");
inline const QString UIWindowDidResignKeyNotification = QStringLiteral("UIWindowDidResignKeyNotification");

// The root of a view hierarchy. The caller must retain it. Initially hidden.
class UIWindow : public UIView
{
public:
    UIWindow();
    explicit UIWindow(const QRectF &frame);
    ~UIWindow() override;

    double windowLevel() const { return level_; }
    void setWindowLevel(double level);
    void setHidden(bool hidden) override;
    bool isKeyWindow() const;
    void makeKeyWindow();
    void makeKeyAndVisible();
    virtual void becomeKeyWindow() {}
    virtual void resignKeyWindow() {}

    const std::shared_ptr<UIViewController> &rootViewController() const { return rootViewController_; }
    void setRootViewController(std::shared_ptr<UIViewController> controller);

    // Controllers are notified before the window is resized, and can animate alongside.
    void transitionToSize(const QSizeF &size, double duration);

    UIResponder *firstResponder() const { return firstResponder_.get(); }
    // Coalesces first responder changes during its lifetime into one notification at the end.
    class FocusChange
    {
    public:
        explicit FocusChange(UIWindow &window);
        ~FocusChange();
        FocusChange(const FocusChange &) = delete;

    private:
        Weak<UIWindow> window_;
    };

    UIWindow *window() const override { return const_cast<UIWindow *>(this); }
    UIResponder *nextResponder() const override;
    void layoutSubviews() override;

protected:
    UIWindow *responderWindow() const override { return window(); }

private:
    friend class UIResponder;
    friend class UIView;
    void setFirstResponder(UIResponder *responder);

    double level_ = UIWindowLevelNormal;
    std::shared_ptr<UIViewController> rootViewController_;
    Weak<UIResponder> firstResponder_;
    Subscriptions textChanges_;
    int focusChanges_ = 0;
    bool hasNewFocus_ = false;
    bool forcesResign_ = false; // skip canResignFirstResponder()
};

// Posted when a window's first responder has changed. Observed by keyboards and input methods.
inline const QString UIFirstResponderDidChangeNotification = QStringLiteral("UIFirstResponderDidChangeNotification");
