/*
 * Fills a catalogue page with sample views of the stay summary, so that they can be seen without a
 * real reservation. The views are grouped under headings, each given with card() before the views
 * that belong to it. Amounts, names and messages are fixed samples.
 */
#include "Core/DataModel/Hotel/Hotel.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/StaySummary/Arrival/RKCheckinSectionHeaderView.h"
#include "UI/StaySummary/Loyalty/RZResvanaOverviewLumaroView.h"
#include "UI/StaySummary/Loyalty/ResvanaDetailLumaroMessageView.h"
#include "UI/StaySummary/RZNoSurprisesCell.h"
#include "UI/StaySummary/Reinforcement/ResvanaProcessReinforcementMessageViewFactory.h"
#include "UI/StaySummary/ResvanaProcessDealHeaderView.h"
#include "UI/StaySummary/TaxWarningLabel.h"

#include "UI/StaySummary/Catalogue/Pages.h"

void showStaySummary(CatalogueSheet &sheet)
{
    using Messages = ResvanaProcessReinforcementMessageViewFactory;
    sheet.card("Reinforcement messages");
    sheet.add(Messages::payLaterView());
    sheet.add(Messages::lumaroDiscountView(24, CurrencyCode("EUR")));
    sheet.add(Messages::lastRoomAvailableView("Double Room", "Hotel Aurora"));
    // An empty first argument and a default Hotel stand in for reservation data here.
    sheet.add(Messages::freeCancellationView({}, Hotel()));
    sheet.add(Messages::cheapestRoomView("Hotel Aurora"));

    sheet.card("Deals");
    sheet.add(std::make_shared<ResvanaProcessDealHeaderView>(Deal{DealType::Flash, 25}, 1));
    sheet.add(std::make_shared<ResvanaProcessDealHeaderView>(Deal{DealType::LastMinute, 15}, 2));

    sheet.card("Member savings");
    // The constructors of both savings views take no message, so the text is set here before the
    // view is added.
    const auto addSavings = [&](const std::shared_ptr<LumaroMessageView> &view) {
        view->setMessage("You save €24 with Lumaro");
        sheet.add(view);
    };
    addSavings(std::make_shared<RZResvanaOverviewLumaroView>());
    addSavings(std::make_shared<ResvanaDetailLumaroMessageView>());

    sheet.card("Notes");
    sheet.add(std::make_shared<TaxWarningLabel>("The city tax may change before your stay."));
    sheet.add(std::make_shared<RZNoSurprisesCell>(), 48);
    sheet.add(std::make_shared<RKCheckinSectionHeaderView>());
}
