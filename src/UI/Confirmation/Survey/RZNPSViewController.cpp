/*
 * Shows the score view as its only content and sends the score that it hands over. The view is put
 * in its sending state before the request starts, and the completion moves it on to the thank-you
 * or back to Ready.
 */
#include "UI/Confirmation/Survey/RZNPSViewController.h"

#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Confirmation/Survey/NPSScoreView.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"

void RZNPSViewController::viewDidLoad()
{
    UIViewController::viewDidLoad();
    view()->setBackgroundColor(Qt::white);
    scoreView_ = std::make_shared<NPSScoreView>(resvanaBody(), resvanaBodySmallLight());
    scoreView_->onSend(guarded(this, [this](int score) { sendFeedback(score); }));
    addFillingSubview(*view(), scoreView_);
}

void RZNPSViewController::sendFeedback(int score)
{
    trackCustomGoal(1, tagForDevice("destos_nps_freetext_2"));
    scoreView_->setState(NPSViewState::Sending);
    // An error is also reported if the survey has closed.
    const auto finish = [scoreView = scoreView_](const Error &error) {
        // The completion holds the view by a shared pointer and doesn't use the controller, which
        // may be gone by now.
        scoreView->setState(error ? NPSViewState::Ready : NPSViewState::Sent);
        if (error)
            showError(error);
    };
    feedbackSender_.sendNPSFeedback(score, finish);
}
