/*
 * Shows one inspiration theme as a rounded photo with its title and number of places at the lower
 * edge. The constructor lays out the views once, and show fills in all that depends on the theme,
 * so a tile can be given another theme later. Photo and texts take no touches, which leaves
 * presses to the tile itself.
 */
#include "iPhoneUI/ViewControllers/Discovery/Explore/ThemeTile.h"

#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Discovery/Views/PlacePhotoView.h"

ThemeTile::ThemeTile()
    : photo_(std::make_shared<PlacePhotoView>(QSizeF(360, 200))),
      title_(styledLabel(resvanaTitleSemibold(), Qt::white, 2)),
      count_(styledLabel(resvanaBodySmallerLight(), Qt::white))
{
    constexpr double margin = 12;
    photo_->setUserInteractionEnabled(false);
    photo_->setRounding(8);
    addFillingSubview(*this, photo_);
    const auto texts = columnOf({title_, count_}, 1);
    texts->setUserInteractionEnabled(false);
    addConstrainedSubviews(*this, {texts});
    activate({
        texts->leading() == leading() + margin,
        texts->trailing() == trailing() - margin,
        texts->bottom() == bottom() - margin,
    });
}

void ThemeTile::show(const RZJSONGetInspirationTheme &theme)
{
    photo_->showPhoto(theme.photo_url);
    photo_->setShade(colorWithHexColor(unsigned(theme.photo_gradient_color)), 0.92);
    title_->setText(theme.description);
    count_->setText(pluralizedStringForTag("ios_explore_places_count", theme.destination_count));
    // Put together after both labels are filled, so that what is read out matches what is shown.
    setAccessibilityLabel(title_->text() + listSeparator() + count_->text());
}

void ThemeTile::stateChanged()
{
    setAlpha(isHighlighted() ? 0.75 : 1);
}
