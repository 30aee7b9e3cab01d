/*
 * Opens the activation of an attraction pass, handing the whole reservation to the route.
 */
#include "UI/ReservationActions/Kinds/General/RZResvanaActionActivatePass.h"

#include "Core/Localization/TranslatedStrings.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Navigation/Routes/TravelRoutes.h"

RZResvanaActionActivatePass::RZResvanaActionActivatePass(std::shared_ptr<RZCompletedResvana> resvana,
                                                         Weak<UIViewController> presenter)
    : RZResvanaAction(std::move(resvana), std::move(presenter))
{
    title = translatedStringForTag("ios_attractions_pass_button");
    iconColor = resvanaNavyBlueColor02();
    // A named image goes into icon, where the call and chat actions set a glyph in iconString.
    icon = UIImage::named("attractions_logo");
}

void RZResvanaActionActivatePass::handle()
{
    openRoute(ActivateAttractionPassRoute{resvana()});
}
