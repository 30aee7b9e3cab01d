/*
 * Handles what the guest is asked or told while in a thread: action sheets for failed messages and
 * requests, replies about charges, translations and the feedback question. Sheets are built as
 * lists of actions and go through presentSheet, which adds the cancel entry and closes the
 * keyboard. Work that ends later comes back through guarded callbacks, which show a toast on
 * failure and then usually refresh the rows by calling messagesChanged with an empty difference.
 * Answers and translations are written to the message objects before that refresh, so the rows can
 * pick them up.
 */
#include "iPhoneUI/ViewControllers/Messaging/Thread/P2GMessageThreadViewController.h"

#include "Core/Localization/Strings/ReservationStrings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Messaging/Threads/P2GMessageThreadRequestsViewModel.h"
#include "Core/Messaging/Translation/P2GGoogleTranslate.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Alerts/UIAlertController.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Feedback/FeaturePoll.h"
#include "UI/Feedback/RZSendFeedbackViewController.h"
#include "UI/Navigation/PhoneCalls.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/Notices/P2GMessageToastView.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/Rows/P2GMessageTableView.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/ThreadReservation.h"

static constexpr char swipeTranslationExperiment[] = "p2g_add_google_translate_button";

// Sheets

void P2GMessageThreadViewController::presentSheet(const QString &title, std::vector<SheetAction> actions)
{
    const auto sheet = std::make_shared<UIAlertController>(title, QString(), UIAlertControllerStyle::ActionSheet);
    const auto add = [&](const SheetAction &action, UIAlertActionStyle style) {
        // The action is copied because this runs after presentSheet has returned and its vector is
        // gone. The keyboard is raised before the work, so the work has the last word on editing
        // and keyboard mode.
        const auto run = [this, action](UIAlertAction &) {
            if (action.raisesKeyboard)
                inputBar_->beginEditing();
            // Cancel is added with a title alone, so there may be no work to call.
            if (action.work)
                action.work();
        };
        sheet->addAction(std::make_shared<UIAlertAction>(action.title, style, guarded(this, run)));
    };
    for (const SheetAction &action : actions)
        add(action, action.isDestructive ? UIAlertActionStyle::Destructive : UIAlertActionStyle::Default);
    add({translatedStringForTag("cancel")}, UIAlertActionStyle::Cancel);
    // Has to be set before anchorSheet, which finds the sheet through this member. Anchoring in
    // turn has to precede the presentation, because UIKit raises an exception for a popover
    // without a source.
    alertController_ = sheet;
    anchorSheet(view()->bounds().size());
    inputBar_->endEditing();
    presentViewController(sheet, true);
}

void P2GMessageThreadViewController::anchorSheet(const QSizeF &size)
{
    // The sheet is held weakly, so nothing happens once it is gone. The same goes for a sheet that
    // is not shown as a popover.
    const auto sheet = alertController_.lock();
    UIPopoverPresentationController *popover = sheet ? sheet->popoverPresentationController() : nullptr;
    if (!popover)
        return;
    popover->setSourceView(view());
    // A point in the middle of the bottom edge: a size of 768 by 1024 gives a 1 by 1 rectangle at
    // 384, 1023. It depends on the size, so a new size needs a new call.
    popover->setSourceRect({size.width() / 2, size.height() - 1, 1, 1});
}

// Leaves it out if there is no number to call.
void P2GMessageThreadViewController::addCallAction(std::vector<SheetAction> &actions, const QString &title)
{
    // The work can capture a plain this, because presentSheet wraps the whole action in guarded
    // before handing it to the sheet.
    if (!reservation_->phoneNumber().isEmpty())
        actions.push_back({.title = title, .work = [this] { callPropertyAction(); }, .raisesKeyboard = false});
}

void P2GMessageThreadViewController::errorButtonPressedForMessage(const std::shared_ptr<P2GLocalEntity> &message)
{
    // Entities of other kinds get no sheet, since deleteMessages is given a local message here.
    const auto text = std::dynamic_pointer_cast<P2GLocalMessage>(message);
    if (!text)
        return;
    // Deleting concerns the pressed message alone, whereas sending again covers all unsent
    // messages of the thread.
    std::vector<SheetAction> actions{
        {translatedStringForTag("delete"), [this, text] { viewModel_->deleteMessages({text}); }, true},
        {translatedStringForTag("p2g_ios_direct_msg_didnt_send_again"),
         [this] { viewModel_->resendAllUnsentMessages(); }}};
    addCallAction(actions, translatedStringForTag("ios_pb_call_property"));
    const bool isConnectionsFault = isNetworkError(message->sendError);
    presentSheet(isConnectionsFault ? translatedStringForTag("ios_p2g_direct_msg_didnt_send_them")
                                    : translatedStringForTag("ios_p2g_direct_msg_didnt_send_us"),
                 std::move(actions));
}

