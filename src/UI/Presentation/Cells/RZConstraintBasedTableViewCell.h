#pragma once

#include "Platform/Scrolling/UITableViewCell.h"
#include "UI/Presentation/Arrangement/RZTextViewContaining.h"
#include "UI/Presentation/Arrangement/RZViewContaining.h"

// The base of rows whose content constraints arrange, and which are as high as that needs.
class RZConstraintBasedTableViewCell : public UITableViewCell, public RZViewContaining, public RZTextViewContaining
{
public:
    using UITableViewCell::UITableViewCell;
    const Fields &fields() const override;

    double preferredMaxLayoutWidth() const override { return preferredMaxLayoutWidth_; }
    // Handed on to the texts in the row; the row's own width, as soon as it has one.
    void setPreferredMaxLayoutWidth(double width) override;
    void setFrame(const QRectF &frame) override;

    // In its present width.
    double rowHeight();

    const LayoutConstraints &currentConstraints() const { return currentConstraints_; }
    void setNeedsUpdateConstraints() override;
    void updateConstraints() override;

protected:
    // Between the content view and what is in it. A row that makes others adds them to these.
    virtual LayoutConstraints makeConstraints();

private:
    LayoutConstraints currentConstraints_;
    double preferredMaxLayoutWidth_ = 0;
};
