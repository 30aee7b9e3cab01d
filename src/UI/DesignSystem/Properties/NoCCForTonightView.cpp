/*
 * Lays out an icon, a bold text and a regular text as one green message, in one row if the view is
 * wide enough and otherwise with the regular text below the bold one. setExtended() picks the
 * glyph and texts and requests a layout; layoutSubviews() then measures the labels and sets their
 * frames. actualBottom() reads those frames, so it is current only after a layout pass.
 */
#include "UI/DesignSystem/Properties/NoCCForTonightView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/FrameArithmetic.h"

static constexpr double fontSize = 15, gap = 5;

NoCCForTonightView::NoCCForTonightView(const QRectF &frame)
    : UIView(frame), iconLabel_(labelWithCustomFont(resvanaFontWithSize(fontSize), {}, resvanaGreenColor())),
      boldTextLabel_(styledLabel(UIFont::boldSystemFont(fontSize), resvanaGreenColor())),
      regularTextLabel_(styledLabel(UIFont::systemFont(fontSize), resvanaGreenColor()))
{
    for (const auto &label : {iconLabel_, boldTextLabel_, regularTextLabel_})
        addSubview(label);
    setExtended(false);
}

void NoCCForTonightView::setExtended(bool extended)
{
    iconLabel_->setText(extended ? IconGlyph::outlinedCardCrossedOut : IconGlyph::cardCrossedOut);
    boldTextLabel_->setText(extended ? translatedStringForTag("ios_no_cc_last_minute_extended")
                                     : translatedStringForTag("ios_no_cc_last_minute_01"));
    regularTextLabel_->setText(extended ? QString() : translatedStringForTag("ios_no_cc_last_minute_02"));
    setNeedsLayout();
}

double NoCCForTonightView::actualBottom() const
{
    // The extended message leaves the regular label empty, so the bold label is then the last one
    // with text.
    const UILabel &last = regularTextLabel_->text().isEmpty() ? *boldTextLabel_ : *regularTextLabel_;
    return frame().top() + last.frame().bottom();
}

void NoCCForTonightView::layoutSubviews()
{
    const double width = bounds().width();
    const auto fit = [&](UILabel &label) { return label.sizeThatFits({}).boundedTo({width, TextBox::unlimited}); };
    const QSizeF icon = fit(*iconLabel_), bold = fit(*boldTextLabel_), regular = fit(*regularTextLabel_);
    const double textStart = icon.width() + gap;
    // With an icon 15 wide and texts of 120 and 100, the row needs 20 + 120 + 5 + 100 = 245. It
    // fits a width of 300, but at 200 the texts stack and the block is 20 + 120 = 140 wide.
    const bool isOneRow = textStart + bold.width() + gap + regular.width() <= width;
    const double row =
        textStart + (isOneRow ? bold.width() + gap + regular.width() : std::max(bold.width(), regular.width()));
    // Centring that 140 in 200 starts it at 30; a row wider than the view starts at 0 instead of a
    // negative position.
    const double start = contentMode() == UIViewContentMode::Center ? std::max(0.0, (width - row) / 2) : 0;

    const auto place = [](UILabel &label, double x, double y, const QSizeF &size) {
        setSize(label, size);
        setTop(label, y);
        setLeading(label, x);
    };
    place(*iconLabel_, start, gap, icon);
    place(*boldTextLabel_, start + textStart, gap, bold);
    if (isOneRow)
        place(*regularTextLabel_, start + textStart + bold.width() + gap, gap, regular);
    else
        place(*regularTextLabel_, start + textStart, gap + bold.height(), regular);
}
