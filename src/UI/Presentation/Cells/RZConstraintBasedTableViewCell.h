#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "UI/Presentation/Arrangement/RZTextViewContaining.h"
#include "UI/Presentation/Arrangement/RZViewContaining.h"

// Base class for self-sizing cells laid out by constraints. Not used yet.
class RZConstraintBasedTableViewCell : public UITableViewCell, public RZViewContaining, public RZTextViewContaining
{
public:
    using UITableViewCell::UITableViewCell;
    const Fields &fields() const override;

    double preferredMaxLayoutWidth() const override { return preferredMaxLayoutWidth_; }
    // Forwarded to the text subviews; set to the cell's width once it has one.
    void setPreferredMaxLayoutWidth(double width) override;
    void setFrame(const QRectF &frame) override;

    // At the current width.
    double rowHeight();

    const LayoutConstraints &currentConstraints() const { return currentConstraints_; }
    void setNeedsUpdateConstraints() override;
    void updateConstraints() override;

protected:
    // The constraints between the content view and its subviews. Subclasses append their own.
    virtual LayoutConstraints makeConstraints();

private:
    LayoutConstraints currentConstraints_;
    double preferredMaxLayoutWidth_ = 0;
};
