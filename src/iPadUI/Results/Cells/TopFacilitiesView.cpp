/*
 * Picks out the Wi-Fi and parking keywords of a property, translates them and joins them into the
 * label's text.
 */
#include "iPadUI/Results/Cells/TopFacilitiesView.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// The server sends keywords, and a free facility both with and without its suffix.
static QStringList topFacilityNames(const QStringList &keywords)
{
    QStringList names;
    // The free variant is tested first, so wifi and wifi_free together give one name. Other
    // keywords are ignored, and the order is fixed: parking, wifi, wifi_free gives free Wi-Fi,
    // then parking.
    if (keywords.contains("wifi_free"))
        names << translatedStringForTag("top_facility_wifi_free");
    else if (keywords.contains("wifi"))
        names << translatedStringForTag("top_facility_wifi");
    if (keywords.contains("parking_free"))
        names << translatedStringForTag("top_facility_parking_free");
    else if (keywords.contains("parking"))
        names << translatedStringForTag("top_facility_parking");
    return names;
}

TopFacilitiesView::TopFacilitiesView()
{
    setFont(resvanaBodySmallerLight());
    // Gives the label its green colour from the start, since setHotel() leaves the colour alone.
    setInvertColors(false);
}

void TopFacilitiesView::setHotel(const Hotel &hotel)
{
    const QStringList names = topFacilityNames(hotel.topFacilities);
    setText(prefixBidiForString(names.join(" · ")));
    setHidden(names.isEmpty() || hotel.soldout);
}

void TopFacilitiesView::setInvertColors(bool inverts)
{
    setTextColor(inverts ? Qt::white : resvanaGreenColor());
}
