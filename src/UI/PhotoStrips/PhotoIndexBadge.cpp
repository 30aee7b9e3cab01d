/*
 * Styles a label as white text on translucent black and writes a position and a count into it. The
 * text is kept left to right, so that right-to-left languages don't swap the two numbers.
 */
#include "UI/PhotoStrips/PhotoIndexBadge.h"

#include "Core/Localization/RightToLeftText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

PhotoIndexBadge::PhotoIndexBadge()
{
    setBackgroundColor(colorWithHexColor(0, 0.6F));
    setFont(resvanaSystemSeventeen());
    setTextColor(Qt::white);
    setTextAlignment(TextAlignment::Center);
}

void PhotoIndexBadge::showPosition(qsizetype number, qsizetype count)
{
    setText(count > 0 ? keptLeftToRight(QString("%1 / %2").arg(number).arg(count)) : QString());
}
