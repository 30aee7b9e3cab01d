/*
 * Shows a heading, the city's pass and a link to its instructions, and decides at the time of the
 * tap where the pass row leads. The state of the pass is read then, so one bought since the rows
 * were built leads to its codes rather than to the activation screen. Taps are tracked before a
 * screen opens.
 */
#include "iPhoneUI/ViewControllers/Destination/Widgets/AttractionPass/RZDestinationOSAttractionPassWidgetViewController.h"

#include "Core/AttractionPass/AttractionPassState.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/TravelRoutes.h"
#include "iPhoneUI/ViewControllers/Destination/Widgets/WidgetRows.h"

RZDestinationOSAttractionPassWidgetViewController::RZDestinationOSAttractionPassWidgetViewController(
    std::shared_ptr<RZCompletedResvana> stay)
    : RZDestinationOSWidgetController(std::move(stay))
{
    const auto icon = std::make_shared<UIImageView>(UIImage::named("attractions_logo", {48, 48}));
    // The fixed size keeps the logo square while the texts take the remaining width.
    activate({icon->width() == 48, icon->height() == 48});
    const auto texts =
        columnOf({styledLabel(translatedStringForTag("ios_attractions_pass_city_name", resvana()->hotelCity),
                              resvanaTitle(), resvanaGrayColor01(), 0),
                  styledLabel("ios_attractions_pass_ep_promote"_tag, resvanaBody(), resvanaGrayColor(), 0)},
                 4);
    const auto pass = makeWidgetRow(rowOf({texts, icon}, 14, UIStackViewAlignment::Center), {10, 20, 14, 20});
    pass->setAccessibilityTraits(TraitButton);
    // The order has to match the Row enum, since taps are told apart by row number: 0 is the
    // heading, 1 the pass and 2 the instructions.
    setCells({makeHeadingRow(translatedStringForTag("ios_attractions_pass_header_your")), pass,
              makeLinkRow(translatedStringForTag("ios_attractions_pass_how_it_works"))});
}

void RZDestinationOSAttractionPassWidgetViewController::didSelectActionAtIndexPath(const IndexPath &path)
{
    // A tap on the heading matches neither case and does nothing.
    if (path.row == PassRow) {
        showPass();
    } else if (path.row == InstructionsRow) {
        trackTap("attraction_pass_instruction");
        open(*this, AttractionPassInstructionsRoute());
    }
}

void RZDestinationOSAttractionPassWidgetViewController::showPass()
{
    switch (attractionPassState(*resvana())) {
    case AttractionPassState::NotOffered: break;
    case AttractionPassState::CanBeBought:
        trackTap("attraction_generate_pass_introduction");
        open(*this, ActivateAttractionPassRoute{resvana()});
        break;
    case AttractionPassState::Bought:
        trackTap("attraction_pass_show_code");
        // The tap is counted even if there are no codes, but the pass opens only with at least
        // one.
        if (!attractionPassCodes(*attractionPassInfo(*resvana())).empty())
            open(*this, AttractionPassRoute{resvana()});
        break;
    }
}
