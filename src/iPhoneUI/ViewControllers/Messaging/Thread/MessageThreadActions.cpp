/*
 * Turns taps and typed text into calls on the thread and its requests, and turns the results into
 * notices, alerts and redrawn rows. Completions hold this object weakly or through a guard,
 * because an answer can arrive after it is gone. New messages and requests are queued first and
 * the sign-in screen comes second, whereas answers and cancellations ask for sign-in first and
 * stop there. The sheets share presentSheet, which runs the work that each caller supplies.
 * rowsChanged has to be set before the guest can act, as it is called without a check.
 */
#include "iPhoneUI/ViewControllers/Messaging/Thread/MessageThreadActions.h"

#include "Core/Localization/Strings/ReservationStrings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Messaging/Threads/P2GMessageThreadRequestsViewModel.h"
#include "Core/Messaging/Translation/P2GGoogleTranslate.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Alerts/UIAlertController.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "Platform/Views/UIAccessibility.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Feedback/FeaturePoll.h"
#include "UI/Feedback/RZSendFeedbackViewController.h"
#include "UI/Navigation/PhoneCalls.h"
#include "UI/Navigation/Routes/AccountRoutes.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "iPhoneUI/ViewControllers/Messaging/Requests/P2GSpecialRequestsController.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/Notices/P2GMessageToastView.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/Rows/P2GMessageTableView.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/ThreadReservation.h"

// The parameter `thread` is empty once it has been moved, so the later initializers read thread_.
// That works only while thread_ is declared before requests_ and inputBar_.
MessageThreadActions::MessageThreadActions(UIViewController &screen, std::shared_ptr<P2GMessageThreadViewModel> thread,
                                           std::shared_ptr<ThreadReservation> reservation,
                                           std::shared_ptr<P2GMessageTableView> table,
                                           std::shared_ptr<P2GMessageToastView> notice,
                                           ThreadInputBar::Modes keyboardModes)
    : screen_(screen), thread_(std::move(thread)), requests_(thread_->requestsViewModel()),
      reservation_(std::move(reservation)), table_(std::move(table)), notice_(std::move(notice)),
      inputBar_(std::make_shared<ThreadInputBar>(
          thread_->threadIdentifier(), std::make_shared<P2GSpecialRequestsController>(thread_, this),
          std::move(keyboardModes), [this](const QString &text) { sendText(text); }))
{
}

MessageThreadActions::~MessageThreadActions() = default;

// Sending

static QString notSent()
{
    return translatedStringForTag("p2g_ios_direct_msg_status_send_failed");
}

static void showFailure(const QString &title)
{
    showMessage(translatedStringForTag("ios_failed_to_send_request_subheader"), title);
}

// Also on tablets, where a conversation is still visible around a sheet.
bool MessageThreadActions::isCovered() const
{
    return !screen_.isVisible() || screen_.presentedViewController();
}

// The completion returned here can outlive this object: it holds a weak reference and its own
// copies of the title and the callback. An error goes to the notice if the conversation is in
// view, otherwise to an alert with `title`. `ended` is skipped once the object is gone, because
// the callers' callbacks use `this` directly.
P2GMessageThreadRequestsViewModel::Completion
MessageThreadActions::reportingFailure(const QString &title, std::function<void(const Error &)> ended)
{
    return [=, actions = Weak<MessageThreadActions>(this), number = thread_->threadIdentifier()](const Error &error) {
        const auto self = actions.lock();
        if (error && self && !self->isCovered())
            self->notice_->showError(error, notSent());
        else if (error)
            showFailure(title);
        // Uses the number copied when the completion was made, so the stay is loaded again even
        // after the conversation has closed.
        AggregateResvanaCloud::instance()->refreshResvanaWithIdentifier(number);
        if (self)
            ended(error);
    };
}

