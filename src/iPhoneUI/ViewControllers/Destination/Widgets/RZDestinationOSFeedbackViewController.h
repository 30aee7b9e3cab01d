#pragma once

#include "UI/Feedback/RZFeedbackTableViewCell.h"
#include "iPhoneUI/ViewControllers/Destination/Widgets/RZDestinationOSWidgetController.h"

// Asks once, on any destination screen, whether the screen is useful.
class RZDestinationOSFeedbackViewController : public RZDestinationOSWidgetController, public RZFeedbackCellDelegate
{
public:
    explicit RZDestinationOSFeedbackViewController(std::shared_ptr<RZCompletedResvana> resvana);

    QString entryPoint() const override { return "feedback"; }

private:
    void feedbackCellIsUseful(RZFeedbackTableViewCell &cell, bool isUseful) override;
};
