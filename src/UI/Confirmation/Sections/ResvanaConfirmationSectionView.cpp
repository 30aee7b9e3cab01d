/*
 * Puts a caption above a bordered card that subclasses fill through contentView(), and tells them
 * when the width calls for another layout.
 */
#include "UI/Confirmation/Sections/ResvanaConfirmationSectionView.h"

#include "Platform/Views/Arrangement.h"
#include "UI/Confirmation/Sections/SectionParts.h"

ResvanaConfirmationSectionView::ResvanaConfirmationSectionView(const QString &title)
{
    const auto caption = confirmationLabel(title, resvanaBodySmallerLight(), resvanaGrayColor());
    caption->setAccessibilityTraits(TraitHeader);
    caption->setHidden(title.isEmpty());

    contentView_->setBackgroundColor(Qt::white);
    contentView_->setClipsToBounds(true);
    contentView_->layer()->setCornerRadius(6);
    contentView_->layer()->setBorderWidth(1);
    contentView_->layer()->setBorderColor(sectionBorderColor);
    addFillingSubview(*this, columnOf({caption, contentView_}, 5));
}

void ResvanaConfirmationSectionView::layoutSubviews()
{
    constexpr double widestCompactSection = 590;
    const bool isCompact = bounds().width() <= widestCompactSection;
    // Stores the new state and compares the old one, so setCompact runs only on a change: going
    // from 600 to 590 calls it, going on to 580 doesn't. It comes before the base call so that the
    // same pass can use the new layout.
    if (std::exchange(isCompact_, isCompact) != isCompact)
        setCompact(isCompact);
    UIView::layoutSubviews();
}
