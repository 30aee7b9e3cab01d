/*
 * Puts a translated attribution on a tinted background; fillFoursquareView adds the margins, the
 * line and the tracking under this view's own event name.
 */
#include "UI/Guides/Foursquare/RZFoursquareAttributionFooterView.h"

#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Guides/Foursquare/FoursquareParts.h"

RZFoursquareAttributionFooterView::RZFoursquareAttributionFooterView()
{
    const auto attribution =
        styledLabel("ios_guides_provided_foursquare"_tag, resvanaBodyLight(), resvanaGrayColor(), 0);
    setBackgroundColor(QColor(228, 234, 238));
    fillFoursquareView(*this, attribution, "foursquare_attribution_tapped");
}
