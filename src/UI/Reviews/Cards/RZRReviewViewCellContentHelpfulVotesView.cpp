/*
 * Shows a sentence about the helpful votes beside a button that adds the user's own vote. Both
 * versions of the sentence, with and without the user, are prepared in advance and lie on top of
 * each other. setVotedHelpful switches between them by alpha and requests a layout for the wider
 * button. A tap goes through vote(), which animates that switch and then informs the owner.
 */
#include "UI/Reviews/Cards/RZRReviewViewCellContentHelpfulVotesView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TrailingAlignment.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Text/TagStyles.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"

// The count excludes the user. For 0 there is a sentence only if the user is included, and
// otherwise the text is empty.
static QString votesSentence(qint64 count, bool includingUser)
{
    if (count <= 0)
        return includingUser ? translatedStringForTag("ios_reviews_display_helpful_votes_you") : QString();
    return includingUser ? pluralizedStringForTag("ios_reviews_display_helpful_votes_you_people", count)
                         : pluralizedStringForTag("ios_reviews_display_helpful_votes_num_people", count);
}

RZRReviewViewCellContentHelpfulVotesView::RZRReviewViewCellContentHelpfulVotesView()
    : inclusiveVotesLabel_(styledLabel(resvanaBody(), resvanaGrayColor(), 0)),
      exclusiveVotesLabel_(styledLabel(resvanaBody(), resvanaGrayColor(), 0)),
      checkmarkLabel_(
          labelWithCustomFont(resvanaIconFontBeside(resvanaBodySmall()), IconGlyph::smallCheck, resvanaGrayColor())),
      titleLabel_(styledLabel(resvanaBody(), resvanaBrightBlueColor()))
{
    for (const auto &sentence : {inclusiveVotesLabel_, exclusiveVotesLabel_})
        sentence->setTextAlignment(trailingAlignment(*this));
    showTranslation(*titleLabel_, "ios_reviews_display_helpful_votes_button");
    // The button covers this label and carries the same spoken text, so the label would be read
    // twice.
    titleLabel_->setIsAccessibilityElement(false);
    button_->layer()->setBorderWidth(1);
    button_->layer()->setCornerRadius(4);
    setAccessibilityText(*button_, "ios_reviews_display_helpful_votes_button");
    button_->onTap([this] { vote(); });
    addSubviews({inclusiveVotesLabel_, exclusiveVotesLabel_, checkmarkLabel_, titleLabel_, button_});
    // Sets the first colours, border and alphas, so it needs the subviews in their final setup.
    setVotedHelpful(false);
}

void RZRReviewViewCellContentHelpfulVotesView::setHelpfulVoteCount(qint64 count)
{
    const TagStyles styles{{"b", {.font = resvanaBodyMedium()}}};
    inclusiveVotesLabel_->setAttributedText(attributedStringWithString(votesSentence(count, true), styles));
    exclusiveVotesLabel_->setAttributedText(attributedStringWithString(votesSentence(count, false), styles));
    setNeedsLayout();
}

void RZRReviewViewCellContentHelpfulVotesView::setVotedHelpful(bool voted)
{
    votedHelpful_ = voted;
    const QColor color = voted ? resvanaGrayColor() : resvanaBrightBlueColor();
    titleLabel_->setTextColor(color);
    button_->layer()->setBorderColor(color);
    button_->setAccessibilityTraits(voted ? TraitButton | TraitSelected : TraitButton);
    // Alpha can be animated, and a transparent label keeps its place in the layout, which hiding
    // would not express.
    checkmarkLabel_->setAlpha(voted ? 1 : 0);
    inclusiveVotesLabel_->setAlpha(voted ? 1 : 0);
    exclusiveVotesLabel_->setAlpha(voted ? 0 : 1);
    setNeedsLayout();
}

void RZRReviewViewCellContentHelpfulVotesView::vote()
{
    UIView::animate({.duration = 0.4, .springDamping = 0.9}, [this] {
        setVotedHelpful(true);
        // The layout has to happen inside the animation block, or the button would jump to its new
        // width instead of growing.
        layoutIfNeeded();
    });
    // A copy, because the handler may configure this view again.
    if (const auto handler = helpfulVoteHandler)
        handler();
}

// Only the button and 10 points around it count as inside. Touches on the sentences therefore fall
// through to whatever lies behind this view. The test uses the button's frame, so it follows the
// last layout.
bool RZRReviewViewCellContentHelpfulVotesView::pointInside(const QPointF &point, const UIEvent *) const
{
    constexpr double touchSlop = 10;
    return inset(button_->frame(), -touchSlop, -touchSlop).contains(point);
}

UIView *RZRReviewViewCellContentHelpfulVotesView::hitTest(const QPointF &point, const UIEvent *event)
{
    // Whichever subview the base class finds, the button gets the touch. This is also what makes
    // the extra 10 points work, as they lie outside the button's own bounds.
    return FrameLayoutView::hitTest(point, event) ? button_.get() : nullptr;
}

QSizeF RZRReviewViewCellContentHelpfulVotesView::arrange(const FrameLayout &layout) const
{
    constexpr double padding = 6;
    const QSizeF title = FrameLayout::fittingSize(*titleLabel_);
    // Positions are worked out from the right edge. For a width of 300, a title of 50 and a
    // checkmark of 12, the title starts at 300 - 6 - 50 = 244 and the checkmark at 244 - 2 - 12 =
    // 230.
    const double titleX = layout.width() - padding - title.width();
    const double checkmarkX = titleX - 2 - FrameLayout::fittingSize(*checkmarkLabel_).width();
    // Each sentence is measured with the room it has in its own state: the inclusive one must
    // leave space for the checkmark, the exclusive one only for the title.
    const double inclusiveWidth = checkmarkX - padding - ReviewSpacing::small;
    const double exclusiveWidth = titleX - padding - ReviewSpacing::small;
    const double buttonHeight = title.height() + 2 * ReviewSpacing::tiny;
    // There is room for both sentences, so a vote doesn't change the row's height.
    const double height =
        std::max({buttonHeight, FrameLayout::fittingSize(*inclusiveVotesLabel_, inclusiveWidth).height(),
                  FrameLayout::fittingSize(*exclusiveVotesLabel_, exclusiveWidth).height()});

    layout.place(*inclusiveVotesLabel_, {0, 0, inclusiveWidth, height});
    layout.place(*exclusiveVotesLabel_, {0, 0, exclusiveWidth, height});
    layout.placeCentered(*checkmarkLabel_, checkmarkX, height / 2);
    layout.placeCentered(*titleLabel_, titleX, height / 2);
    // The right edge stays put and the left one moves: in the example above, the button starts at
    // 238 before the vote and at 224 after it.
    const double buttonX = (votedHelpful_ ? checkmarkX : titleX) - padding;
    layout.place(*button_, {buttonX, std::round((height - buttonHeight) / 2), layout.width() - buttonX, buttonHeight});
    return {layout.width(), height};
}
