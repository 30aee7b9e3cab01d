/*
 * Shows a distance and its unit beside a location icon on a translucent strip. The text is built
 * only in setDistance, so a change of unit or language shows after the next call.
 */
#include "UI/Presentation/Overlays/RZDistanceOverlayView.h"

#include "Core/Localization/RZSettings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Localization/UnitText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Overlays/IconAndText.h"

RZDistanceOverlayView::RZDistanceOverlayView() : distanceLabel_(std::make_shared<UILabel>())
{
    QColor background = resvanaNavyBlueColor();
    // Only the background colour is translucent. The alpha of the view itself would fade the label
    // too.
    background.setAlphaF(0.6f);
    setBackgroundColor(background);
    distanceLabel_->setTextColor(Qt::white);
    distanceLabel_->setMinimumScaleFactor(0.6);
    centerIconAndText(*this, "IconLocation", distanceLabel_, 8);
}

void RZDistanceOverlayView::setDistance(double kilometres)
{
    // The distance is passed on in kilometres either way; this flag chooses only the unit word.
    const bool inMiles = RZSettings::shared()->useMiles();
    const QString unit = inMiles ? translatedStringForTag("miles") : translatedStringForTag("km");
    AttributedString text(distanceString(false, kilometres) + ' ', {.font = resvanaBoldSmallerLight()});
    text.append({unit, {.font = resvanaBoldSmall()}});
    distanceLabel_->setAttributedText(text);
}
