#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "UI/ReservationForm/Progress/ProgressStepsView.h"

// The three steps of a reservation, with the guest's details as the current one.
class ResvanaProgressStepsCell : public UITableViewCell
{
public:
    explicit ResvanaProgressStepsCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                      const QString &reuseIdentifier = {});

    const std::shared_ptr<ProgressStepsView> &progressStepsView() const { return progressStepsView_; }

protected:
    bool isElementByDefault() const override { return false; }
    QString defaultAccessibilityLabel() const override { return {}; }

private:
    std::shared_ptr<ProgressStepsView> progressStepsView_;
};
