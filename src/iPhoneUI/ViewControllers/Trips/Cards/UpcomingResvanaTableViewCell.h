/*
 * A table row that shows one stay's card, which whoever makes the row fills through cardView().
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

class RZUpcomingResvanaCardView;

class UpcomingResvanaTableViewCell : public UITableViewCell
{
public:
    UpcomingResvanaTableViewCell(UITableViewCellStyle style, const QString &reuseIdentifier);

    RZUpcomingResvanaCardView &cardView() const { return *cardView_; }

    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override;

private:
    /* Lives as long as the cell, so a reused row shows its last stay until it gets another. */
    const std::shared_ptr<RZUpcomingResvanaCardView> cardView_;
};
