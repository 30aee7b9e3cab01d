#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaColors.h"

// A label that wraps.
std::shared_ptr<UILabel> confirmationLabel(const AttributedString &text, const UIFont &font,
                                           const QColor &color = resvanaNavyBlueColor());
std::shared_ptr<UILabel> centeredConfirmationLabel(const AttributedString &text, const UIFont &font,
                                                   const QColor &color = resvanaNavyBlueColor());

// Adds the attributes to the first occurrence of `part`, if there is one.
AttributedString emphasizingPart(AttributedString text, const QString &part, const TextAttributes &attributes);

// In right-to-left languages, keeps the groups of a telephone number in their order.
QString isolatedPhoneNumber(const QString &number);

// A glyph of the application's icon font.
UIImage confirmationIcon(const QString &glyph, double size, const QColor &color);

// The view with margins around it.
std::shared_ptr<UIView> withMargins(const std::shared_ptr<UIView> &view, const UIEdgeInsets &margins);

// A column with a line between each two views.
std::shared_ptr<UIView> separatedColumn(const std::vector<std::shared_ptr<UIView>> &views,
                                        const QColor &lineColor = resvanaGrayColor03());
