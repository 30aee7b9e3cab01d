/*
 * A section header whose height follows from its title and the width that it is offered.
 */
#pragma once

#include "Platform/Views/UIView.h"

class UILabel;

class RZBusinessSummaryHeaderView : public UIView
{
public:
    explicit RZBusinessSummaryHeaderView(const QString &title);
    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override;

private:
    const std::shared_ptr<UILabel> headerTitle_;
};
