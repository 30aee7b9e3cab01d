/*
 * Fills the cell's content view with the summary view, whose constraints then determine the
 * height; the row does not react to selection.
 */
#include "UI/Payment/Schedule/RZDirectPaymentDetailsTableViewCell.h"

#include "Platform/Views/Arrangement.h"

RZDirectPaymentDetailsTableViewCell::RZDirectPaymentDetailsTableViewCell(UITableViewCellStyle style,
                                                                         const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier)
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    addFillingSubview(*contentView(), summary_);
}
