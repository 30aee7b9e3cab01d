#pragma once

#include "Core/Support/Identity/UnsentTextOwner.h"
#include "Platform/TextInput/UITextViewDelegate.h"
#include "Platform/Views/UIViewController.h"

class Hotel;
class UILabel;

// A short text about a property. The screen only collects it: the owner sends it and closes the screen.
class HotelCheckinComposerViewController : public UIViewController, public UITextViewDelegate, public UnsentTextOwner
{
public:
    explicit HotelCheckinComposerViewController(std::shared_ptr<const Hotel> hotel);

    QString text() const;
    void setText(const QString &text);

    // False after the cancel button.
    std::function<void(bool isSubmitted)> callback;
    // Called when the screen closes or another one covers it, so that its text can be kept for the same user.
    std::function<void()> willDisappear;

    void loadView() override;
    void viewWillDisappear(bool animated) override;
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

protected:
    struct Texts
    {
        QString title, barItem, submitButton, placeholder;
    };
    HotelCheckinComposerViewController(std::shared_ptr<const Hotel> hotel, const Texts &texts);

    const Hotel &hotel() const { return *hotel_; }
    // Between the property and the text.
    virtual std::vector<std::shared_ptr<UIView>> makeQuestions() { return {}; }
    // Below the submit button.
    virtual std::shared_ptr<UIView> makeFootnote() { return nullptr; }

private:
    void complete(bool isSubmitted);
    std::shared_ptr<UIView> makeHeader() const;
    std::shared_ptr<UIView> makeSubmitButton();
    void updatePlaceholder();

    void textViewDidBeginEditing(UITextView &) override { updatePlaceholder(); }
    void textViewDidEndEditing(UITextView &) override { updatePlaceholder(); }

    const std::shared_ptr<const Hotel> hotel_;
    const QString submitButtonTitle_;
    const std::shared_ptr<UITextView> textView_;
    const std::shared_ptr<UILabel> placeholderLabel_;
    Subscription keyboardInset_;
};
