#pragma once

#include "Core/Support/CurrencyCode.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "UI/DesignSystem/Receipts/RUIReceiptItem.h"

// A receipt in a row. Self-sizing.
class RKCPaymentScheduleCell : public UITableViewCell
{
public:
    RKCPaymentScheduleCell(const CurrencyCode &currency, const std::vector<RUIReceiptItem> &items);
};
