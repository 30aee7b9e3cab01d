/*
 * Combines a text view, a placeholder label and an underline into one field whose height follows
 * its text. The constructor builds the constraints for the given type once. After that, only the
 * placeholder changes: it is hidden, or it moves between two alternative top constraints. The text
 * view's delegate calls drive this while the user edits, and setText takes the same steps for text
 * that comes from code.
 */
#include "iPhoneUI/ViewControllers/ReviewCompose/Texts/RZRReviewComposeContentTextField.h"

#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Shapes/HorizontalLine.h"
#include "UI/DesignSystem/TextSizeConstraint.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"

using namespace ReviewSpacing;

RZRReviewComposeContentTextField::RZRReviewComposeContentTextField(Type type, const QString &placeholder)
    : type_(type), placeholderLabel_(styledLabel(resvanaSubtitle(), resvanaGrayColor02(), 0))
{
    placeholderLabel_->setText(placeholder);
    placeholderLabel_->setIsAccessibilityElement(false);
    placeholderLabel_->setUserInteractionEnabled(false);
    textView_->setAccessibilityLabel(placeholder);
    // Without scrolling, the text view takes the height of its whole text, which is what makes the
    // field grow.
    textView_->setScrollEnabled(false);
    textView_->setFont(resvanaSubtitle());
    textView_->setTextColor(resvanaGrayColor01());
    // With no inset and no padding, the text starts exactly at the view's edges, where the
    // placeholder and the first line guide are aligned too.
    textView_->setTextContainerInset({});
    textView_->setLineFragmentPadding(0);
    textView_->setDelegate(this);
    addConstraints();
}

void RZRReviewComposeContentTextField::addConstraints()
{
    const auto underline = horizontalLine(resvanaGrayColor04(), 0.5);
    addConstrainedSubviews(*this, {textView_, placeholderLabel_, underline});
    addLayoutGuide(firstLineGuide_);
    // The guide has no width and is one line high, so its centre stays on the first line however
    // many lines follow.
    activate({
        textView_->leading() == leading(),
        textView_->trailing() == trailing() - medium,
        placeholderLabel_->leading() == leading(),
        placeholderLabel_->trailing() <= trailing() - medium,
        firstLineGuide_->leading() == leading(),
        firstLineGuide_->width() == 0,
        firstLineGuide_->top() == textView_->top(),
        withTextSize(firstLineGuide_->height() == 0, [] { return resvanaSubtitle().lineHeight(); }),
        underline->leading() == leading(),
        underline->trailing() == trailing(),
        underline->bottom() == bottom(),
    });
    // Kept in a member because it has to be switched off while the placeholder floats.
    placeholderOnFirstLine_ = placeholderLabel_->top() == textView_->top();
    placeholderOnFirstLine_->setActive(true);
    // Here the placeholder lies over the text view and may wrap. If it takes two lines, the
    // underline stays below both, which also stretches an empty text view to that height.
    if (type_ == Type::Placeholder)
        activate({textView_->top() == top(), underline->top() >= placeholderLabel_->bottom() + medium});
    else
        addFloatingPlaceholder();

    std::shared_ptr<UIView> last = textView_;
    if (type_ == Type::FloatingWithEncouragement) {
        subtitleLabel_ = styledLabel(resvanaBody(), resvanaBrightBlueColor03(), 0);
        addConstrainedSubviews(*this, {subtitleLabel_});
        activate({subtitleLabel_->top() == textView_->bottom() + small, subtitleLabel_->leading() == leading(),
                  subtitleLabel_->trailing() <= trailing() - medium});
        // A tap beside or below the text, for example on the encouragement, starts editing too.
        addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([this] { textView_->becomeFirstResponder(); }));
        last = subtitleLabel_;
    }
    activate({underline->top() == last->bottom() + medium});
}

// Reserves a space as high as the placeholder above the text, so the text doesn't shift when the
// placeholder rises. The text view is at least as high as the placeholder, so a wrapped one also
// fits in its lower position.
void RZRReviewComposeContentTextField::addFloatingPlaceholder()
{
    const auto spaceAbove = std::make_shared<UILayoutGuide>();
    addLayoutGuide(spaceAbove);
    activate({spaceAbove->top() == top(), spaceAbove->height() == placeholderLabel_->height(),
              textView_->top() == spaceAbove->bottom() + tiny, textView_->height() >= placeholderLabel_->height()});
    // Stays inactive for now: it contradicts placeholderOnFirstLine_, so only one of the two may
    // be active.
    placeholderAboveText_ = placeholderLabel_->top() == top();
}

// Places the placeholder without animation, unlike a change of focus.
void RZRReviewComposeContentTextField::setText(const QString &text)
{
    textView_->setText(text);
    textViewDidChange(*textView_);
    placePlaceholder(textView_->hasText());
}

// Does nothing for Type::Placeholder, which has no placeholderAboveText_, or if the placeholder is
// already in place. The old constraint is switched off before the new one is switched on, so the
// two never conflict.
bool RZRReviewComposeContentTextField::placePlaceholder(bool floats)
{
    if (!placeholderAboveText_ || placeholderAboveText_->isActive() == floats)
        return false;
    (floats ? placeholderOnFirstLine_ : placeholderAboveText_)->setActive(false);
    (floats ? placeholderAboveText_ : placeholderOnFirstLine_)->setActive(true);
    return true;
}

// The new constraint takes effect in the layout pass, so running that pass inside the animation
// makes the placeholder glide.
void RZRReviewComposeContentTextField::setPlaceholderFloats(bool floats)
{
    if (placePlaceholder(floats))
        UIView::animate(0.3, [this] { layoutIfNeeded(); });
}

void RZRReviewComposeContentTextField::textViewDidChange(UITextView &)
{
    placeholderLabel_->setHidden(type_ == Type::Placeholder && textView_->hasText());
}

void RZRReviewComposeContentTextField::textViewDidBeginEditing(UITextView &)
{
    setPlaceholderFloats(true);
}

// The placeholder rises on focus even over an empty text, and drops back here if nothing was
// entered.
void RZRReviewComposeContentTextField::textViewDidEndEditing(UITextView &)
{
    setPlaceholderFloats(textView_->hasText());
}
