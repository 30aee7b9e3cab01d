/*
 * Builds and shows alerts for messages, questions and text input. The variants of showMessage()
 * and the two helpers for copying and confirming all end in alertWithMessage(), which numbers the
 * buttons, and in show(). The functions that return an alert leave showing it to the caller.
 * Handlers receive a button index or, for input, the text and whether the user cancelled.
 */
#include "UI/Presentation/Alerts/QuickAlerts.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Containers/Alerts/UIAlertController.h"
#include "Platform/TextInput/Editing/UIPasteboard.h"
#include "Platform/TextInput/UITextField.h"
#include "UI/Presentation/Alerts/AlertWindow.h"

void showMessage(const QString &message, const QString &title)
{
    showMessage(message, title, translatedStringForTag("OK"), {});
}

void showMessage(const QString &message, const QString &title, const QString &cancelButtonTitle,
                 const QStringList &otherButtonTitles, const AlertClickHandler &clickHandler)
{
    show(alertWithMessage(message, title, cancelButtonTitle, otherButtonTitles, clickHandler));
}

void showMessageOfferingCopy(const QString &message, const QString &title, const QString &copyTitle,
                             const QString &text)
{
    // The cancel button takes index 0, so the copy button is 1. The text is captured by value,
    // since the alert outlives this call.
    showMessage(message, title, translatedStringForTag("cancel"), {copyTitle}, [text](int index) {
        if (index == 1)
            UIPasteboard::general().setString(text);
    });
}

void showConfirmation(const QString &message, const QString &title, const std::function<void()> &onYes)
{
    constexpr int yes = 1;
    showMessage(message, title, translatedStringForTag("no"), {translatedStringForTag("yes")}, [onYes](int index) {
        // The callback isn't checked, so it must not be empty.
        if (index == yes)
            onYes();
    });
}

std::shared_ptr<UIAlertController> alertWithMessage(const QString &message, const QString &title,
                                                    const QString &cancelButtonTitle,
                                                    const QStringList &otherButtonTitles,
                                                    const AlertClickHandler &clickHandler)
{
    auto alert = std::make_shared<UIAlertController>(title, message, UIAlertControllerStyle::Alert);
    // The counter belongs to the lambda and goes up with each button, while the button's own
    // handler copies the value of the moment. "Cancel", "A" and "B" get 0, 1 and 2; with an empty
    // cancel title there is no such button, and "A" gets 0.
    auto addButton = [&, index = 0](const QString &buttonTitle, UIAlertActionStyle style) mutable {
        alert->addAction(std::make_shared<UIAlertAction>(buttonTitle, style, [clickHandler, index](UIAlertAction &) {
            if (clickHandler)
                clickHandler(index);
        }));
        ++index;
    };
    if (!cancelButtonTitle.isEmpty())
        addButton(cancelButtonTitle, UIAlertActionStyle::Cancel);
    for (const QString &other : otherButtonTitles)
        addButton(other, UIAlertActionStyle::Default);
    return alert;
}

std::shared_ptr<UIAlertController> textInputWithMessage(const QString &message, const QString &title,
                                                        const QString &buttonTitle, const AlertTextHandler &completion)
{
    auto alert = std::make_shared<UIAlertController>(title, message, UIAlertControllerStyle::Alert);
    alert->addTextField();
    // Cancelling passes a null string. The completion is called unchecked here and on
    // confirmation, so it must not be empty.
    const auto cancel = [completion](UIAlertAction &) { completion({}, true); };
    const auto confirm = [completion, field = alert->textFields().front()](UIAlertAction &) {
        const QString text = field->text();
        // An empty input is passed as an empty but non-null string, so it differs from cancelling
        // even for a caller that looks only at the text.
        completion(text.isNull() ? QString("") : text, false);
    };
    using enum UIAlertActionStyle;
    const QString confirmTitle = buttonTitle.isEmpty() ? translatedStringForTag("OK") : buttonTitle;
    alert->addAction(std::make_shared<UIAlertAction>(translatedStringForTag("cancel"), Cancel, cancel));
    alert->addAction(std::make_shared<UIAlertAction>(confirmTitle, Default, confirm));
    return alert;
}

std::shared_ptr<UIAlertController> passwordInputWithMessage(const QString &message, const QString &title,
                                                            const QString &buttonTitle,
                                                            const AlertTextHandler &completion)
{
    // The handler must exist before the alert, but the text field only exists afterwards. Both
    // sides therefore share this holder, which is filled in below. The reference in it is weak, so
    // the handler doesn't keep the field alive.
    const auto field = std::make_shared<Weak<UITextField>>();
    const auto forget = [completion, field](const QString &text, bool cancelled) {
        // Clears the password from the field on confirming and on cancelling, before the caller's
        // code runs. The text was read from the field earlier and isn't affected.
        if (*field)
            (*field)->setText({});
        completion(text, cancelled);
    };
    auto alert = textInputWithMessage(message, title, buttonTitle, forget);
    *field = alert->textFields().front();
    (*field)->setSecureTextEntry(true);
    (*field)->setAutocorrectionType(UITextAutocorrectionType::No);
    (*field)->setAutocapitalizationType(UITextAutocapitalizationType::None);
    return alert;
}
