/*
 * Shows an answer as a glyph above a caption and keeps both labels in one colour. Touches and
 * state changes all end in showColors, which works out the colour from the current highlight and
 * state_. They differ in whether that happens at once, in a cross-dissolve or together with a
 * bounce of the glyph.
 */
#include "UI/Reviews/Rating/RZRRatingOptionView.h"

#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Layers/Animation/CATransaction.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"

RZRRatingOptionView::RZRRatingOptionView(const QString &glyph, const QString &caption, RZRRatingOptionViewStyle style)
    : style_(style), label_(labelWithCustomFont(resvanaFontWithSize(40), glyph)),
      textLabel_(styledLabel(resvanaBody(), {}))
{
    label_->setTextAlignment(TextAlignment::Center);
    textLabel_->setText(caption);
    textLabel_->setTextAlignment(TextAlignment::Center);
    // The control itself is read out, with the caption as its default label, so the caption must
    // not be a second element.
    textLabel_->setIsAccessibilityElement(false);
    textLabel_->setHidden(caption.isEmpty());
    const auto column = columnOf({label_, textLabel_}, ReviewSpacing::tiny);
    // Otherwise the column could receive the touches that this control has to track.
    column->setUserInteractionEnabled(false);
    addFillingSubview(*this, column);
    on(TouchDown | TouchUpInside | TouchUpOutside | TouchCancel, [this] { showColors(); });
    on(TouchDragEnter | TouchDragExit, [this] { dissolveColors(0.3); });
    showColors();
}

void RZRRatingOptionView::setGlyphSize(double size)
{
    // The stored size starts at 0, not at the constructor's 40, so the first call sets the font
    // even for 40. Repeating a size does nothing.
    if (std::exchange(glyphSize_, size) != size)
        label_->setFont(resvanaFontWithSize(size));
}

void RZRRatingOptionView::setOptionState(RZRRatingOptionViewState state, bool animated,
                                         std::function<void()> completion)
{
    // Stored first, because showColors reads it on each of the paths below. The completion is
    // handed to just one of them.
    state_ = state;
    setSelected(state == RZRRatingOptionViewState::Selected);
    if (animated && isSelected())
        return bounce(std::move(completion));
    if (animated)
        return dissolveColors(0.2, std::move(completion));
    showColors();
    if (completion)
        completion();
}

void RZRRatingOptionView::showColors()
{
    // A highlight outranks the state, so even an unselected answer lights up under a finger.
    const QColor color = isHighlighted() ? highlightedTextColorOfAnswer(style_, label_->text())
                                         : textColorOfAnswer(style_, label_->text(), state_);
    label_->setTextColor(color);
    textLabel_->setTextColor(color);
}

void RZRRatingOptionView::dissolveColors(double duration, std::function<void()> completion)
{
    UIView::transition(
        sharedPointerTo(*this), duration, UIViewTransition::CrossDissolve, [this] { showColors(); },
        [completion = std::move(completion)](bool) {
            // Calling an empty std::function would throw, and the touch handlers pass none.
            if (completion)
                completion();
        });
}

void RZRRatingOptionView::bounce(std::function<void()> completion)
{
    constexpr double duration = 0.3;
    showColors();
    // The completion is set before the animations are added, since in Core Animation it covers
    // those added after it.
    CATransaction transaction;
    transaction.setCompletion([completion = std::move(completion)](bool) {
        if (completion)
            completion();
    });
    for (const char *key : {"transform.scale.y", "transform.scale.x"}) {
        CAKeyframeAnimation scale(key, {1.0, 1.2, 0.9, 1.0});
        scale.duration = duration;
        // The width starts 0.3 / 4 = 0.075 seconds after the height, so the glyph stretches before
        // it widens. The string_view compares the characters, not the pointers.
        scale.delay = key == std::string_view("transform.scale.x") ? duration / 4 : 0;
        scale.keyTimes = {0, 0.4, 0.7, 1};
        // One curve for each of the three stretches between the four values.
        scale.timingFunctions = {CAMediaTimingFunction::easeIn(), CAMediaTimingFunction::easeInEaseOut(),
                                 CAMediaTimingFunction::easeOut()};
        label_->layer()->addAnimation(scale, key);
    }
}
