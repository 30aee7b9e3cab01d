/*
 * Lays a translated yes and no over the two halves of a switch's track. Their places and font size
 * are fixed, as the switch has one constant size.
 */
#include "UI/DesignSystem/Controls/YesNoSwitch.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static constexpr double half = YesNoSwitch::size.width() / 2;

YesNoSwitch::YesNoSwitch(const QPointF &origin) : UISwitch(origin, size, half - 1.5)
{
    // The labels and the knob aren't mirrored in right-to-left languages.
    setSemanticContentAttribute(UISemanticContentAttribute::ForceLeftToRight);
    setOnTintColor(resvanaBrightBlueColor());
    addText("yes"_tag, Qt::white, 0);
    addText("no"_tag, resvanaGrayColor(), half);
}

void YesNoSwitch::addText(TranslationTag text, const QColor &color, double left)
{
    constexpr double margin = 5;
    // Half of 89 is 44.5, so both labels are 34.5 wide and start at 5 and 49.5.
    const auto label = std::make_shared<UILabel>(QRectF(left + margin, 0, half - 2 * margin, size.height()));
    showTranslation(*label, text);
    label->setTextColor(color);
    label->setFont(resvanaBoldParagraph().withSize(17)); // the switch doesn't scale with the text size
    label->setTextAlignment(TextAlignment::Center);
    // A long translation may shrink to half the font size before it is cut off.
    label->setMinimumScaleFactor(0.5);
    // The switch is the element; otherwise a screen reader would also stop at both words, whatever
    // the state.
    label->setIsAccessibilityElement(false);
    addSubview(label);
}