void P2GMessageThreadViewController::specialRequestsControllerSpecialRequestAlreadySubmitted(
    const P2GSubmittedRequestInfo &request, const QString &title, const std::function<void()> &proceed)
{
    // The guest is asked to decide only if the request waits for an answer and none was sent from
    // here. trackVariant stands last, so it is not called for requests where the variant would
    // make no difference.
    const bool asksGuest = request.status == SubmittedRequestStatus::WaitingForGuestResponse
        && !requestsViewModel_->isReplySentToRequestWithIdentifier(request.identifier)
        && trackVariant("p2g_add_decision_actions_to_actionsheet") != 0;
    std::vector<SheetAction> actions;
    if (asksGuest) {
        const auto answer = [&](const QString &title, bool accepts) {
            // The copying capture also copies the request, although it is a reference parameter:
            // the guest may choose long after this method has returned.
            actions.push_back({.title = title,
                               .work = [=, this] { saveAcceptDeclineCostDecision(accepts, request.identifier); },
                               .raisesKeyboard = false});
        };
        answer(translatedStringForTag("ios_p2g_costs_incurred_accept_button"), true);
        answer(translatedStringForTag("ios_p2g_costs_incurred_decline_button"), false);
    } else {
        // Without a question to answer, the guest may go on with the same request again; proceed
        // is the caller's continuation for that and runs only when chosen.
        actions.push_back({translatedStringForTag("ios_p2g_send_duplicate_request_again"), proceed});
    }
    addCallAction(actions, translatedStringForTag("ios_p2g_send_duplicate_call_button"));
    // Copies just the identifier, for the same reason of lifetime. On success the thread fetches
    // the messages that follow, rather than altering the request locally.
    const auto cancelRequest = [this, identifier = request.identifier] {
        requestsViewModel_->cancelRequestWithIdentifier(identifier, guarded(this, [this](const Error &error) {
                                                            if (error)
                                                                presentToastForError(error, Failure::Sending);
                                                            else
                                                                viewModel_->downloadAfterMessages();
                                                        }));
    };
    actions.push_back({translatedStringForTag("ios_p2g_send_duplicate_continue_button"), cancelRequest, true});
    const QString status = localizedIosP2gRerequestDisclaimer(request.localizedShortStatusDescription);
    // The question wins over the title passed in, and the status sentence is the fallback for an
    // empty title. A caller's title is thus not shown while the guest is asked to decide.
    presentSheet(asksGuest ? request.localizedApproveQuestion : title.isEmpty() ? status : title, std::move(actions));
}

void P2GMessageThreadViewController::specialRequestsControllerDidChooseRequestWithoutReservationNeeded(
    const QString &title)
{
    // There is no way to send the request from here; the guest can switch the bar to writing a
    // message, or call if there is a number.
    std::vector<SheetAction> actions{{translatedStringForTag("ios_p2g_entrypoint_resvana_msg_cta"),
                                      [this] { setKeyboardMode(P2GThreadKeyboardMode::Message); }}};
    addCallAction(actions, translatedStringForTag("ios_p2g_send_duplicate_call_button"));
    presentSheet(title, std::move(actions));
}

void P2GMessageThreadViewController::callPropertyAction()
{
    GoogleAnalyticsHelper::trackEvent("Action", "iOS Messaging", "Call Proptery");
    inputBar_->endEditing();
    callPhone(reservation_->phoneNumber());
}

// Charges

void P2GMessageThreadViewController::saveAcceptDeclineCostDecision(bool accepted, qint64 requestIdentifier)
{
    // The row and the sheet can both offer the same decision.
    if (requestsViewModel_->isReplySentToRequestWithIdentifier(requestIdentifier))
        return;
    GoogleAnalyticsHelper::trackEvent("Message sent", "iOS Messaging", "Yes/No Reply");
    // Runs when the reply has been sent or has failed. On failure the request is not marked as
    // answered.
    const auto ended = [=, this](const Error &error) {
        if (error) {
            presentToastForError(error, Failure::Sending);
        } else {
            // Marked before the refresh at the end, so that the refreshed rows see the flag.
            markAsAnswered(requestIdentifier);
            messageSent();
            toastView_->animateInAndOutWithMessage(accepted
                                                       ? translatedStringForTag("ios_p2g_current_status_costs_apply")
                                                       : translatedStringForTag("ios_p2g_current_status_costs_denied"),
                                                   resvanaNavyBlueColor());
        }
        // Needed after a failure too, because the refresh below was made while the reply was still
        // under way.
        messagesChanged({});
    };
    requestsViewModel_->sendUserReplyToRequestWithIdentifier(requestIdentifier, accepted, guarded(this, ended));
    // Refreshes at once, without waiting for the server. The list itself is the same, hence the
    // empty difference.
    messagesChanged({});
}

