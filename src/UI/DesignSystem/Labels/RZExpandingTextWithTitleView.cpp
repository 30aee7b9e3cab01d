/*
 * Stacks a title, a text and a label for more or less text. The setters store their state and call
 * update, which only marks the constraints and the intrinsic size as outdated; updateConstraints
 * later builds a new set from the current state. A view that is laid out by its frame also gets a
 * new height in setExpanded. The last label has no text until the first call of setExpanded, even
 * when the view stays collapsed.
 */
#include "UI/DesignSystem/Labels/RZExpandingTextWithTitleView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static constexpr int collapsedLines = 4;

static UIFont showMoreFont()
{
    // Asked once for each view, during construction, so a view keeps its font.
    return trackVariant("hp_improve_labels_consistency_iphone") == 0 ? resvanaBodyBold() : resvanaBody();
}

RZExpandingTextWithTitleView::RZExpandingTextWithTitleView(const QRectF &frame)
    : UIView(frame), titleLabel_(styledLabel(resvanaBoldParagraph(), resvanaNavyBlueColor())),
      infoLabel_(styledLabel(resvanaBody(), resvanaNavyBlueColor(), collapsedLines)),
      showMore_(styledLabel(showMoreFont(), resvanaBrightBlueColor()))
{
    // The text resists growing taller than its lines, so spare height tends to go to the other
    // labels.
    infoLabel_->setContentHuggingPriority(UILayoutPriorityDefaultHigh, UILayoutConstraintAxis::Vertical);
    addConstrainedSubviews(*this, {titleLabel_, infoLabel_, showMore_});
}

void RZExpandingTextWithTitleView::setExpanded(bool expanded)
{
    expanded_ = expanded;
    // 0 removes the limit on lines.
    infoLabel_->setNumberOfLines(expanded ? 0 : collapsedLines);
    infoLabel_->setLineBreakMode(expanded ? LineBreakMode::WordWrapping : LineBreakMode::TruncatingTail);
    showMore_->setText(expanded ? translatedStringForTag("read_less") : translatedStringForTag("learn_more"));
    update();
    if (translatesAutoresizingMaskIntoConstraints()) // otherwise its constraints set the height
        setFrame({frame().topLeft(), QSizeF(frame().width(), wantedHeight())});
}

void RZExpandingTextWithTitleView::setHideTitle(bool hide)
{
    // A hidden view keeps its space under constraints, so they are rebuilt to close the gap.
    titleLabel_->setHidden(hide);
    update();
}

void RZExpandingTextWithTitleView::setXMargins(double margins)
{
    xMargins_ = margins;
    update();
}

void RZExpandingTextWithTitleView::setYMargins(double margins)
{
    yMargins_ = margins;
    update();
}

void RZExpandingTextWithTitleView::update()
{
    setNeedsUpdateConstraints();
    invalidateIntrinsicContentSize();
}

void RZExpandingTextWithTitleView::updateConstraints()
{
    constexpr double gap = 3, titleHeight = 21;
    // The old set must be switched off before it is overwritten, or it would stay active and
    // conflict with the new one.
    deactivate(arrangement_);
    arrangement_ = {
        showMore_->top() == infoLabel_->bottom() + gap,
        showMore_->bottom() == bottom() - yMargins_,
    };
    const auto add = [this](std::shared_ptr<NSLayoutConstraint> constraint) { arrangement_.push_back(constraint); };
    for (const auto &label : {titleLabel_, infoLabel_, showMore_}) {
        add(label->leading() == leading() + xMargins_);
        add(label->trailing() == trailing() - xMargins_);
    }
    add(titleLabel_->top() == top() + yMargins_);
    add(titleLabel_->height() >= titleHeight);
    // With the default vertical margin, the text starts at 7 if the title is hidden, and otherwise
    // at 31 or lower: 7 for the margin, at least 21 for the title and 3 for the gap.
    if (titleLabel_->isHidden())
        add(infoLabel_->top() == top() + yMargins_);
    else
        add(infoLabel_->top() == titleLabel_->bottom() + gap);
    activate(arrangement_);
    // UIKit expects the base class to be called last here.
    UIView::updateConstraints();
}

double RZExpandingTextWithTitleView::wantedHeight()
{
    // The required priority holds the width, while the height of 0 asks for the smallest one the
    // constraints allow.
    return systemLayoutSizeFitting({bounds().width(), 0}, UILayoutPriorityRequired).height();
}
