#pragma once

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// The text styles of the confirmation's details.
TextAttributes plainStyle();
TextAttributes smallStyle();
TextAttributes captionStyle();
TextAttributes noteStyle();
TextAttributes sectionTitleStyle();

// These wrap onto any number of lines.
std::shared_ptr<UILabel> detailsLabel(const AttributedString &text);
std::shared_ptr<UILabel> detailsLabel(const QString &text, const TextAttributes &style);
std::shared_ptr<UILabel> detailsHeading(const QString &text);
std::shared_ptr<UILabel> copyableLabel(const QString &text, const TextAttributes &style, const QString &analyticsLabel);
// A bold title above a text.
std::shared_ptr<UILabel> titledLabel(const QString &title, const QString &text);

// A glyph of the icon font before the label's first line.
std::shared_ptr<UIView> withLeadingGlyph(const QString &glyph, double size, const QColor &color,
                                         const std::shared_ptr<UILabel> &label);
// A heading with an arrow that points down while the text below it is collapsed.
std::shared_ptr<UIView> expandableHeading(const QString &title, bool isExpanded, std::function<void()> toggle);
