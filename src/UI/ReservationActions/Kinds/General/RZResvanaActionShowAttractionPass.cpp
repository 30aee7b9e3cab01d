/*
 * Lists the attraction pass under a logo image instead of a glyph and, when chosen, opens the pass
 * screen for the reservation.
 */
#include "UI/ReservationActions/Kinds/General/RZResvanaActionShowAttractionPass.h"

#include "Core/Localization/TranslatedStrings.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Navigation/Routes/TravelRoutes.h"

RZResvanaActionShowAttractionPass::RZResvanaActionShowAttractionPass(std::shared_ptr<RZCompletedResvana> resvana,
                                                                     Weak<UIViewController> presenter)
    : RZResvanaAction(std::move(resvana), std::move(presenter))
{
    title = translatedStringForTag("ios_attractions_pass_button");
    iconColor = resvanaNavyBlueColor02();
    icon = UIImage::named("attractions_logo");
}

void RZResvanaActionShowAttractionPass::handle()
{
    // If the presenting controller is gone, openRoute returns false and the tap has no effect.
    openRoute(AttractionPassRoute{resvana()});
}
