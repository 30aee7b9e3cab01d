#pragma once

#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/P2GDecisionMessageCell.h"

// A more compact message row without a caption. Shown only in the catalogue.
class P2GMessageTableViewCell : public P2GMessageBaseTableViewCell
{
public:
    using P2GMessageBaseTableViewCell::P2GMessageBaseTableViewCell;

    static double heightForRow(const P2GMessageRow &row, double width) { return layoutFor(row, width).height; }

    void setRow(const P2GMessageRow &row) override;

protected:
    MessageRowLayout layoutForWidth(double width) const override { return layoutFor(row(), width); }

private:
    static MessageRowLayout layoutFor(const P2GMessageRow &row, double width);
};

// The same row with buttons to answer the property.
class P2GMessageSpecialRequestTableViewCell : public P2GMessageTableViewCell
{
public:
    P2GMessageSpecialRequestTableViewCell(UITableViewCellStyle style, const QString &reuseIdentifier);

    void setRow(const P2GMessageRow &row) override;
    void setReplyButtonTappedBlock(std::function<void(bool accepted)> block)
    {
        buttons_->replyButtonTappedBlock = std::move(block);
    }

private:
    const std::shared_ptr<P2GDecisionButtons> buttons_ = std::make_shared<P2GDecisionButtons>();
};
