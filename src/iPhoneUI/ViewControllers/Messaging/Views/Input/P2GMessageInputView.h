#pragma once

#include "Platform/Text/AttributedString.h"
#include "Platform/TextInput/UITextViewDelegate.h"

class P2GMessageInputBannerView;
class P2GMessageInputView;
class P2GTextView;
class UIButton;
class UIInputViewController;
class UILabel;

class P2GMessageInputViewDelegate
{
public:
    virtual ~P2GMessageInputViewDelegate() = default;
    // The guest has sent the text, which is trimmed and not empty. The field is already empty.
    virtual void messageInputViewDidFinishInputText(P2GMessageInputView &, const QString &text) = 0;
    virtual void messageInputViewDidTapKeyboardModeButton(P2GMessageInputView &) {}
    virtual void messageInputViewTextViewWillBecomeFirstResponder(P2GMessageInputView &) {}
    virtual void messageInputViewTextViewWillResignFirstResponder(P2GMessageInputView &) {}
    virtual void messageInputViewTextViewDidChange(P2GMessageInputView &) {}
};

// The field in which the guest writes to the property, with the send button. It grows with the text up to a maximum
// height, and then scrolls.
class P2GMessageInputView : public UIView, public UITextViewDelegate
{
public:
    P2GMessageInputView(double maximumHeight, double minimumHeight);

    void setDelegate(Weak<P2GMessageInputViewDelegate> delegate) { delegate_ = std::move(delegate); }
    // Shown while the field is empty.
    void setAttributedPlaceholderString(const AttributedString &placeholder);
    const std::shared_ptr<P2GTextView> &userInputTextView() const { return userInputTextView_; }

    QString enteredText() const;
    // Doesn't tell the delegate.
    void setEnteredText(const QString &text);

    bool textViewIsFirstResponder() const;
    void makeTextViewBecomeFirstResponder();
    void makeTextViewResignFirstResponder();
    // Takes the place of the keyboard. Null brings the keyboard back.
    void setTextViewInputViewController(std::shared_ptr<UIInputViewController> controller);
    // Asks the delegate to exchange the keyboard.
    void toggleKeyboardMode();

    QSizeF intrinsicContentSize() const override;
    std::optional<double> intrinsicHeightForWidth(double width) const override;
    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override;
    void textSizeDidChange() override;

    bool textViewShouldBeginEditing(UITextView &view) override;
    bool textViewShouldEndEditing(UITextView &view) override;
    bool textViewShouldChangeTextInRange(UITextView &view, const TextRange &, const QString &typed) override;
    void textViewDidChange(UITextView &view) override;

private:
    double calculatedPreferredHeight(double width) const;
    double bannerHeight(double width) const;
    double sendButtonWidth() const;
    void textChanged();
    void sendMessageAction();

    const double minimumHeight_, maximumHeight_;
    Weak<P2GMessageInputViewDelegate> delegate_;
    const std::shared_ptr<P2GTextView> userInputTextView_;
    const std::shared_ptr<UILabel> placeholderLabel_;
    const std::shared_ptr<UIButton> sendButton_;
    const std::shared_ptr<P2GMessageInputBannerView> bannerView_;
};
