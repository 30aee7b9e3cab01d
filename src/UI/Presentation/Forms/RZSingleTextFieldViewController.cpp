/*
 * Shows a screen with one text field on a white strip and hands back its text on leaving. Text and
 * placeholder can be set before the view loads and are applied once the field exists. The return
 * key closes the screen by popping it, and the delegate is told as the view disappears, so leaving
 * with the back button reports the text too.
 */
#include "UI/Presentation/Forms/RZSingleTextFieldViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Layout/UILayoutSupport.h"
#include "Platform/TextInput/UITextField.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

QString RZSingleTextFieldViewController::text() const
{
    return textField_ ? textField_->text() : QString();
}

void RZSingleTextFieldViewController::setText(const QString &text)
{
    if (textField_)
        textField_->setText(text);
    else
        initialText_ = text;
}

void RZSingleTextFieldViewController::setPlaceholderText(const QString &text)
{
    placeholderText_ = text;
    if (textField_)
        textField_->setPlaceholder(text);
}

void RZSingleTextFieldViewController::viewDidLoad()
{
    setPreferredContentSize({415, 600});
    view()->setBackgroundColor(resvanaGrayColor05());
    const auto background = std::make_shared<UIView>();
    background->setBackgroundColor(Qt::white);
    textField_ = std::make_shared<UITextField>();
    textField_->setDelegate(this);
    textField_->setFont(resvanaTitleBold());
    textField_->setReturnKeyType(UIReturnKeyType::Done);
    // Only a null string means unset here. An empty one gives a field without a placeholder.
    textField_->setPlaceholder(placeholderText_.isNull() ? translatedStringForTag("guest_name_details")
                                                         : placeholderText_);
    textField_->setText(initialText_);
    addConstrainedSubviews(*view(), {background, textField_});
    constexpr double space = 30, margin = 15, marginAbove = 10;
    // The strip has no height of its own: the field's top and bottom constraints set it, so a
    // field 40 high gives 60.
    activate({
        background->leading() == view()->leading(),
        background->trailing() == view()->trailing(),
        background->top() == topLayoutGuide()->bottom() + space,
        textField_->leading() == background->leading() + margin,
        textField_->trailing() == background->trailing() - margin,
        textField_->top() == background->top() + marginAbove,
        textField_->bottom() == background->bottom() - marginAbove,
    });
}

void RZSingleTextFieldViewController::viewDidAppear(bool)
{
    textField_->becomeFirstResponder();
}

// The delegate is called even if the text is unchanged, so it must compare if that matters.
void RZSingleTextFieldViewController::viewWillDisappear(bool)
{
    if (delegate_)
        delegate_->singleTextFieldViewControllerTextDidChange(*this, text());
}

bool RZSingleTextFieldViewController::textFieldShouldReturn(UITextField &)
{
    // Keys still reach the field while this screen is closing.
    UINavigationController *const navigation = navigationController(*this);
    // Without this check, a second press during the closing animation could pop the screen below
    // as well.
    if (navigation && navigation->topViewController().get() == this)
        navigation->popViewController(true);
    return true;
}
