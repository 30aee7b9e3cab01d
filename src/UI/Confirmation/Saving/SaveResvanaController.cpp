/*
 * Turns a reservation into a file and tells the user what became of it. The wallet pass, calendar
 * event, PDF and picture differ in how their content is made, but all go through saveFile(), which
 * works in the background and reports on the main thread. The first three are then offered to
 * another application, while the picture ends with a message. Only the wallet pass needs the
 * controller's own state, for its download and loading indicator.
 */
#include "UI/Confirmation/Saving/SaveResvanaController.h"

#include "Core/Confirmation/Details/ConfirmationTracking.h"
#include "Core/Confirmation/Details/PrintedConfirmation.h"
#include "Core/Confirmation/Details/RZPassKit.h"
#include "Core/Confirmation/Details/StayCalendarEvent.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Managing/ChangeEvents.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Alerts/UIActionSheet.h"
#include "Platform/Documents/PdfDocument.h"
#include "Platform/Documents/PersonalApps.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Storage/ImageEncoding.h"
#include "Platform/Storage/UserFiles.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIView.h"
#include "Platform/Views/URLOpener.h"
#include "UI/Presentation/Alerts/ActionSheetButtons.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

#include <QDir>
#include <QUrl>

namespace {

using FileSaved = std::function<void(const UserFiles::Saved &)>;

QString fileNameFor(const RZCompletedResvana &resvana)
{
    return translatedStringForTag("app_name") + u' ' + resvana.resvana_id;
}

// `makeContent` runs off the main thread. What became of the file is told only to the user who saved it.
void saveFile(UserFiles::Folder folder, const QString &name, const QString &extension,
              std::function<QByteArray()> makeContent, FileSaved completion)
{
    // The guard is made here, while the account is still the one that asked. Made in the
    // background, it could belong to a later account.
    const FileSaved told = AccountSession::current().guard(std::move(completion));
    // The arguments of std::bind are evaluated first, so making the content and writing the file
    // happen in the background and only `told` runs on the main thread. A lambda around all of it
    // would move the slow work to the main thread.
    DispatchQueue::background().async(
        [=] { DispatchQueue::main().async(std::bind(told, UserFiles::save(folder, name, extension, makeContent()))); });
}

QString savedAsText(const UserFiles::Saved &file)
{
    // Keeps the path readable within right-to-left text.
    return translatedStringForTag("share_saved_as", keptLeftToRight(QDir::toNativeSeparators(file.path)));
}

// `opened` runs only if an application takes the file. Otherwise the user is told where it is.
void handToDesktop(const UserFiles::Saved &file, const std::function<void()> &opened = {})
{
    const auto answered = [file, opened](bool isOpened) {
        if (!isOpened)
            showMessage(savedAsText(file));
        else if (opened)
            opened();
    };
    // A second guard, because the account may also change between saving the file and the answer
    // about opening it.
    openURL(QUrl::fromLocalFile(file.path), AccountSession::current().guard(answered));
}

// Has no message for a success, since the application that opens the file shows it.
void openOrShowPath(const UserFiles::Saved &file)
{
    if (file.error)
        showMessage(translatedStringForTag("save_message_fail"));
    else
        handToDesktop(file);
}

QString textForDevice(TranslationTag phone, TranslationTag tablet)
{
    return translatedStringForTag(Device::isTablet() ? tablet : phone);
}

// Has three outcomes: a failed save shows the error, a file that no application takes shows its
// path, and only a file that was taken runs `saved` and then confirms.
void reportCalendarFile(const UserFiles::Saved &file, const std::function<void()> &saved)
{
    if (file.error) {
        return showMessage(textForDevice("add_to_cal_error_message"_tag, "add_to_cal_error_message_ipad"_tag),
                           translatedStringForTag("add_to_cal_error_title"));
    }
    // Without an application that opens it, the file is in no calendar.
    handToDesktop(file, [saved] {
        if (saved)
            saved();
        showMessage(textForDevice("add_to_cal_confirm_message"_tag, "add_to_cal_confirm_message_ipad"_tag),
                    translatedStringForTag("add_to_cal_confirm_title"));
    });
}

void reportPhotoFailure(const QString &source, bool isAccessDenied)
{
    // "save" is what saveResvana() passes; other sources count as the direct photo button.
    trackPostResvanaError(source == u"save" ? "PB - Save resvana failed" : "PB - Save confirmation to photos failed");
    // Read before the check below, so the experiment is tracked for every failure and not just for
    // denied access. Odd variants such as 1 and 3 explain the denial, 0 and 2 show the general
    // message.
    const bool explainsDenial = trackVariant("ios_show_camera_permission_denied_modal") % 2 == 1;
    if (!isAccessDenied || !explainsDenial)
        return showMessage(translatedStringForTag("save_message_fail"));
    showMessage(translatedStringForTag("ios_permission_camera_denied"), {}, translatedStringForTag("OK"),
                {translatedStringForTag("settings")}, [](int index) {
                    // OK comes first with index 0, so 1 is the settings button.
                    if (index == 1)
                        UIApplication::shared().openURL(QUrl(UIApplicationOpenSettingsURLString));
                });
}

} // namespace

