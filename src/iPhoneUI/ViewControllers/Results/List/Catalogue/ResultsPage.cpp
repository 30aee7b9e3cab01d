/*
 * Fills a catalogue sheet with samples of what surrounds the hotels in the results: messages,
 * banners among the rows, and the sort pickers. showResults runs the two helpers first and then
 * adds the pickers itself, so the order of its calls is the order of the cards. The values are
 * made up here, apart from translated texts, and no search is needed.
 */
#include "iPhoneUI/ViewControllers/Results/List/Catalogue/Pages.h"

#include "Core/DataModel/Locations/City.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Catalogue/StaticRowsTable.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Images/RZProfileFaceWithMatchView.h"
#include "iPhoneUI/ViewControllers/Results/Banners/AvailabilityGauge.h"
#include "iPhoneUI/ViewControllers/Results/Banners/RZCollapseController.h"
#include "iPhoneUI/ViewControllers/Results/Banners/RZHotelResultsLoginBannerCell.h"
#include "iPhoneUI/ViewControllers/Results/Banners/RZOverFilterBannerTableViewCell.h"
#include "iPhoneUI/ViewControllers/Results/Banners/RZProfileFacedSearchAssistantTableViewCell.h"
#include "iPhoneUI/ViewControllers/Results/Banners/RZSearchResultsHeaderMessageView.h"
#include "iPhoneUI/ViewControllers/Results/Banners/YellowLowAvailabilityView.h"
#include "iPhoneUI/ViewControllers/Results/Sorting/SortPicker.h"
#include "iPhoneUI/ViewControllers/Results/Sorting/SortPickerTable.h"

static void addMessages(CatalogueSheet &sheet)
{
    const auto lowAvailability = std::make_shared<YellowLowAvailabilityView>();
    lowAvailability->setDestination(
        std::make_shared<City>(1, "Lisbon", CountryCode("pt"), CLLocationCoordinate2D{38.72, -9.14}));
    // The view gets both a percentage and a separate flag for low availability; the number alone
    // does not set that flag here.
    lowAvailability->setAvailabilityPercentage(12.3);
    lowAvailability->setHasLowAvailability(true);
    const auto gauge = std::make_shared<AvailabilityGauge>();
    // The gauge takes what is reserved, not what is left. 87 goes with the 12.3 percent above: 100
    // - 12.3 = 87.7, without the fraction.
    gauge->showReserved(87);
    sheet.card("Little is left");
    sheet.add(lowAvailability);
    sheet.addNamed("On tablets", gauge);

    const auto question = std::make_shared<RZSearchResultsHeaderMessageView>();
    // The controller works on the question view, so both have to stay alive for the button below
    // to have an effect.
    const auto height = std::make_shared<RZCollapseController>(question);
    question->titleLabel()->setText(translatedStringForTag("same_night_resvana"));
    question->textLabel()->setText(translatedStringForTag("same_night_resvana_description"));
    question->actionButton()->setTitle(translatedStringForTag("search_next_night"));
    question->confirmButton()->setTitle(translatedStringForTag("yes_i_know"));
    sheet.card("A question above the results");
    sheet.add(question);
    // Capturing the shared pointer by value keeps the controller alive after this function
    // returns, when the local one is gone. The button only collapses the message; nothing on this
    // card expands it again.
    sheet.addButton("Scroll down", [height] { height->setCollapsed(true, true); });
}

static void addRows(CatalogueSheet &sheet)
{
    const auto signIn = std::make_shared<RZHotelResultsLoginBannerCell>();
    signIn->setBanner({.dealsCount = 23, .discountPercent = 15});
    const auto proposal = std::make_shared<RZProfileFacedSearchAssistantTableViewCell>();
    proposal->setHeaderText(translatedStringForTag("ios_search_prev_viewed_banner_matched_preferences_header"));
    proposal->setTitleText(translatedStringForTag("ios_search_prev_viewed_banner_matched_preferences_body"));
    proposal->setYesText(translatedStringForTag("ios_search_prev_viewed_banner_cta_yes"));
    proposal->setNoText(translatedStringForTag("ios_search_prev_viewed_banner_cta_no"));
    // All three are table cells, so they are put in a table instead of being added to the sheet
    // one by one.
    const auto rows = std::make_shared<StaticRowsTable>(
        StaticRowsTable::Cells{signIn, proposal, std::make_shared<RZOverFilterBannerTableViewCell>()});
    rows->setSeparatorStyle(UITableViewCellSeparatorStyle::None);
    rows->setBackgroundColor(resvanaGrayColor05());
    sheet.card("Among the results");
    sheet.add(rows);

    const auto face = std::make_shared<RZProfileFaceWithMatchView>();
    face->setAvatarURL("bundle://placeholderroomsnew1");
    // The score has to agree with the caption given to addNamed below, so change the two together.
    face->setMatchedScore(65, true);
    // The constraints fix the face at 60 by 60, since no height is passed to the sheet for it.
    activate({face->width() == 60, face->height() == 60});
    sheet.addNamed("65% of your wishes", face);
}

void showResults(CatalogueSheet &sheet)
{
    addMessages(sheet);
    addRows(sheet);
    sheet.card("Orders");
    // The table starts with a width of 311 and no height. Its tableSize then supplies the height
    // that the sheet needs, so the rows decide how tall the sample is.
    const auto table = std::make_shared<SortPickerTable>(QRectF(0, 0, 311, 0));
    sheet.add(table, table->tableSize().height());
    sheet.add(std::make_shared<SortPicker>(), UIPickerView::defaultSize.height());
}