static QString textForFailedMessage(const Error &error)
{
    return isNetworkError(error) ? translatedStringForTag("ios_p2g_direct_msg_didnt_send_them")
                                 : translatedStringForTag("ios_p2g_direct_msg_didnt_send_us");
}

static void trackSending(const char *what)
{
    GoogleAnalyticsHelper::trackEvent("Message sent", "iOS Messaging", what);
}

bool MessageThreadActions::asksToSignIn() const
{
    // The screen opens only if the user is signed out. If open() returns false, the callers carry
    // on as if the user were signed in.
    return !RequestIdentity::current().isSignedIn() && open(screen_, SignInRoute{});
}

void MessageThreadActions::sendText(const QString &text)
{
    trackSending("Free Text");
    table_->scrollToEnd(true);
    *failureShown_ = false;
    // The flag is shared with each queued message, so it still works after this object is gone. If
    // three messages fail once the screen is closed, the first changes false to true and shows the
    // alert, and the other two find true and stay silent. Writing a new message resets it.
    const auto ended = [actions = Weak<MessageThreadActions>(this), wasShown = failureShown_](const Error &error) {
        const auto self = actions.lock();
        if (!error && self) {
            announceToAccessibility(translatedStringForTag("pb_ios_special_request_confirmation_message"));
            self->messageSent();
        } else if (error && self && !self->isCovered()) {
            // While the conversation is in view, each failure appears in the notice and leaves the
            // flag alone, so a later failure behind another screen can still raise an alert.
            self->notice_->showError(error, notSent());
        } else if (error && !std::exchange(*wasShown, true)) { // all later messages fail with it
            showMessage(textForFailedMessage(error));
        }
    };
    thread_->queueMessageForSending(std::make_shared<P2GLocalMessage>(text), ended);
    // Comes after queueing, so that the text is already in the thread when the sign-in screen
    // opens.
    asksToSignIn();
}

void MessageThreadActions::messageSent()
{
    thread_->downloadAfterMessages();
    requests_->refreshReservationRequestsInfo();
}

void MessageThreadActions::specialRequestsControllerCreatedSpecialRequest(
    const std::shared_ptr<P2GLocalSpecialRequest> &request, const QString &roomReservationIdentifier)
{
    trackSending("Special Request");
    table_->scrollToEnd(true);
    const auto refresh = guarded(this, [this](const Error &error) {
        if (error)
            reservation_->refresh(); // it may have been cancelled on another device
        messageSent();
    });
    // The alert is outside the guarded part on purpose: it appears even if this object is gone,
    // while the refreshing is then skipped.
    thread_->queueSpecialRequestForSending(request, roomReservationIdentifier, [refresh](const Error &error) {
        if (error)
            showFailure(translatedStringForTag("ios_failed_to_send_request_header"));
        refresh(error);
    });
    asksToSignIn();
}

// Sheets

void MessageThreadActions::presentSheet(const QString &title, std::vector<SheetAction> actions)
{
    const auto sheet = std::make_shared<UIAlertController>(title, QString(), UIAlertControllerStyle::ActionSheet);
    const auto add = [&](const SheetAction &action, UIAlertActionStyle style) {
        // The action is copied because it runs at a tap, long after the vector that held it is
        // gone.
        const auto run = [this, action](UIAlertAction &) {
            // Brings back the keyboard that is put away when the sheet opens, except for actions
            // that turn this off, such as a call.
            if (action.raisesKeyboard)
                inputBar_->beginEditing();
            if (action.work)
                action.work();
        };
        sheet->addAction(std::make_shared<UIAlertAction>(action.title, style, guarded(this, run)));
    };
    for (const SheetAction &action : actions)
        add(action, action.isDestructive ? UIAlertActionStyle::Destructive : UIAlertActionStyle::Default);
    // Cancel has no work, but keeps the default for raisesKeyboard, so the guest returns to
    // typing.
    add({translatedStringForTag("cancel")}, UIAlertActionStyle::Cancel);
    // Held weakly, so once the sheet is gone anchorSheet finds nothing and returns.
    alertController_ = sheet;
    // A popover needs its anchor before it is presented.
    anchorSheet(screen_.view()->bounds().size());
    inputBar_->endEditing();
    screen_.presentViewController(sheet, true);
}

