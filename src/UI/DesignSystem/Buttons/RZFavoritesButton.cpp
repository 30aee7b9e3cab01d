#include "UI/DesignSystem/Buttons/RZFavoritesButton.h"

#include "UI/DesignSystem/Icons/RZFavoritesIcon.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"

RZFavoritesButton::RZFavoritesButton()
{
    setTintColor(Qt::transparent);
    setBackgroundImage(RZFavoritesIcon::imageForStatus(false), StateNormal);
    setBackgroundImage(RZFavoritesIcon::imageForStatus(true), StateSelected);
    setAccessibilityText(*this, "add_to_list");
}

// In a bar it lies above the next button, with which it shares the gap.
bool RZFavoritesButton::pointInside(const QPointF &point, const UIEvent *) const
{
    constexpr double halfGap = 4;
    QRectF area = touchArea(bounds());
    if (isRightToLeft())
        area.setLeft(-halfGap);
    else
        area.setRight(bounds().width() + halfGap);
    return area.contains(point);
}
