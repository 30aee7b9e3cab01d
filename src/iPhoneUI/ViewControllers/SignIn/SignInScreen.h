#pragma once

#include "Platform/Text/UIFont.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Navigation/SharedScreen.h"

class PaddedTextField;
class RZLoadingSheet;
class UIBarButtonItem;
class UILabel;
class UIStackView;

// What the sign-in screens share: the logo, a scrolling column that avoids the keyboard, and one of two looks. The
// inspiring look is white on a picture under a transparent bar; the plain look is dark on grey.
class SignInScreen : public UIViewController, public SharedScreen
{
public:
    bool inspiring() const { return inspiring_; }

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    void languageDidChange() override { localize(); }
    UIStatusBarStyle preferredStatusBarStyle() const override { return UIStatusBarStyle::LightContent; }
    bool shouldAutorotate() const override { return !inspiring_; }
    unsigned supportedInterfaceOrientations() const override;

protected:
    SignInScreen();

    // Fills the column, which is at least as tall as the visible area. Called once.
    virtual void configureViews(UIStackView &column) = 0;
    // Called after that, and after each language change.
    virtual void localize() = 0;
    // Keeps text readable on screens that cover the bright middle of the picture.
    virtual bool dimsPicture() const { return true; }

    QColor textColor() const;
    QColor secondaryTextColor() const;
    QColor linkColor() const;
    std::shared_ptr<UILabel> makeTitleLabel() const;
    static std::shared_ptr<UILabel> makeLabel(const UIFont &font, const QColor &color);
    static std::shared_ptr<PaddedTextField> makeField();
    static std::shared_ptr<PaddedTextField> makePasswordField();
    static std::shared_ptr<UIBarButtonItem> makeCloseItem(std::function<void()> action);
    // Whether the sign-in screens were presented on their own, and so need a close button.
    bool isInPresentedSignIn() const;
    static void setPlaceholder(PaddedTextField &field, const QString &text);
    // Takes up the column's spare height.
    static std::shared_ptr<UIView> makeSpacer();
    // Visible until the last reference is gone. Without a message it says that the user is being signed in.
    static std::shared_ptr<RZLoadingSheet> showLoadingSheet(const QString &message = {},
                                                            std::function<void()> cancelCallback = {});

private:
    const bool inspiring_;
};
