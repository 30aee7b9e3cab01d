#pragma once

#include <QStringList>

#include <functional>
#include <memory>

class UIAlertController;

// Alerts that need no presenting controller. The message parameter comes before the title.

// Has only a dismiss button.
void showMessage(const QString &message, const QString &title = {});

// Receives the tapped button's index. The cancel button, if any, is index 0.
using AlertClickHandler = std::function<void(int index)>;
void showMessage(const QString &message, const QString &title, const QString &cancelButtonTitle,
                 const QStringList &otherButtonTitles, const AlertClickHandler &clickHandler = {});
// Creates the alert without showing it.
std::shared_ptr<UIAlertController> alertWithMessage(const QString &message, const QString &title,
                                                    const QString &cancelButtonTitle,
                                                    const QStringList &otherButtonTitles,
                                                    const AlertClickHandler &clickHandler = {});

// Has a second button that copies `text`, for what the user must take to another application or device.
void showMessageOfferingCopy(const QString &message, const QString &title, const QString &copyTitle,
                             const QString &text);

// Asks a yes/no question. "No" is the cancel button, so Escape never confirms.
void showConfirmation(const QString &message, const QString &title, const std::function<void()> &onYes);

// Creates a text input alert to pass to show(). The button title defaults to "OK". On cancel, the text is null.
using AlertTextHandler = std::function<void(const QString &text, bool cancelled)>;
std::shared_ptr<UIAlertController> textInputWithMessage(const QString &message, const QString &title,
                                                        const QString &buttonTitle, const AlertTextHandler &completion);
// Uses secure text entry, and the alert doesn't retain the input.
std::shared_ptr<UIAlertController> passwordInputWithMessage(const QString &message, const QString &title,
                                                            const QString &buttonTitle,
                                                            const AlertTextHandler &completion);
