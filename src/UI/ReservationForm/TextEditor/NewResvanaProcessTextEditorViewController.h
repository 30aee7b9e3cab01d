#pragma once

#include "Platform/TextInput/UITextView.h"
#include "Platform/Views/UIViewController.h"

class NewResvanaProcessTextEditorViewController;
class UILabel;

class NewResvanaProcessTextEditorDelegate
{
public:
    virtual ~NewResvanaProcessTextEditorDelegate() = default;
    virtual void textEditorDidFinishWithText(NewResvanaProcessTextEditorViewController &editor,
                                             const QString &text) = 0;
    virtual void textEditorDidCancel(NewResvanaProcessTextEditorViewController &editor) = 0;
};

// A screen for one longer text. It reports to its delegate and to its callbacks, and doesn't close itself.
class NewResvanaProcessTextEditorViewController : public UIViewController, public UITextViewDelegate
{
public:
    NewResvanaProcessTextEditorViewController();

    void setText(const QString &text) { textView_->setText(text); }
    void setSubtitle(const QString &subtitle);
    void setDelegate(Weak<NewResvanaProcessTextEditorDelegate> delegate) { delegate_ = std::move(delegate); }
    double preferredHeight() { return view()->bounds().height(); }

    std::function<void(const QString &text)> completion;
    std::function<void()> cancelation;
    qsizetype maximumTextLength = 0; // 0 is no limit
    bool accomodatesKeyboard;        // on phones; set it before the view loads
    // For a delegate with several editors.
    qint64 method = 0;
    QVariant userData;

    void loadView() override;
    void viewDidAppear(bool animated) override;
    bool accessibilityPerformEscape() override;
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

private:
    bool textViewShouldChangeTextInRange(UITextView &view, const TextRange &range, const QString &replacement) override;
    void actionDone();
    void actionCancel();

    const std::shared_ptr<UILabel> textHeader_;
    const std::shared_ptr<UITextView> textView_;
    Weak<NewResvanaProcessTextEditorDelegate> delegate_;
};
