/*
 * Shows the facilities either as a full list or as a short run of glyphs with titles, under a
 * heading that carries the arrow. The state is fixed when the view is built, and a tap only runs
 * the callback.
 */
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/RZResvanaConfirmationHotelBusinessFacilitiesView.h"

#include "Core/DataModel/Hotel/BusinessFacilities.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "UI/DesignSystem/Properties/FacilitiesText.h"
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/DetailsLabels.h"

static AttributedString businessFacilitiesString(const Hotel &hotel)
{
    AttributedString text;
    for (const QString &glyph : businessFacilitiesForHotel(hotel, true)) {
        // Each glyph needs the icon font and its title a text font, so they are appended
        // separately. The non-breaking space keeps a glyph on the line of its title, while the
        // ordinary spaces after the title let the line break between facilities.
        text.append({glyph, {.font = resvanaFontWithSize(12), .color = resvanaNavyBlueColor()}});
        text.append({QChar::Nbsp + titleForBBFacilityIcon(hotel, glyph) + "  ",
                     {.font = resvanaBodyMedium(), .color = resvanaNavyBlueColor()}});
    }
    return text;
}

RZResvanaConfirmationHotelBusinessFacilitiesView::RZResvanaConfirmationHotelBusinessFacilitiesView(
    const Hotel &hotel, bool isExpanded, std::function<void()> toggle)
{
    const auto list = detailsLabel(isExpanded ? attributedFacilitiesString(hotel) : businessFacilitiesString(hotel));
    // This replaces the unlimited line count that detailsLabel() sets.
    list->setNumberOfLines(isExpanded ? 0 : 2);
    // The recognizer gets a copy, so that a tap on the list works too. It has to come before the
    // heading, which takes the callback over by move.
    addGestureRecognizer(std::make_shared<UITapGestureRecognizer>(toggle));
    const auto heading = expandableHeading(translatedStringForTag("hotel_facilities"), isExpanded, std::move(toggle));
    addFillingSubview(*this, columnOf({heading, list}));
}
