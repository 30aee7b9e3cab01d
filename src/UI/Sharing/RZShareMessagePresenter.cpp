/*
 * Shows the sheet with which a message is copied, mailed or saved, and confirms copying and saving
 * with a toast. Each action works on its own copy of the message and on weak references to the
 * views, so it doesn't depend on the presenter or keep a closed screen alive. Saving writes the
 * file on a background queue and returns to the main queue to report the result.
 */
#include "UI/Sharing/RZShareMessagePresenter.h"

#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Platform/Containers/Alerts/UIAlertController.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Storage/ImageEncoding.h"
#include "Platform/Storage/UserFiles.h"
#include "Platform/TextInput/Editing/UIPasteboard.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/Alerts/ToastMessage.h"
#include "UI/Presentation/Web/EmailLink.h"
#include "UI/Presentation/Web/MailComposer.h"

#include <QDir>

namespace {

// Where a toast confirms what was done.
struct ToastPlace
{
    // Weak, because the screen may close while a file is being written. Without a host no toast
    // appears; without a bar it is shown with no view to rise above.
    Weak<UIView> host, bottomBar;
};

void confirmOn(const ToastPlace &place, const QString &text)
{
    if (!place.host)
        return;
    const auto bar = place.bottomBar ? sharedPointerTo(*place.bottomBar.get()) : nullptr;
    showToastMessage(*place.host.get(), {.text = text, .belowSubview = bar, .autoHideTime = 3});
}

void copyMessage(const RZShareMessage &message, const ToastPlace &place)
{
    // Text wins over the image here, while writeMessage() prefers the image. A message with both
    // is copied as text and saved as a picture.
    if (message.textWithLink().isEmpty())
        UIPasteboard::general().setImage(message.shareImage);
    else
        UIPasteboard::general().setString(message.textWithLink());
    confirmOn(place, translatedStringForTag("share_copied"));
}

void mailMessage(const RZShareMessage &message)
{
    showMailComposer(emailLink({}, message.shareSubject, message.textWithLink()));
}

UserFiles::Saved writeMessage(const RZShareMessage &message)
{
    const QString &name = message.shareSubject;
    if (message.shareImage.isNull())
        return UserFiles::save(UserFiles::Folder::Documents, name, "txt", message.textWithLink().toUtf8() + '\n');
    return UserFiles::save(UserFiles::Folder::Pictures, name, "png", pngData(message.shareImage));
}

void saveMessage(const RZShareMessage &message, const ToastPlace &place)
{
    // The session is noted when the user taps, to be compared once the file is written.
    DispatchQueue::background().async([=, session = AccountSession::current()] {
        // writeMessage() runs while this inner lambda is being created, so still on the background
        // queue. Moving the call into the body would write the file on the main queue and block
        // the interface.
        DispatchQueue::main().async([place, session, saved = writeMessage(message)] {
            // A failure is reported even if the account has changed meanwhile. The success toast,
            // which shows the path, appears only for the session that started the save.
            if (saved.error)
                return showMessage(translatedStringForTag("share_save_failed"));
            if (session.isCurrent())
                confirmOn(
                    place,
                    translatedStringForTag("share_saved_as", keptLeftToRight(QDir::toNativeSeparators(saved.path))));
        });
    });
}

} // namespace

void RZShareMessagePresenter::showShareMessageFromView(UIView *view) const
{
    const auto sheet =
        std::make_shared<UIAlertController>(message_.shareSubject, QString(), UIAlertControllerStyle::ActionSheet);
    // Copies the message into the action, since the presenter may be gone by the time the user
    // taps.
    const auto add = [&](const QString &title, auto action) {
        sheet->addAction(std::make_shared<UIAlertAction>(
            title, UIAlertActionStyle::Default, [action, message = message_](UIAlertAction &) { action(message); }));
    };
    const ToastPlace place{presenting_.view(), bottomBar_};
    add(translatedStringForTag("system_copy"), [place](const RZShareMessage &message) { copyMessage(message, place); });
    // A mail link can't carry an attachment.
    if (!message_.textWithLink().isEmpty())
        add(translatedStringForTag("share_by_mail"), mailMessage);
    add(translatedStringForTag("share_save"), [place](const RZShareMessage &message) { saveMessage(message, place); });
    sheet->addAction(std::make_shared<UIAlertAction>(translatedStringForTag("cancel"), UIAlertActionStyle::Cancel));

    // Null where the sheet isn't shown as a popover. A popover needs an anchor, so without a view
    // it takes a one-point rectangle at the host's centre, and no arrow, as there is nothing to
    // point at.
    if (UIPopoverPresentationController *const popover = sheet->popoverPresentationController()) {
        popover->setSourceView(view ? view : place.host.get());
        if (!view) {
            popover->setSourceRect({place.host->bounds().center(), QSizeF(1, 1)});
            popover->setPermittedArrowDirections(0);
        }
    }
    presenting_.presentViewController(sheet, true);
}
