/*
 * Shows the property's page through the base class, which skips a reservation without a hotel and
 * gives the page a copy of the hotel.
 */
#include "UI/ReservationActions/Kinds/General/RZResvanaActionViewProperty.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "UI/DesignSystem/ResvanaColors.h"

RZResvanaActionViewProperty::RZResvanaActionViewProperty(std::shared_ptr<RZCompletedResvana> resvana,
                                                         Weak<UIViewController> presenter)
    : RZResvanaAction(std::move(resvana), std::move(presenter))
{
    title = translatedStringForTag("view_hotel");
    iconString = IconGlyph::building;
    iconColor = resvanaYellowColor02();
}

void RZResvanaActionViewProperty::handle()
{
    // This is the entry point for tracking, so it isn't translated.
    openPropertyPage("View hotel");
}
