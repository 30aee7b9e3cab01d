#pragma once

#include "Platform/Views/UIView.h"

class UILabel;

// A results section title on a translucent grey band.
class TableHeaderView : public UIView
{
public:
    explicit TableHeaderView(const QString &title);

    static constexpr double usualHeight = 42;
    // Taller if the title needs a second line.
    static double heightOfSectionWithTitle(const QString &title, double inWidth);

    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }

    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override;

protected:
    unsigned defaultAccessibilityTraits() const override { return TraitHeader; }

private:
    std::shared_ptr<UILabel> titleLabel_;
};