void MessageThreadActions::anchorSheet(const QSizeF &size)
{
    const auto sheet = alertController_.lock();
    UIPopoverPresentationController *popover = sheet ? sheet->popoverPresentationController() : nullptr;
    if (!popover)
        return;
    popover->setSourceView(screen_.view());
    // A square of one point at the middle of the bottom edge: a size of 800 by 600 gives x 400 and
    // y 599. It depends on the size, so it has to be set again whenever that changes.
    popover->setSourceRect({size.width() / 2, size.height() - 1, 1, 1});
}

// Leaves it out if there is no number to call.
void MessageThreadActions::addCallAction(std::vector<SheetAction> &actions, const QString &title)
{
    if (!reservation_->phoneNumber().isEmpty())
        actions.push_back({.title = title, .work = [this] { callPropertyAction(); }, .raisesKeyboard = false});
}

void MessageThreadActions::errorButtonPressedForMessage(const std::shared_ptr<P2GLocalEntity> &message)
{
    std::vector<SheetAction> actions{
        {translatedStringForTag("delete"), [this, message] { thread_->deleteMessages({message}); }, true},
        {translatedStringForTag("p2g_ios_direct_msg_didnt_send_again"), [this] {
             // Sends all unsent messages again, not just the one whose button was pressed. As with
             // new text, the sign-in screen comes after.
             thread_->resendAllUnsentMessages();
             asksToSignIn();
         }}};
    addCallAction(actions, translatedStringForTag("ios_pb_call_property"));
    // Whatever is not a P2GLocalMessage counts as a request and gets the general title. For a
    // message, the title depends on whether the network caused the error.
    const bool isRequest = !dynamic_cast<const P2GLocalMessage *>(message.get());
    presentSheet(isRequest ? translatedStringForTag("ios_failed_to_send_request_header")
                           : textForFailedMessage(message->sendError),
                 std::move(actions));
}

void MessageThreadActions::specialRequestsControllerSpecialRequestAlreadySubmitted(
    const P2GSubmittedRequestInfo &request, const QString &title, const std::function<void()> &proceed)
{
    // The guest is asked to decide only if the request waits for an answer and none has been sent
    // from here. trackVariant comes last, so it is reached only when both hold.
    const bool asksGuest = request.status == SubmittedRequestStatus::WaitingForGuestResponse
        && !requests_->isReplySentToRequestWithIdentifier(request.identifier)
        && trackVariant("p2g_add_decision_actions_to_actionsheet") != 0;
    std::vector<SheetAction> actions;
    // The decision replaces the offer to send the request again; calling and cancelling are
    // offered in both cases.
    if (asksGuest)
        actions = decisionActions(request.identifier, request.localizedApproveQuestion);
    else
        actions.push_back({translatedStringForTag("ios_p2g_send_duplicate_request_again"), proceed});
    addCallAction(actions, translatedStringForTag("ios_p2g_send_duplicate_call_button"));
    const auto cancelRequest = [this, identifier = request.identifier] {
        // Nothing has been queued at this point, so after signing in the guest has to choose to
        // cancel again.
        if (asksToSignIn())
            return;
        requests_->cancelRequestWithIdentifier(
            identifier,
            reportingFailure(translatedStringForTag("ios_failed_to_withdraw_request_header"),
                             [this](const Error &) { thread_->downloadAfterMessages(); }));
    };
    actions.push_back({translatedStringForTag("ios_p2g_send_duplicate_continue_button"), cancelRequest, true});
    const QString status = localizedIosP2gRerequestDisclaimer(request.localizedShortStatusDescription);
    // The question comes first, then the title passed in, and the status text only if that title
    // is empty.
    presentSheet(asksGuest ? request.localizedApproveQuestion : title.isEmpty() ? status : title, std::move(actions));
}

