/*
 * Shows a wrapping title directly above a wrapping subtitle and computes the cell height they
 * need. The setters store a width or margin and run update(), which rebuilds the constraints, and
 * wantedHeight() measures the content view under them. Set the maximum width, the texts and the
 * fonts before asking for the height.
 */
#include "UI/Presentation/Cells/RZMultilineTitleAndSubtitleTableViewCell.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// The style argument is ignored; the base class is given the default style whatever the caller
// passes.
RZMultilineTitleAndSubtitleTableViewCell::RZMultilineTitleAndSubtitleTableViewCell(UITableViewCellStyle,
                                                                                   const QString &reuseIdentifier)
    : UITableViewCell(UITableViewCellStyle::Default, reuseIdentifier), titleLabel_(std::make_shared<UILabel>()),
      subtitleLabel_(std::make_shared<UILabel>())
{
    titleLabel_->setFont(resvanaHeader2());
    subtitleLabel_->setFont(resvanaBody());
    for (const auto &label : {titleLabel_, subtitleLabel_}) {
        label->setNumberOfLines(0);
        label->setLineBreakMode(LineBreakMode::WordWrapping);
        label->setTranslatesAutoresizingMaskIntoConstraints(false);
        contentView()->addSubview(label);
    }
    update();
}

void RZMultilineTitleAndSubtitleTableViewCell::setMaximumWidth(double width)
{
    maximumWidth_ = width;
    update();
}

void RZMultilineTitleAndSubtitleTableViewCell::setXMargins(double margins)
{
    // The exchange stores the new margin and returns the old one, so the constraints are rebuilt
    // only when the value differs.
    if (std::exchange(xMargins_, margins) != margins)
        update();
}

void RZMultilineTitleAndSubtitleTableViewCell::setYMargins(double margins)
{
    if (std::exchange(yMargins_, margins) != margins)
        update();
}

void RZMultilineTitleAndSubtitleTableViewCell::update()
{
    // The margins are constants inside the constraints. The old set must be deactivated before the
    // new one is activated, or both would apply and contradict each other.
    deactivate(constraints_);
    constraints_.clear();
    for (const auto &label : {titleLabel_, subtitleLabel_}) {
        // A cell width of 320 with margins of 10 leaves 300 for wrapping. Before a width is set, 0
        // - 20 would be negative, so it is raised to 0.
        label->setPreferredMaxLayoutWidth(std::max(0.0, maximumWidth_ - 2 * xMargins_));
        constraints_.push_back(label->leading() == contentView()->leading() + xMargins_);
        constraints_.push_back(label->trailing() == contentView()->trailing() - xMargins_);
    }
    constraints_.push_back(titleLabel_->top() == contentView()->top() + yMargins_);
    constraints_.push_back(subtitleLabel_->top() == titleLabel_->bottom());
    constraints_.push_back(subtitleLabel_->bottom() == contentView()->bottom() - yMargins_);
    activate(constraints_);
}

double RZMultilineTitleAndSubtitleTableViewCell::wantedHeight() const
{
    constexpr double separator = 1;
    // The fitting size covers the content view only, so the separator's point is added on top.
    return contentView()->systemLayoutSizeFitting(UILayoutFittingCompressedSize).height() + separator;
}
