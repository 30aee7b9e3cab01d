/*
 * Moves the keyboard focus by asking the fields which of them is first responder, so there is no
 * stored position that could get out of step. The button actions and their enabled states both go
 * through fieldAt, and the states are worked out again whenever a text begins to be edited.
 */
#include "iPhoneUI/ViewControllers/ReviewCompose/RZRReviewComposeToolbar.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/TextInput/UITextField.h"
#include "Platform/TextInput/UITextView.h"
#include "Platform/Views/UIApplication.h"
#include "UI/Reviews/Controls/ReviewImages.h"

static std::shared_ptr<UIBarButtonItem> iconItem(const UIImage &image, const QString &name,
                                                 std::function<void()> action)
{
    auto item = std::make_shared<UIBarButtonItem>(image, UIBarButtonItemStyle::Plain, std::move(action));
    item->view()->setAccessibilityLabel(name);
    return item;
}

RZRReviewComposeToolbar::RZRReviewComposeToolbar(const std::vector<Weak<UIView>> &fields) : fields_(fields)
{
    // The result is used without a check, so these two buttons depend on updateButtons to disable
    // them when there is no neighbour to move to.
    previous_ =
        iconItem(upChevronImage(), translatedStringForTag("previous"), [this] { fieldAt(-1)->becomeFirstResponder(); });
    next_ =
        iconItem(downChevronImage(), translatedStringForTag("next"), [this] { fieldAt(1)->becomeFirstResponder(); });
    const auto dismiss = iconItem(dismissKeyboardImage(), UIApplication::shared().systemText("Hide keyboard"),
                                  [this] { fieldAt(0)->resignFirstResponder(); });
    setItems({previous_, next_, std::make_shared<UIBarButtonItem>(UIBarButtonSystemItem::FlexibleSpace), dismiss});
    sizeToFit();
    // The notifications come from text views and text fields on other screens too. For those
    // fieldAt finds no edited field here, and both buttons are disabled.
    editing_.on({UITextViewTextDidBeginEditingNotification, UITextFieldTextDidBeginEditingNotification},
                [this] { updateButtons(); });
}

// Relative to the field that is being edited. Null if there is none.
UIView *RZRReviewComposeToolbar::fieldAt(int distance) const
{
    // A field may already be gone, so its weak reference is tested before use.
    const auto edited =
        std::ranges::find_if(fields_, [](const auto &field) { return field && field->isFirstResponder(); });
    if (edited == fields_.end())
        return nullptr;
    // The index is signed, so one step back from the first field gives -1 and not a huge number.
    // With three fields and the last one edited, distance 1 gives 3, which is out of range and
    // yields null, while -1 gives field 1.
    const auto index = edited - fields_.begin() + distance;
    return index >= 0 && index < std::ssize(fields_) ? fields_[size_t(index)].get() : nullptr;
}

void RZRReviewComposeToolbar::updateButtons()
{
    previous_->setEnabled(fieldAt(-1));
    next_->setEnabled(fieldAt(1));
}
