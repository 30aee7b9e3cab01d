#pragma once

#include "Core/Confirmation/Contact/RZNPSFeedbackSender.h"
#include "Platform/Views/UIViewController.h"

// The survey in three steps: the score, a free text and the thank-you. Its view sizes itself for each step.
class RZNPSViewController_Variant : public UIViewController
{
public:
    RZNPSViewController_Variant(const RZCompletedResvana &resvana, const QString &trackingCategoryName)
        : feedbackSender_(resvana, trackingCategoryName)
    {
    }

    void viewDidLoad() override;

private:
    void showScoreStep();
    void showFreeTextStep(int score);
    void showStep(const std::shared_ptr<UIView> &step);

    const RZNPSFeedbackSender feedbackSender_;
    std::shared_ptr<UIView> visibleStep_;
};