void MessageThreadActions::specialRequestsControllerDidChooseRequestWithoutReservationNeeded(const QString &title)
{
    // raisesKeyboard keeps its default, so editing begins first and the mode then changes to
    // messages.
    std::vector<SheetAction> actions{{translatedStringForTag("ios_p2g_entrypoint_resvana_msg_cta"),
                                      [this] { inputBar_->setMode(P2GThreadKeyboardMode::Message); }}};
    addCallAction(actions, translatedStringForTag("ios_p2g_send_duplicate_call_button"));
    presentSheet(title, std::move(actions));
}

void MessageThreadActions::callPropertyAction()
{
    GoogleAnalyticsHelper::trackEvent("Action", "iOS Messaging", "Call Proptery");
    inputBar_->endEditing();
    callPhone(reservation_->phoneNumber());
}

// Charges

std::vector<MessageThreadActions::SheetAction> MessageThreadActions::decisionActions(qint64 requestIdentifier,
                                                                                     const QString &question)
{
    const auto action = [&](TranslationTag title, bool accepts) {
        // The inner function copies the question and the identifier, because it runs at a tap,
        // when the arguments of decisionActions no longer exist.
        return SheetAction{.title = translatedStringForTag(title),
                           .work = [=, this] { saveAcceptDeclineCostDecision(accepts, requestIdentifier, question); },
                           .raisesKeyboard = false};
    };
    return {action("ios_p2g_costs_incurred_accept_button"_tag, true),
            action("ios_p2g_costs_incurred_decline_button"_tag, false)};
}

void MessageThreadActions::saveAcceptDeclineCostDecision(bool accepted, qint64 requestIdentifier,
                                                         const QString &question)
{
    // The row and the sheet can both offer the same decision.
    if (requests_->isReplySentToRequestWithIdentifier(requestIdentifier))
        return;
    // The row has disabled its buttons. Showing it again destroys the arguments.
    if (asksToSignIn())
        return rowsChanged();
    GoogleAnalyticsHelper::trackEvent("Message sent", "iOS Messaging", "Yes/No Reply");
    // Runs after a failure too: the messages and requests are fetched again and the rows redrawn,
    // so that they don't stay as they were while the answer was being sent. Only a success marks
    // the request as answered and shows the notice.
    const auto ended = [=, this](const Error &error) {
        messageSent();
        if (!error) {
            markAsAnswered(requestIdentifier);
            // The buttons go. The second click of a double click would land on the row and close the requests.
            HastyTaps::shared().screenChanged(false);
            notice_->animateInAndOutWithMessage(accepted
                                                    ? translatedStringForTag("ios_p2g_current_status_costs_apply")
                                                    : translatedStringForTag("ios_p2g_current_status_costs_denied"),
                                                resvanaNavyBlueColor());
        }
        rowsChanged();
    };
    const auto report = reportingFailure(translatedStringForTag("ios_failed_to_send_reply_header"), ended);
    // Handles a third outcome besides success and failure: the question itself has changed. If the
    // conversation is in view, a new sheet puts the new question, taken from the error's message,
    // and its buttons send that text with the answer. If it is covered or closed, the error is
    // reported like any other.
    const auto answered = [=, actions = Weak<MessageThreadActions>(this)](const Error &error) {
        const auto self = actions.lock();
        const bool asksAgain = error.domain() == P2GQuestionChangedDomain && self && !self->isCovered();
        if (!asksAgain)
            return report(error);
        ended(error);
        self->presentSheet(error.message(), self->decisionActions(requestIdentifier, error.message()));
    };
    requests_->sendUserReplyToRequestWithIdentifier(requestIdentifier, accepted, question, answered);
    // Comes last because redrawing the rows can destroy `question`, which the call above still
    // reads.
    rowsChanged();
}

