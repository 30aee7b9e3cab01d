#pragma once

#include "iPhoneUI/ViewControllers/Manage/Base/RZManageResvanaChangeCell.h"

// A paragraph, such as a cancellation policy.
class RZTextTableViewCell : public UITableViewCell
{
public:
    explicit RZTextTableViewCell(const QString &text);
};

// The fee in red or, if there is none, "free" in green.
std::shared_ptr<RZManageResvanaChangeCell> cancellationFeeCell(const QString &name, double fee,
                                                               const QString &currency);
