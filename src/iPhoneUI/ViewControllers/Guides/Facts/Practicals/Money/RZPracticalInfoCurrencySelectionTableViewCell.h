/*
 * Declares a reusable cell whose two labels are made once and refilled by show().
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

struct GuideExchangeRate;

// A currency's code and name.
class RZPracticalInfoCurrencySelectionTableViewCell : public UITableViewCell
{
public:
    RZPracticalInfoCurrencySelectionTableViewCell(UITableViewCellStyle style, const QString &reuseIdentifier);

    // Copies the texts into the labels and doesn't keep the rate.
    void show(const GuideExchangeRate &rate);

private:
    const std::shared_ptr<UILabel> codeLabel_, nameLabel_;
};
