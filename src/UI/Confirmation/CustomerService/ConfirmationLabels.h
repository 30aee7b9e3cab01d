#pragma once

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaColors.h"

// A label that wraps.
std::shared_ptr<UILabel> confirmationLabel(const AttributedString &text, const UIFont &font,
                                           const QColor &color = resvanaNavyBlueColor());
std::shared_ptr<UILabel> centeredConfirmationLabel(const AttributedString &text, const UIFont &font,
                                                   const QColor &color = resvanaNavyBlueColor());

// Adds the attributes to the first occurrence of `part`, if there is one.
AttributedString emphasizingPart(AttributedString text, const QString &part, const TextAttributes &attributes);

// A column with a line between each two views.
std::shared_ptr<UIView> separatedColumn(const std::vector<std::shared_ptr<UIView>> &views,
                                        const QColor &lineColor = resvanaGrayColor03());
