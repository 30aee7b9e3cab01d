#pragma once

#include "Platform/Views/UIView.h"

class UILabel;

// The title of a section of results, on a grey band that lets the rows below shine through.
class TableHeaderView : public UIView
{
public:
    explicit TableHeaderView(const QString &title);

    static constexpr double usualHeight = 42;
    // Higher for a title that needs a second line.
    static double heightOfSectionWithTitle(const QString &title, double inWidth);

    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }

    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override;

protected:
    unsigned defaultAccessibilityTraits() const override { return TraitHeader; }

private:
    std::shared_ptr<UILabel> titleLabel_;
};
