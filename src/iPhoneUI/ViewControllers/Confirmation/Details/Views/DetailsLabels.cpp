/*
 * Supplies the text styles and the small building blocks that the confirmation's details are
 * composed of. The label functions end in wrapping(), which lifts the line limit and sets the
 * styled text. The functions that add a glyph or an arrow take or make such a label and put it in
 * a row. Nothing here keeps state between calls.
 */
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/DetailsLabels.h"

#include "Platform/Controls/PressableControl.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/CopyLabel.h"

TextAttributes plainStyle()
{
    return {.font = resvanaSystemFourteen(), .color = resvanaNavyBlueColor()};
}

TextAttributes smallStyle()
{
    return {.font = resvanaBodySmallerLight(), .color = resvanaNavyBlueColor()};
}

TextAttributes captionStyle()
{
    return {.font = resvanaBoldSystemFourteen(), .color = resvanaNavyBlueColor()};
}

TextAttributes noteStyle()
{
    return {.font = italicizedFont(resvanaBodySmallerLight()), .color = resvanaNavyBlueColor()};
}

TextAttributes sectionTitleStyle()
{
    return {.font = resvanaHeading1Bold(), .color = resvanaBrightBlueColor()};
}

static std::shared_ptr<UILabel> wrapping(std::shared_ptr<UILabel> label, const AttributedString &text)
{
    // Zero means no limit on the lines. A caller can still set a limit on the returned label
    // afterwards.
    label->setNumberOfLines(0);
    label->setAttributedText(text);
    return label;
}

std::shared_ptr<UILabel> detailsLabel(const AttributedString &text)
{
    return wrapping(std::make_shared<UILabel>(), text);
}

std::shared_ptr<UILabel> detailsLabel(const QString &text, const TextAttributes &style)
{
    return detailsLabel({text, style});
}

std::shared_ptr<UILabel> detailsHeading(const QString &text)
{
    auto label = detailsLabel(text, sectionTitleStyle());
    label->setAccessibilityTraits(TraitHeader);
    return label;
}

std::shared_ptr<UILabel> copyableLabel(const QString &text, const TextAttributes &style, const QString &analyticsLabel)
{
    // The copyable label goes through the same setup as the plain ones, so the two wrap alike.
    return wrapping(std::make_shared<CopyLabel>(QRectF(), true, analyticsLabel), {text, style});
}

std::shared_ptr<UILabel> titledLabel(const QString &title, const QString &text)
{
    AttributedString both(title, captionStyle());
    // Trimming keeps blank lines around the text from adding space, and the line break is added
    // after it so that it survives. The title "Pets" with the text " Not allowed \n" becomes
    // "Pets\nNot allowed".
    both.append({u'\n' + text.trimmed(), plainStyle()});
    return detailsLabel(both);
}

std::shared_ptr<UIView> withLeadingGlyph(const QString &glyph, double size, const QColor &color,
                                         const std::shared_ptr<UILabel> &label)
{
    const auto icon = labelWithCustomFont(resvanaFontWithSize(size), glyph, color);
    keepNaturalWidth(*icon);
    // Aligning the first baselines keeps the glyph beside the first line when the label wraps,
    // instead of in the middle of the block.
    return rowOf({icon, label}, 5, UIStackViewAlignment::FirstBaseline);
}

// The arrow and the selected state are set once from isExpanded. A tap only runs the callback, so
// the caller has to build a new heading to show the other state.
std::shared_ptr<UIView> expandableHeading(const QString &title, bool isExpanded, std::function<void()> toggle)
{
    const auto arrow = labelWithCustomFont(resvanaFontWithSize(14),
                                           isExpanded ? "ricon-upchevron" : "ricon-downchevron", resvanaGrayColor());
    keepNaturalWidth(*arrow);
    const auto row = rowOf({detailsLabel(title, sectionTitleStyle()), arrow}, 10, UIStackViewAlignment::Center);
    // Touches must pass through the title and the arrow to reach the control that holds them.
    row->setUserInteractionEnabled(false);

    auto heading = std::make_shared<PressableControl>();
    addFillingSubview(*heading, row, {10, 0, 10, 0});
    heading->setAccessibilityLabel(title);
    heading->setSelected(isExpanded);
    heading->onTap(std::move(toggle));
    return heading;
}