void SaveResvanaController::saveResvanaToPassBook(const RZCompletedResvana &resvana)
{
    logConfirmationEvent("save_to_wallet", resvana);
    // The cancel action reads passRequest_ only when it is used, so it can be set up before the
    // request exists.
    loading_ = ApplicationServices::shared().showLoading(translatedStringForTag("loading"),
                                                         guarded(this, [this] { passRequest_.cancel(); }));
    // The file name is worked out now, because the reservation is only a reference and may be gone
    // when the download ends.
    passRequest_ = RZPassKit::downloadPass(
        resvana, [this, name = fileNameFor(resvana)](const QByteArray &pass, const Error &error) {
            // Releases the loading indicator first, after success and failure alike, so that it
            // doesn't cover what follows.
            loading_ = {};
            if (error)
                return showError(error);
            saveFile(UserFiles::Folder::Documents, name, "pkpass", [pass] { return pass; }, openOrShowPath);
        });
}

void SaveResvanaController::saveResvanaToCalendar(const RZCompletedResvana &resvana, std::function<void()> saved)
{
    // Checked before the event is logged, so a denied attempt leaves no "save_to_calendar" entry.
    // The photo album logs first.
    if (!PersonalApps::current().allowsCalendarAccess) {
        return showMessage(textForDevice("add_to_cal_access_denied_message"_tag, "add_to_cal_access_denied_ipad"_tag),
                           translatedStringForTag("add_to_cal_access_denied_title"));
    }
    logConfirmationEvent("save_to_calendar", resvana);
    // The event becomes text here, so the background work returns a finished copy and never
    // touches the reservation.
    const auto content = [event = calendarEventForResvana(resvana).toICalendar()] { return event; };
    saveFile(UserFiles::Folder::Documents, fileNameFor(resvana), "ics", content,
             [saved](const UserFiles::Saved &file) { reportCalendarFile(file, saved); });
}

void SaveResvanaController::printResvanaPDF(const RZCompletedResvana &resvana)
{
    logConfirmationEvent("print_confirmation", resvana);
    const QString name = fileNameFor(resvana);
    const Qt::LayoutDirection direction = RZSettings::shared()->isRTL() ? Qt::RightToLeft : Qt::LeftToRight;
    // std::bind runs printedConfirmationHtml() at once and stores its result. Only the conversion
    // to PDF waits for the background.
    saveFile(UserFiles::Folder::Documents, name, "pdf",
             std::bind(pdfFromHtml, name, printedConfirmationHtml(resvana), direction), openOrShowPath);
}

void SaveResvanaController::saveResvanaToPhotosAlbum(const RZCompletedResvana &resvana, const QString &source) const
{
    logConfirmationEvent("save_to_photos", resvana, {{"source", source}});
    if (!PersonalApps::current().allowsPhotoAccess)
        return reportPhotoFailure(source, true);
    // The picture is taken right here, on the caller's thread, as it may draw views. No block and
    // a null picture are treated alike, as a failure that isn't about access.
    const QImage picture = generateSnapshotBlock ? generateSnapshotBlock() : QImage();
    if (picture.isNull())
        return reportPhotoFailure(source, false);
    const auto report = [source](const UserFiles::Saved &file) {
        if (file.error)
            reportPhotoFailure(source, false);
        else
            showMessage(translatedStringForTag("save_message_success"));
    };
    // Encoding the PNG is left to the background.
    saveFile(UserFiles::Folder::Pictures, fileNameFor(resvana), "png", std::bind(pngData, picture), report);
}

void SaveResvanaController::saveResvana(const std::shared_ptr<RZCompletedResvana> &resvana, UIView &anchor)
{
    std::vector<ActionSheetButton> buttons;
    // The wallet is offered only for a reservation that can have a pass, so the sheet has three or
    // four buttons with Cancel. Each action copies the shared pointer, which keeps the reservation
    // alive while the sheet is open.
    if (RZPassKit::canAddPassFor(*resvana))
        buttons.push_back({RZPassKit::addPassTitle(), guarded(this, [=, this] { saveResvanaToPassBook(*resvana); })});
    // Needs no guard, because the calendar function is static and doesn't use the controller.
    buttons.push_back({translatedStringForTag("add_to_cal"), [resvana] { saveResvanaToCalendar(*resvana); }});
    buttons.push_back({translatedStringForTag("save_details"),
                       guarded(this, [=, this] { saveResvanaToPhotosAlbum(*resvana, "save"); })});
    buttons.push_back({translatedStringForTag("cancel"), {}, ActionSheetButtonKind::Cancel});
    const auto sheet = std::make_shared<UIActionSheet>();
    addButtons(*sheet, buttons, true);
    sheet->showFromRect(anchor.bounds(), anchor, true);
}
