#pragma once

#include "Core/Confirmation/Contact/RZNPSFeedbackSender.h"
#include "Platform/Views/UIViewController.h"

class NPSScoreView;

// The survey with one question: how likely the traveller is to recommend us. Its view sizes itself.
class RZNPSViewController : public UIViewController
{
public:
    explicit RZNPSViewController(const RZCompletedResvana &resvana) : feedbackSender_(resvana) {}

    void viewDidLoad() override;

private:
    void sendFeedback(int score);

    const RZNPSFeedbackSender feedbackSender_;
    std::shared_ptr<NPSScoreView> scoreView_;
};
