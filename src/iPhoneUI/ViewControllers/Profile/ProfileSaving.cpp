/*
 * Saves a profile editor's pending changes and tells the user how it went. An optional loading
 * sheet covers the wait; afterwards a failure is turned into an alert text, while a success resets
 * the start search. The completion owns what it needs and doesn't refer to the calling screen.
 */
#include "iPhoneUI/ViewControllers/Profile/ProfileSaving.h"

#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "FoundationExtensions/StringUtilities.h"
#include "Platform/Views/UIAccessibility.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/StartSearch.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/Loading/RZLoadingSheet.h"

static QString messageFor(const Error &error, const std::function<QString(const QString &key)> &titleForKey)
{
    if (error.is(RZUserProfileEditorErrorDomain, int(ProfileEditorError::InvalidFields))) {
        QStringList titles;
        // A key without a title gives an empty string, which is left out of the list: of the
        // titles "A", "" and "B", the message names A and B.
        for (const QString &key : error.details()[RZUserProfileEditorInvalidFieldsKey].toStringList())
            titles << (titleForKey ? titleForKey(key) : QString());
        return translatedStringForTag("pb_save_profile_failed_msg_invalid_fields",
                                      joinedNonEmpty(titles, listSeparator()));
    }
    const auto cause = error.details()["underlyingError"].value<Error>();
    // The message of the cause is shown only for a refused token, and only if it has one. Other
    // failures get the general text.
    return isRefusedToken(cause) && !cause.message().isEmpty() ? cause.message()
                                                               : translatedStringForTag("pb_save_profile_failed_msg");
}

void saveProfile(RZUserProfileData &editor, SavingProgress progress,
                 const std::function<QString(const QString &key)> &titleForKey)
{
    // Stays null for hidden saving. The completion shares ownership, so the sheet lasts until it
    // has been hidden.
    std::shared_ptr<RZLoadingSheet> sheet;
    if (progress == SavingProgress::Shown) {
        sheet = std::make_shared<RZLoadingSheet>(translatedStringForTag("pb_profile_saving_progress"));
        sheet->show();
    }
    editor.saveChanges([sheet, titleForKey, session = AccountSession::current()](const Error &error) {
        if (sheet)
            sheet->hide();
        // A failure after the session has ended is dropped unless it carries an underlying error;
        // one that does, such as a refused token, is still reported. A success goes on in either
        // case.
        const bool hasSignedOut = !session.isCurrent() && !error.details().contains("underlyingError");
        if (error && hasSignedOut)
            return;
        if (error)
            return showMessage(messageFor(error, titleForKey), translatedStringForTag("pb_save_profile_failed_title"));
        // Hidden saving isn't announced either, as it happens without the user asking for it.
        if (sheet)
            announceToAccessibility(translatedStringForTag("pb_profile_changes_saved"));
        if (StartSearch *search = RZUI::shared().startSearch())
            search->reset();
    });
}
