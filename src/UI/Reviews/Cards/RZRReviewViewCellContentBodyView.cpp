/*
 * Shows the title of a review and below it either a placeholder or the negative and the positive
 * comment, in one of two styles fixed at construction. setTexts fills the labels and hides the
 * ones without text. arrange later reads these hidden flags to choose the gaps, so a change of
 * text has to request a new layout.
 */
#include "UI/Reviews/Cards/RZRReviewViewCellContentBodyView.h"

#include "Core/DataModel/Reviews/ReviewerTexts.h"
#include "Core/Localization/LabelText.h"
#include "Core/Support/IconGlyph.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Reviews/Cards/RZRReviewViewCellContentHeaderView.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"

// The order of the members matters: quotationLabel_ takes its font from titleLabel_, and
// makeComment reads minimalStyle_, so both must be initialized before they are used.
RZRReviewViewCellContentBodyView::RZRReviewViewCellContentBodyView(bool minimalStyle)
    : minimalStyle_(minimalStyle), titleLabel_(minimalStyle ? styledLabel(resvanaHeading1(), resvanaGrayColor01(), 0)
                                                            : styledLabel(resvanaTitle(), resvanaNavyBlueColor(), 0)),
      quotationLabel_(styledLabel(titleLabel_->font(), resvanaGrayColor01())),
      commentsPlaceholderLabel_(minimalStyle ? styledLabel(resvanaSubtitle(), resvanaGrayColor(), 0)
                                             : styledLabel(italicizedFont(resvanaSubtitle()), resvanaGrayColor02(), 0)),
      negative_(makeComment(IconGlyph::minus, resvanaGrayColor03())),
      positive_(makeComment(IconGlyph::plus, resvanaGreenColor()))
{
    titleLabel_->setAccessibilityTraits(TraitHeader);
    quotationLabel_->setText(quotationMarks().front());
    quotationLabel_->setIsAccessibilityElement(false);
    addSubviews({quotationLabel_, titleLabel_, commentsPlaceholderLabel_, negative_.icon, negative_.label,
                 positive_.icon, positive_.label});
}

RZRReviewViewCellContentBodyView::Comment RZRReviewViewCellContentBodyView::makeComment(QChar glyph,
                                                                                        const QColor &color) const
{
    const auto icon = labelWithCustomFont(resvanaFontWithSize(minimalStyle_ ? 13 : 11), glyph, color);
    icon->setTextAlignment(TextAlignment::Center);
    return {icon, styledLabel(resvanaSubtitle(), minimalStyle_ ? resvanaGrayColor01() : resvanaGrayColor02(), 0)};
}

// An empty text hides the glyph together with its label, whatever the spoken text is.
void RZRReviewViewCellContentBodyView::Comment::show(const QString &text, const QString &spokenText) const
{
    label->setText(text);
    label->setAccessibilityLabel(spokenText);
    label->setHidden(text.isEmpty());
    icon->setHidden(text.isEmpty());
}

void RZRReviewViewCellContentBodyView::setTexts(const ReviewTexts &texts)
{
    // A title in the other direction would end next to a hanging mark.
    const bool hangsOpeningMark = minimalStyle_ && texts.title.isRightToLeft() == isRightToLeft();
    // When the opening mark hangs, quotationLabel_ draws it to the left of the title, and the
    // title itself gets only the closing mark. Otherwise quoted() supplies the marks within the
    // title.
    const QString quotedTitle = hangsOpeningMark ? texts.title + quotationMarks().back() : quoted(texts.title);
    titleLabel_->setText(minimalStyle_ ? quotedTitle : texts.title);
    // The spoken title has no quotation marks.
    titleLabel_->setAccessibilityLabel(texts.title);
    titleLabel_->setHidden(texts.title.isEmpty());
    quotationLabel_->setHidden(texts.title.isEmpty() || !hangsOpeningMark);

    // A placeholder makes both comments empty for show(), which hides them.
    const bool showsComments = texts.commentsPlaceholder.isEmpty();
    commentsPlaceholderLabel_->setText(texts.commentsPlaceholder);
    commentsPlaceholderLabel_->setHidden(showsComments);
    negative_.show(showsComments ? texts.negativeComment : QString(), spokenNegativeComment(texts.negativeComment));
    positive_.show(showsComments ? texts.positiveComment : QString(), spokenPositiveComment(texts.positiveComment));
    setNeedsLayout();
}

QSizeF RZRReviewViewCellContentBodyView::arrange(const FrameLayout &layout) const
{
    using Header = RZRReviewViewCellContentHeaderView;
    const double iconColumn = minimalStyle_ ? Header::avatarSize : 28;
    const double leading = minimalStyle_ ? Header::titleLeading : iconColumn;
    const double trailing = minimalStyle_ ? 0 : ReviewSpacing::small;
    const double margin = minimalStyle_ ? 0 : ReviewSpacing::medium;

    const QSizeF mark = FrameLayout::fittingSize(*quotationLabel_);
    // The mark ends exactly where the title starts, so the first letter lines up with the comments
    // below.
    layout.place(*quotationLabel_, {{leading - mark.width(), margin}, mark});
    double y = layout.stack(*titleLabel_, margin, 0, leading, trailing);

    double gap = minimalStyle_ ? ReviewSpacing::large : ReviewSpacing::medium;
    // Without a title, the first text starts right at the margin.
    if (titleLabel_->isHidden())
        gap = 0;
    y = layout.stack(*commentsPlaceholderLabel_, y, gap, leading, trailing);
    for (const auto &[icon, label] : {negative_, positive_}) {
        if (label->isHidden())
            continue;
        // The glyph's box is one line high, which keeps it beside the first line of a comment that
        // wraps. It must be placed first, because the next statement changes both y and gap.
        layout.place(*icon, {0, y + gap, iconColumn, std::ceil(label->font().lineHeight())});
        // The first visible comment uses the gap chosen above, and exchange leaves the medium gap
        // for the one after it.
        y = layout.stack(*label, y, std::exchange(gap, ReviewSpacing::medium), leading, trailing);
    }
    return {layout.width(), y + margin};
}
