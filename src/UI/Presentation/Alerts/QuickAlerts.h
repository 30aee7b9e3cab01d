#pragma once

#include <QStringList>

#include <functional>
#include <memory>

class UIAlertController;

// Alerts that need no controller to present them. What they say comes before their title.

// With a button that only closes it.
void showMessage(const QString &message, const QString &title = {});

// Gets the number of the button that was tapped. They count from the one that cancels, or without that from the first
// of the others.
using AlertClickHandler = std::function<void(int index)>;
void showMessage(const QString &message, const QString &title, const QString &cancelButtonTitle,
                 const QStringList &otherButtonTitles, const AlertClickHandler &clickHandler = {});
// Not shown yet.
std::shared_ptr<UIAlertController> alertWithMessage(const QString &message, const QString &title,
                                                    const QString &cancelButtonTitle,
                                                    const QStringList &otherButtonTitles,
                                                    const AlertClickHandler &clickHandler = {});

// Asks a yes/no question. "No" is the cancel button, so Escape never confirms.
void showConfirmation(const QString &message, const QString &title, const std::function<void()> &onYes);

// Asks for a line of text; for show(). Without a title the button says "OK". When the traveller cancels, the text is
// null.
using AlertTextHandler = std::function<void(const QString &text, bool cancelled)>;
std::shared_ptr<UIAlertController> textInputWithMessage(const QString &message, const QString &title,
                                                        const QString &buttonTitle, const AlertTextHandler &completion);
// Nobody reads along, and the alert doesn't keep what was entered.
std::shared_ptr<UIAlertController> passwordInputWithMessage(const QString &message, const QString &title,
                                                            const QString &buttonTitle,
                                                            const AlertTextHandler &completion);
