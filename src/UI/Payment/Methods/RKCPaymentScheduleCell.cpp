#include "UI/Payment/Methods/RKCPaymentScheduleCell.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Receipts/RUIReceiptView.h"

RKCPaymentScheduleCell::RKCPaymentScheduleCell(const CurrencyCode &currency, const std::vector<RUIReceiptItem> &items)
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    const auto receipt = std::make_shared<RUIReceiptView>(currency);
    for (const RUIReceiptItem &item : items)
        receipt->addReceiptItem(item);
    addFillingSubview(*contentView(), receipt, {8, 15, 8, 15});
}
