/*
 * Stacks a bold text beside a card icon over a regular text that can use the full width.
 * arrangementIn() does the measuring: sizeThatFits() returns its total size and layoutSubviews()
 * applies its frames, so the two agree for the same width. setExtended() fills the labels and sets
 * their fonts, and the constructor calls it so that there is something to measure from the start.
 */
#include "UI/DesignSystem/Properties/RZNoCreditCardNeededView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelMeasuring.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

#include <cmath>

RZNoCreditCardNeededView::RZNoCreditCardNeededView()
    : creditCardIconLabel_(labelWithCustomFont(resvanaFontWithSize(16), {}, resvanaGreenColor())),
      topLabel_(std::make_shared<UILabel>()), bottomLabel_(std::make_shared<UILabel>())
{
    addSubview(creditCardIconLabel_);
    for (const auto &label : {topLabel_, bottomLabel_}) {
        label->setTextColor(resvanaGreenColor());
        label->setNumberOfLines(0);
        addSubview(label);
    }
    setExtended(false);
}

void RZNoCreditCardNeededView::setExtended(bool extended)
{
    extended_ = extended;
    topLabel_->setFont(resvanaBoldSystemFourteen());
    bottomLabel_->setFont(resvanaSystemFourteen());
    // Reads the top label's font, so that font has to be set first; the icon's size follows the
    // line height.
    creditCardIconLabel_->setFont(resvanaFontWithSize(topLabel_->font().lineHeight()));
    creditCardIconLabel_->setText(extended ? IconGlyph::outlinedCardCrossedOut : IconGlyph::cardCrossedOut);
    topLabel_->setText(extended ? translatedStringForTag("ios_no_cc_required")
                                : translatedStringForTag("ios_no_cc_last_minute_01"));
    bottomLabel_->setText(extended ? QString() : translatedStringForTag("ios_no_cc_last_minute_02"));
    setNeedsLayout();
}

// Frames start at 0, 0 and run left to right; layoutSubviews() shifts and turns them. In a width
// of 200 with an icon 17 wide, the top text wraps at 200 - 17 - 3 = 180. If it takes 100 by 17 and
// the bottom text 150 by 34, the bottom starts at 20 and the size is 150 by 54.
RZNoCreditCardNeededView::Arrangement RZNoCreditCardNeededView::arrangementIn(double width) const
{
    constexpr double gap = 3;
    const QSizeF icon = textSize(*creditCardIconLabel_);
    const QSizeF top = textSizeConstrainedToSize(*topLabel_, {width - icon.width() - gap, TextBox::unlimited});
    const QSizeF bottom = textSizeConstrainedToSize(*bottomLabel_, {width, TextBox::unlimited});
    const double bottomStart = top.height() + gap;
    return {{{0, 0}, icon},
            {{icon.width() + gap, 0}, top},
            {{0, bottomStart}, bottom},
            {std::max(icon.width() + gap + top.width(), bottom.width()), bottomStart + bottom.height()}};
}

QSizeF RZNoCreditCardNeededView::sizeThatFits(const QSizeF &size) const
{
    return arrangementIn(size.width()).size;
}

void RZNoCreditCardNeededView::layoutSubviews()
{
    const Arrangement places = arrangementIn(bounds().width());
    // Centres the block vertically on a whole point: 54 in a height of 59 leaves 2.5, which rounds
    // to 3.
    const double top = std::round((bounds().height() - places.size.height()) / 2);
    const auto place = [&](UILabel &label, const QRectF &frame) {
        label.setFrame(inReadingDirection(frame.translated(0, top)));
    };
    place(*creditCardIconLabel_, places.icon);
    place(*topLabel_, places.top);
    place(*bottomLabel_, places.bottom);
}
