#pragma once

#include "Platform/TextInput/UITextFieldDelegate.h"
#include "Platform/Views/UIViewController.h"

class RZSingleTextFieldViewController;

class RZSingleTextFieldViewControllerDelegate
{
public:
    virtual ~RZSingleTextFieldViewControllerDelegate() = default;
    // When the screen goes, whether or not the text is another one.
    virtual void singleTextFieldViewControllerTextDidChange(RZSingleTextFieldViewController &screen,
                                                            const QString &text) = 0;
};

// A screen to write one text in.
class RZSingleTextFieldViewController : public UIViewController, public UITextFieldDelegate
{
public:
    // Nothing until the screen is loaded; what is set before then is what the traveller finds in the field.
    QString text() const;
    void setText(const QString &text);
    // Without one it is a guest whose name is asked for.
    void setPlaceholderText(const QString &text);
    void setDelegate(Weak<RZSingleTextFieldViewControllerDelegate> delegate) { delegate_ = std::move(delegate); }

    void viewDidLoad() override;
    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }
    UIInterfaceOrientation preferredInterfaceOrientationForPresentation() const override
    {
        return UIInterfaceOrientation::Portrait;
    }

private:
    bool textFieldShouldReturn(UITextField &) override;

    std::shared_ptr<UITextField> textField_;
    QString initialText_, placeholderText_;
    Weak<RZSingleTextFieldViewControllerDelegate> delegate_;
};
