/*
 * Builds a plain view in one colour and activates a constraint that fixes its height.
 */
#include "UI/DesignSystem/Shapes/HorizontalLine.h"

#include "Platform/Views/Arrangement.h"

std::shared_ptr<UIView> horizontalLine(const QColor &color, double thickness)
{
    auto line = std::make_shared<UIView>();
    line->setBackgroundColor(color);
    activate({line->height() == thickness});
    return line;
}
