#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

class ResvanasListResvanaViewController;

// A row with a reservation's page as a white card.
class ResvanasListResvanaTableViewCell : public UITableViewCell
{
public:
    ResvanasListResvanaTableViewCell(UITableViewCellStyle style, const QString &reuseIdentifier);

    const std::shared_ptr<ResvanasListResvanaViewController> &resvanaController() const { return resvanaController_; }
    void setIncludesInsetToNextRow(bool includes);

    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override;

private:
    const std::shared_ptr<ResvanasListResvanaViewController> resvanaController_;
    const std::shared_ptr<UIView> shadowCastingView_; // one point high, which is cheaper than a shadow of the page
    double bottomInset_ = 0;
};
