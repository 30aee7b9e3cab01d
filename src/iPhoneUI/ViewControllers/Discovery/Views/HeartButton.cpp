/*
 * Draws a heart on a translucent dark circle; setLoved() changes icon, selected state and spoken
 * label together so that they agree.
 */
#include "iPhoneUI/ViewControllers/Discovery/Views/HeartButton.h"

#include "Core/Localization/TranslatedStrings.h"
#include "UI/DesignSystem/Icons/RZFavoritesIcon.h"

HeartButton::HeartButton()
{
    constexpr double size = 44;
    setBackgroundColor(QColor(0, 0, 0, 70));
    layer()->setCornerRadius(size / 2);
    activate({width() == size, height() == size});
    setLoved(false);
}

void HeartButton::setLoved(bool isLoved)
{
    setAttributedTitle(RZFavoritesIcon::favoriteIconForStatus(isLoved));
    setSelected(isLoved);
    // The label names what a tap would do, not the present state.
    setAccessibilityLabel(translatedStringForTag(isLoved ? "ios_dest_recommend_remove_from_favorites"_tag
                                                         : "ios_dest_recommend_add_to_favorites"_tag));
}
