/*
 * The caption is stripped both when a row is measured and when it is set, so the height a table
 * reserves matches what the cell shows. heightForRow and layoutForWidth share layoutFor for the
 * same reason.
 */
#include "iPhoneUI/ViewControllers/Messaging/Views/Standalone/P2GMessageTableViewCell.h"

static P2GMessageRow withoutCaption(const P2GMessageRow &row)
{
    P2GMessageRow plain = row;
    plain.caption.clear();
    return plain;
}

MessageRowLayout P2GMessageTableViewCell::layoutFor(const P2GMessageRow &row, double width)
{
    // A single row gets margins of 2, a row in any other position 1.
    const double margin = row.rowPosition == P2GMessageRowPosition::Single ? 2 : 1;
    return {withoutCaption(row), width, {margin, margin}};
}

void P2GMessageTableViewCell::setRow(const P2GMessageRow &row)
{
    P2GMessageBaseTableViewCell::setRow(withoutCaption(row));
}

P2GMessageSpecialRequestTableViewCell::P2GMessageSpecialRequestTableViewCell(UITableViewCellStyle style,
                                                                             const QString &reuseIdentifier)
    : P2GMessageTableViewCell(style, reuseIdentifier)
{
    // buttons_ is built after the base class, so it can be handed over only here in the body.
    setDecisionView(buttons_);
}

void P2GMessageSpecialRequestTableViewCell::setRow(const P2GMessageRow &row)
{
    P2GMessageTableViewCell::setRow(row);
    buttons_->setDecision(row.decision);
}
