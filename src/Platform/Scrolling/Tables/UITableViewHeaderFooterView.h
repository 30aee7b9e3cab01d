/*
 * Declares a reusable section header or footer whose labels live in a content view. The label
 * accessors aren't const because asking for a label creates it, while layout and sizing work with
 * the labels that already exist.
 */
#pragma once

#include "Platform/Views/UIView.h"

class UILabel;

// A section header or footer.
class UITableViewHeaderFooterView : public UIView
{
public:
    explicit UITableViewHeaderFooterView(const QString &reuseIdentifier = {});

    const QString &reuseIdentifier() const { return reuseIdentifier_; }
    virtual void prepareForReuse() {}

    const std::shared_ptr<UIView> &contentView() const { return contentView_; }
    // Created lazily.
    const std::shared_ptr<UILabel> &textLabel();
    const std::shared_ptr<UILabel> &detailTextLabel();
    const std::shared_ptr<UIView> &backgroundView() const { return backgroundView_; }
    void setBackgroundView(std::shared_ptr<UIView> view);

    void layoutSubviews() override;
    QSizeF sizeThatFits(const QSizeF &size) const override;
    QSizeF systemLayoutSizeFitting(const QSizeF &target, float horizontalPriority = UILayoutPriorityFittingSizeLevel,
                                   float verticalPriority = UILayoutPriorityFittingSizeLevel) override;

protected:
    unsigned defaultAccessibilityTraits() const override { return TraitHeader; }

private:
    // Sums the heights of the existing labels at this width; 0 if there are none.
    double textHeight(double width) const;

    const QString reuseIdentifier_;
    std::shared_ptr<UIView> contentView_, backgroundView_;
    // Null until first requested. Measuring tests these fields directly, since going through the
    // accessors would create empty labels.
    std::shared_ptr<UILabel> textLabel_, detailTextLabel_;
};