void P2GMessageThreadViewController::markAsAnswered(qint64 requestIdentifier)
{
    const int index = viewModel_->indexForSubmittedRequestIdentifier(requestIdentifier);
    // If the lookup yields no remote message, nothing is marked.
    const auto message = std::dynamic_pointer_cast<P2GRemoteMessage>((*viewModel_)[index]);
    if (!message)
        return;
    // The flag belongs on the last message that supersedes the request, or on the request's own
    // message if none does. If A was superseded by B, B gets it and A stays as it is.
    const auto latest = viewModel_->finalMessageSuperseding(*message);
    (latest ? latest : message)->awaitingSupersedesUpdate = true;
}

// Translation

void P2GMessageThreadViewController::translateMessage(const std::shared_ptr<P2GMessage> &message)
{
    const QString language = ResvanaI18N::currentLanguageCode().code();
    EventLog::skrell("p2g_translate_tapped", {{"to", language}, {"from", "Auto"}});
    // Created at the first translation and kept for later ones.
    if (!translator_)
        translator_ = std::make_shared<P2GGoogleTranslate>();
    // The callback holds the message, so it stays alive until the reply even if the thread has
    // dropped it by then.
    translator_->translateString(message->text, language,
                                 guarded(this, [this, message](const QString &translation, const Error &error) {
                                     translationEnded(message, translation, error);
                                 }));
}

void P2GMessageThreadViewController::translationEnded(const std::shared_ptr<P2GMessage> &message,
                                                      const QString &translation, const Error &error)
{
    // The object that was sent for translation gets the text first; the one now in the thread
    // follows below, if it is a different one. For a local message this is the only write.
    message->translated = translation;
    // A newer copy may have replaced the message meanwhile.
    if (const auto *remote = dynamic_cast<const P2GRemoteMessage *>(message.get())) {
        const int index = viewModel_->indexForMessageIdentifier(remote->identifier);
        if (const auto current = std::dynamic_pointer_cast<P2GMessage>((*viewModel_)[index]))
            current->translated = translation;
    }
    // Cells are not matched with the message, since rows may have moved or been reused meanwhile.
    // Each visible plain text cell is told to stop.
    for (const auto &cell : tableView_->visibleCells()) {
        if (auto *text = dynamic_cast<P2GPlainTextMessageViewCell *>(cell.get()))
            text->stopLoading();
    }
    // An empty translation is what counts as failure here, not the error by itself.
    if (translation.isEmpty())
        presentToastForError(error, Failure::Translation);
    messagesChanged({});
}

std::vector<UITableViewRowAction>
P2GMessageThreadViewController::tableViewEditActionsForRowAtIndexPath(UITableView &, const IndexPath &path)
{
    std::vector<UITableViewRowAction> actions;
    const auto entity = dataSource_->entityAtIndexPath(path);
    if (dataSource_->canTranslateRow(path)) {
        // Keeps the message rather than the path, which could mean another row if messages arrive
        // while the buttons are open.
        const auto translate = [this, message = std::dynamic_pointer_cast<P2GMessage>(entity)](const IndexPath &) {
            // Closes the swiped row first, so that its buttons are gone while the translation is
            // under way.
            tableView_->setEditing(false, true);
            EventLog::skrell("p2g_translate_tapped", {{"action", "Swipe"}});
            trackCustomGoal(1, swipeTranslationExperiment);
            translateMessage(message);
        };
        actions.push_back({UITableViewRowActionStyle::Normal, translatedStringForTag("ext_p2g_message_translate"),
                           guarded(this, translate), resvanaBrightBlueColor()});
    }
    // Separate from the check above, so a row can offer both actions, one or none. Only local
    // messages can be deleted, and only if the view model agrees.
    if (const auto message = std::dynamic_pointer_cast<P2GLocalMessage>(entity);
        message && viewModel_->canDeleteMessage(*message))
        actions.push_back(
            {UITableViewRowActionStyle::Destructive, translatedStringForTag("delete"),
             guarded(this, [this, message](const IndexPath &) { viewModel_->deleteMessages({message}); })});
    return actions;
}

// Feedback

void P2GMessageThreadViewController::feedbackGiven(RZFeedbackTableViewCell &cell, bool isUseful)
{
    // Either answer is stored, and before any refresh, so that the refresh can already read it.
    KeyValueStorage &storage = KeyValueStorage::defaultStorage();
    storage.storeObject(isUseful, MessagingFeedbackKey);
    storage.synchronizeOnBackground();
    // The default argument lets the same callback be called with a value or, as below, without
    // one.
    const auto removeQuestion = guarded(this, [this](bool = true) { messagesChanged({}); });
    if (isUseful) {
        sendToPollFeature("messaging", true);
        // After a positive answer the row stays until the thanks are over, and the callback then
        // refreshes the table. A negative answer refreshes it at once and opens the form.
        cell.showThankYouDuration(1, removeQuestion);
        return;
    }
    removeQuestion();
    inputBar_->endEditing();
    const auto form = std::make_shared<RZSendFeedbackViewController>("messaging", false);
    form->viewTitle = translatedStringForTag("ios_feature_feedback_tool_title");
    form->viewSubtitle = translatedStringForTag("ios_feature_feedback_tool_message");
    presentSendFeedback(*this, form);
}
