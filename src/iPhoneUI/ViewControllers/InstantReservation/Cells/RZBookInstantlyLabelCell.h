/*
 * Declares the cell for plain text rows. Its user styles the text through titleLabel() and spaces
 * it with the margin setters.
 */
#pragma once

#include "iPhoneUI/ViewControllers/InstantReservation/Cells/RZBookInstantlyCell.h"

// A heading, a link or a note.
class RZBookInstantlyLabelCell : public RZBookInstantlyCell
{
public:
    RZBookInstantlyLabelCell();

    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }
    void setDisclosureIndicatorHidden(bool hidden) { disclosureIndicatorLabel_->setHidden(hidden); }
    void setTopMargin(double points) { titleTop_->setConstant(points); }
    // The constant is added to the content's bottom edge, so a margin of 16 becomes -16 to keep
    // the row above it.
    void setBottomMargin(double points) { titleBottom_->setConstant(-points); }

private:
    const std::shared_ptr<UILabel> titleLabel_, disclosureIndicatorLabel_;
    std::shared_ptr<NSLayoutConstraint> titleTop_, titleBottom_;
};
