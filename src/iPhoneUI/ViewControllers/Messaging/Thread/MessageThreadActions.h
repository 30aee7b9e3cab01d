#pragma once

#include "Core/Messaging/Threads/P2GMessageThreadRequestsViewModel.h"
#include "iPhoneUI/ViewControllers/Messaging/Requests/P2GSpecialRequestsControllerDelegate.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/Rows/P2GMessageThreadDataSource.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/ThreadInputBar.h"

class P2GGoogleTranslate;
class P2GMessageTableView;
class P2GMessageToastView;
class ThreadReservation;
class UIAlertController;

// What the guest does in a conversation: writing, requests, answers to charges, and the prompts for all of these. What
// was sent goes on when the screen is covered or closed; if it then fails, an alert says so.
class MessageThreadActions : public Object,
                             public P2GSpecialRequestsControllerDelegate,
                             public P2GMessageThreadDataSourceDelegate
{
public:
    MessageThreadActions(UIViewController &screen, std::shared_ptr<P2GMessageThreadViewModel> thread,
                         std::shared_ptr<ThreadReservation> reservation, std::shared_ptr<P2GMessageTableView> table,
                         std::shared_ptr<P2GMessageToastView> notice, ThreadInputBar::Modes keyboardModes);
    ~MessageThreadActions() override;

    // The content of the rows has changed, but not their number.
    std::function<void()> rowsChanged;

    const std::shared_ptr<ThreadInputBar> &inputBar() const { return inputBar_; }
    void callPropertyAction();
    // Call it when the screen's size changes.
    void anchorSheet(const QSizeF &size);

    void translateMessage(const std::shared_ptr<P2GMessage> &message) override;

private:
    struct SheetAction
    {
        QString title;
        std::function<void()> work = {};
        bool isDestructive = false;
        bool raisesKeyboard = true;
    };

    // Opens the sign-in screen if the session has expired, and returns whether it did. What was written is sent when
    // the user has signed in.
    bool asksToSignIn() const;
    bool isCovered() const;
    void sendText(const QString &text);
    void messageSent();
    // `ended` is called only while the screen exists. A failure is always shown: in the conversation or, if that is
    // covered or closed, in an alert. The stay is always loaded again, because an agreed check-in or check-out changes
    // its length.
    P2GMessageThreadRequestsViewModel::Completion reportingFailure(const QString &title,
                                                                   std::function<void(const Error &)> ended);

    void presentSheet(const QString &title, std::vector<SheetAction> actions);
    void addCallAction(std::vector<SheetAction> &actions, const QString &title);
    std::vector<SheetAction> decisionActions(qint64 requestIdentifier, const QString &question);
    void markAsAnswered(qint64 requestIdentifier);
    void translationEnded(const std::shared_ptr<P2GMessage> &message, const QString &translation, const Error &error);

    void specialRequestsControllerCreatedSpecialRequest(const std::shared_ptr<P2GLocalSpecialRequest> &request,
                                                        const QString &roomReservationIdentifier) override;
    void specialRequestsControllerSpecialRequestAlreadySubmitted(const P2GSubmittedRequestInfo &request,
                                                                 const QString &title,
                                                                 const std::function<void()> &proceed) override;
    void specialRequestsControllerDidChooseRequestWithoutReservationNeeded(const QString &title) override;

    void errorButtonPressedForMessage(const std::shared_ptr<P2GLocalEntity> &message) override;
    void saveAcceptDeclineCostDecision(bool accepted, qint64 requestIdentifier, const QString &question) override;
    void feedbackGiven(RZFeedbackTableViewCell &cell, bool isUseful) override;

    UIViewController &screen_;
    const std::shared_ptr<P2GMessageThreadViewModel> thread_;
    const std::shared_ptr<P2GMessageThreadRequestsViewModel> requests_;
    const std::shared_ptr<ThreadReservation> reservation_;
    const std::shared_ptr<P2GMessageTableView> table_;
    const std::shared_ptr<P2GMessageToastView> notice_;
    const std::shared_ptr<ThreadInputBar> inputBar_;
    std::shared_ptr<P2GGoogleTranslate> translator_;
    std::weak_ptr<UIAlertController> alertController_;
    // Whether an alert has said that a message wasn't sent since the last one was written. The messages hold it, too.
    const std::shared_ptr<bool> failureShown_ = std::make_shared<bool>(false);
};
