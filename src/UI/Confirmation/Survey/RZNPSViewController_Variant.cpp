/*
 * Runs a survey whose steps replace each other in one view. Each send handler gives its step to
 * sendingStep(), which shows it as sending and returns a completion that goes on to the next step
 * or makes the current one ready again. All steps are swapped in showStep(), which keeps the
 * current one in visibleStep_.
 */
#include "UI/Confirmation/Survey/RZNPSViewController_Variant.h"

#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "UI/Confirmation/Survey/NPSFreeTextView.h"
#include "UI/Confirmation/Survey/NPSScoreView.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"

// Shows the step as sending, and returns the completion for its request. An error keeps the step for another try, and
// is also reported if the survey has closed.
template <class Step>
static ResvanaUpdateCompletion sendingStep(Step &step, std::function<void()> showNextStep)
{
    step.setState(NPSViewState::Sending);
    // Callers pass only a reference, so the completion takes a shared pointer to keep the step
    // alive until the request ends.
    return [step = sharedPointerTo(step), showNextStep = std::move(showNextStep)](const Error &error) {
        // The step stays in its sending state here, because the next one takes its place.
        if (!error)
            return showNextStep();
        step->setState(NPSViewState::Ready);
        showError(error);
    };
}

static std::shared_ptr<UIView> feedbackSentStep()
{
    return withMargins(centeredLabel("pb_nps_feedback_sent"_tag, resvanaSubtitle(), resvanaGreenColor()),
                       {32, 16, 32, 16});
}

void RZNPSViewController_Variant::viewDidLoad()
{
    UIViewController::viewDidLoad();
    view()->setBackgroundColor(Qt::white);
    view()->setClipsToBounds(true);
    showScoreStep();
}

void RZNPSViewController_Variant::showScoreStep()
{
    const auto step = std::make_shared<NPSScoreView>(resvanaSubtitle(), resvanaBodyLight());
    // The step is captured by reference: a shared pointer in a handler that its own button stores
    // would be a cycle and keep it alive for good.
    step->onSend(guarded(this, [this, &step = *step](int score) {
        // Only the move to the next step is guarded, so the goal is tracked for a score that was
        // sent even if the survey has closed meanwhile.
        const auto proceed = [showNext = guarded(this, [this, score] { showFreeTextStep(score); })] {
            trackCustomGoal(1, tagForDevice("destos_nps_freetext_2"));
            showNext();
        };
        feedbackSender_.sendNPSFeedback(score, sendingStep(step, proceed));
    }));
    showStep(step);
}

void RZNPSViewController_Variant::showFreeTextStep(int score)
{
    const auto step = std::make_shared<NPSFreeTextView>(score);
    step->onSend(guarded(this, [this, &step = *step](const QString &text) {
        // Nothing is left to do here once the survey has closed, so the whole continuation is
        // guarded.
        const auto proceed = [this] { showStep(feedbackSentStep()); };
        feedbackSender_.sendNPSFreeText(text, sendingStep(step, guarded(this, proceed)));
    }));
    showStep(step);
}

void RZNPSViewController_Variant::showStep(const std::shared_ptr<UIView> &step)
{
    // The first step finds no previous view to remove.
    if (const auto previous = std::exchange(visibleStep_, step))
        previous->removeFromSuperview();
    addFillingSubview(*view(), step);
    HastyTaps::shared().screenChanged(true); // the time to read the step begins only now
}
