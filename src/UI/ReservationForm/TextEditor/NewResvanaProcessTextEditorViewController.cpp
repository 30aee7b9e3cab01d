/*
 * Shows a header above a text view and hands the edited text, or the cancellation, to whoever
 * opened the screen. Both the delegate and the callbacks are told, the delegate first, and closing
 * is left to them. The layout is chosen once, when the view loads, while the length limit is
 * checked at each change of the text.
 */
#include "UI/ReservationForm/TextEditor/NewResvanaProcessTextEditorViewController.h"

#include "Core/Support/ApplicationServices.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Forms/KeyboardResizedView.h"

NewResvanaProcessTextEditorViewController::NewResvanaProcessTextEditorViewController()
    : accomodatesKeyboard(!Device::isTablet()), textHeader_(styledLabel(resvanaBody(), resvanaGrayColor01(), 0)),
      textView_(std::make_shared<UITextView>())
{
    setEdgesForExtendedLayout({});
    const auto done = doneBarButton(guarded(this, [this] { actionDone(); }));
    done->setTintColor(resvanaBrightBlueColor());
    navigationItem(*this).setRightBarButtonItem(done);
    navigationItem(*this).setLeftBarButtonItem(cancelBarButton(guarded(this, [this] { actionCancel(); })));
    textView_->setFont(resvanaSubtitle());
    textView_->setTextColor(resvanaNavyBlueColor());
    textView_->setBackgroundColor(Qt::white);
    textView_->layer()->setCornerRadius(6);
    textView_->setDelegate(this);
}

void NewResvanaProcessTextEditorViewController::setSubtitle(const QString &subtitle)
{
    textHeader_->setText(subtitle);
    // The header doubles as the spoken name of the text view, which has no label of its own.
    textView_->setAccessibilityLabel(subtitle);
}

void NewResvanaProcessTextEditorViewController::loadView()
{
    const auto content = withMargins(columnOf({textHeader_, textView_}, 10), {15, 15, 15, 15});
    // With the keyboard taken into account, the content sits in a view that resizes for it;
    // otherwise the content is the view itself.
    if (accomodatesKeyboard) {
        const auto aboveKeyboard = std::make_shared<KeyboardResizedView>();
        aboveKeyboard->setContentView(content);
        setView(aboveKeyboard);
    } else {
        setView(content);
    }
    view()->setBackgroundColor(resvanaGrayColor05());
}

void NewResvanaProcessTextEditorViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    // Opens the keyboard as soon as the screen is there, without a tap.
    textView_->becomeFirstResponder();
}

// Checks the length the text would have after the change. With a limit of 10 and 9 characters
// present, replacing 2 by 3 gives 10 and is accepted, while replacing 2 by 4 gives 11 and is
// refused as a whole, not cut.
bool NewResvanaProcessTextEditorViewController::textViewShouldChangeTextInRange(UITextView &view,
                                                                                const TextRange &range,
                                                                                const QString &replacement)
{
    // A text that was set too long can still be shortened.
    return maximumTextLength == 0 || replacement.isEmpty()
        || view.text().size() + replacement.size() - range.length <= maximumTextLength;
}

void NewResvanaProcessTextEditorViewController::actionDone()
{
    // Offline, nobody is told that editing is done, so the screen stays open with its text and
    // Done can be tapped again.
    if (!ApplicationServices::shared().online())
        return showNoInternetMessage();
    if (delegate_)
        delegate_->textEditorDidFinishWithText(*this, textView_->text());
    if (completion)
        completion(textView_->text());
}

void NewResvanaProcessTextEditorViewController::actionCancel()
{
    if (delegate_)
        delegate_->textEditorDidCancel(*this);
    if (cancelation)
        cancelation();
}

bool NewResvanaProcessTextEditorViewController::accessibilityPerformEscape()
{
    // The escape gesture takes the same way as the Cancel button, so the delegate and the callback
    // hear of it too.
    actionCancel();
    return true;
}
