#pragma once

#include "Core/Localization/TranslationTag.h"
#include "Platform/Controls/UILabel.h"

class RZInsetLabel;

// Standard brand styles; each sets the font and the colour.
void styleNavyBody(UILabel &label);
void styleNavyBodyLight(UILabel &label);
void styleNavyTitleLight(UILabel &label);
void styleNavyTitle(UILabel &label);
void styleNavySubtitleLight(UILabel &label);
void styleNavySubtitle(UILabel &label);
void styleBrightBlueBodyMedium(UILabel &label);

// A label with the given font, colour and number of lines (0 for unlimited).
std::shared_ptr<UILabel> styledLabel(const UIFont &font, const QColor &color, int numberOfLines = 1);
std::shared_ptr<UILabel> styledLabel(const QString &text, const UIFont &font, const QColor &color,
                                     int numberOfLines = 1);
// The text of the tag, which follows the language.
std::shared_ptr<UILabel> styledLabel(TranslationTag text, const UIFont &font, const QColor &color,
                                     int numberOfLines = 1);
// Centred, with unlimited lines.
std::shared_ptr<UILabel> centeredLabel(const QString &text, const UIFont &font, const QColor &color);
std::shared_ptr<UILabel> centeredLabel(TranslationTag text, const UIFont &font, const QColor &color);
// An empty label is hidden, so that it takes no space in a stack view.
void showOrHide(UILabel &label, const AttributedString &text);
// White text on a rounded background.
std::shared_ptr<RZInsetLabel> badgeLabel(const UIFont &font, const QColor &background, const UIEdgeInsets &insets,
                                         double cornerRadius);

// The green "free cancellation" tag.
std::shared_ptr<UILabel> freeCancellationLabel();
