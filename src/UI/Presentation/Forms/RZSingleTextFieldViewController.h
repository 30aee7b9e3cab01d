#pragma once

#include "Platform/TextInput/UITextFieldDelegate.h"
#include "Platform/Views/UIViewController.h"

class RZSingleTextFieldViewController;

class RZSingleTextFieldViewControllerDelegate
{
public:
    virtual ~RZSingleTextFieldViewControllerDelegate() = default;
    // Called when the screen disappears, even if the text is unchanged.
    virtual void singleTextFieldViewControllerTextDidChange(RZSingleTextFieldViewController &screen,
                                                            const QString &text) = 0;
};

// A screen with a single text field.
class RZSingleTextFieldViewController : public UIViewController, public UITextFieldDelegate
{
public:
    // Null until the view is loaded; text set before that becomes the field's initial text.
    QString text() const;
    void setText(const QString &text);
    // Defaults to the guest name placeholder.
    void setPlaceholderText(const QString &text);
    void setDelegate(Weak<RZSingleTextFieldViewControllerDelegate> delegate) { delegate_ = std::move(delegate); }

    void viewDidLoad() override;
    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

private:
    bool textFieldShouldReturn(UITextField &) override;

    std::shared_ptr<UITextField> textField_;
    QString initialText_, placeholderText_;
    Weak<RZSingleTextFieldViewControllerDelegate> delegate_;
};