void MessageThreadActions::markAsAnswered(qint64 requestIdentifier)
{
    const int index = thread_->indexForSubmittedRequestIdentifier(requestIdentifier);
    const auto message = std::dynamic_pointer_cast<P2GRemoteMessage>((*thread_)[index]);
    // The cast gives null for an entry that did not come from the server, and then there is
    // nothing to mark.
    if (!message)
        return;
    // The flag goes on the last message that supersedes this one, or on this one if there is none.
    // If B replaced A and C replaced B, C gets it.
    const auto latest = thread_->finalMessageSuperseding(*message);
    (latest ? latest : message)->awaitingSupersedesUpdate = true;
}

// Translation

void MessageThreadActions::translateMessage(const std::shared_ptr<P2GMessage> &message)
{
    const QString language = ResvanaI18N::currentLanguageCode().code();
    EventLog::skrell("p2g_translate_tapped", {{"to", language}, {"from", "Auto"}});
    // Made at the first translation and kept for later ones.
    if (!translator_)
        translator_ = std::make_shared<P2GGoogleTranslate>();
    translator_->translateString(message->text, language,
                                 guarded(this, [this, message](const QString &translation, const Error &error) {
                                     translationEnded(message, translation, error);
                                 }));
}

void MessageThreadActions::translationEnded(const std::shared_ptr<P2GMessage> &message, const QString &translation,
                                            const Error &error)
{
    message->translated = translation;
    // A newer copy may have replaced the message meanwhile.
    if (const auto *remote = dynamic_cast<const P2GRemoteMessage *>(message.get())) {
        // Looks up the entry that the thread holds now under the same identifier. Otherwise the
        // translation would stay on the old object, and the redrawn row would not show it.
        const int index = thread_->indexForMessageIdentifier(remote->identifier);
        if (const auto current = std::dynamic_pointer_cast<P2GMessage>((*thread_)[index]))
            current->translated = translation;
    }
    // Stops the loading state in all visible text rows, whichever message was translated, and also
    // when the translation failed.
    for (const auto &cell : table_->visibleCells()) {
        if (auto *text = dynamic_cast<P2GPlainTextMessageViewCell *>(cell.get()))
            text->stopLoading();
    }
    // An empty translation counts as a failure, whether or not there is an error. A successful one
    // is read aloud only if the conversation is in view, so that it doesn't interrupt another
    // screen.
    if (translation.isEmpty())
        notice_->showError(error, translatedStringForTag("ios_p2g_google_translate_error"));
    else if (!isCovered())
        announceToAccessibility(translation);
    rowsChanged();
}

// Feedback

void MessageThreadActions::feedbackGiven(RZFeedbackTableViewCell &cell, bool isUseful)
{
    KeyValueStorage &storage = KeyValueStorage::defaultStorage();
    storage.storeObject(isUseful, MessagingFeedbackKey);
    storage.synchronizeOnBackground();
    // The default argument lets the same function be called with or without a bool. The guard
    // matters because the thanks can still be showing when the conversation closes.
    const auto removeQuestion = guarded(this, [this](bool = true) { rowsChanged(); });
    // A positive answer keeps the row until the thanks have been shown. A negative one removes it
    // at once and opens the form.
    if (isUseful) {
        sendToPollFeature("messaging", true);
        cell.showThankYouDuration(1, removeQuestion);
        return;
    }
    RZCrashlyticsWrapper::setSelector("showFeedbackViewForNegativeFeedback", *this);
    // `cell` may be gone after this, since the rows are redrawn, so nothing below uses it.
    removeQuestion();
    inputBar_->endEditing();
    const auto form = std::make_shared<RZSendFeedbackViewController>("messaging", false);
    form->viewTitle = translatedStringForTag("ios_feature_feedback_tool_title");
    form->viewSubtitle = translatedStringForTag("ios_feature_feedback_tool_message");
    presentSendFeedback(screen_, form);
}
