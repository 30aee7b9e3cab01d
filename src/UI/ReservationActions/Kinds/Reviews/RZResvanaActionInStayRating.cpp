/*
 * Opens the rating screen for a stay. The action can be listed before the stay, but is disabled
 * then.
 */
#include "UI/ReservationActions/Kinds/Reviews/RZResvanaActionInStayRating.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/ReservationActions/ReviewEligibility.h"
#include "Core/Support/IconGlyph.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"

RZResvanaActionInStayRating::RZResvanaActionInStayRating(std::shared_ptr<RZCompletedResvana> resvana,
                                                         Weak<UIViewController> presenter)
    : RZResvanaAction(std::move(resvana), std::move(presenter))
{
    title = translatedStringForTag("in_stay_ratings_rate_header");
    iconString = IconGlyph::happyFace;
    iconColor = resvanaGreenColor();
    // Needs this->, because the parameter has been moved from. Nothing here updates the flag
    // later, so a list made before the stay needs new actions.
    enabled = isDuringOrAfterStay(*this->resvana());
}

void RZResvanaActionInStayRating::handle()
{
    trackEventWithName("Review stay");
    openRoute(InStayRatingRoute{resvana()});
}
