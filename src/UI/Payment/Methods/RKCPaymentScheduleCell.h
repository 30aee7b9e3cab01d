#pragma once

#include "Core/Support/CurrencyCode.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "UI/DesignSystem/Receipts/RUIReceiptItem.h"

// A receipt in a row. Self-sizing. Shown only in the catalogue.
class RKCPaymentScheduleCell : public UITableViewCell
{
public:
    RKCPaymentScheduleCell(const CurrencyCode &currency, const std::vector<RUIReceiptItem> &items);
};
