/*
 * Fills a catalogue sheet with sample parts of the results list, made from fixed values rather
 * than from a search. Each card call comes before the views that belong under it, so the order of
 * the calls matters.
 */
#include "iPhoneUI/ViewControllers/Results/List/Catalogue/Pages.h"

#include "Core/Localization/TranslatedStrings.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Catalogue/StaticRowsTable.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "iPhoneUI/ViewControllers/Results/Banners/ResultsMessageCell.h"
#include "iPhoneUI/ViewControllers/Results/List/HotelNameFilterBar.h"
#include "iPhoneUI/ViewControllers/Results/List/LoadingHotelCell.h"
#include "iPhoneUI/ViewControllers/Results/List/MoreSuggestionCell.h"
#include "iPhoneUI/ViewControllers/Results/List/RZSearchResultsNavigationTitleView.h"

static std::shared_ptr<UITableViewCell> suggestion(const QString &title)
{
    auto cell = std::make_shared<MoreSuggestionCell>();
    cell->setTitle(title);
    return cell;
}

void showResultsList(CatalogueSheet &sheet)
{
    const auto title = std::make_shared<RZSearchResultsNavigationTitleView>();
    title->setBackgroundColor(resvanaNavyBlueColor());
    title->titleLabel()->setText("Lisbon");
    title->subtitleLabel()->setText("2 Jan – 4 Jan · 2 adults");
    sheet.card("Above the results");
    sheet.add(title, 44);
    // This is the working bar, bound to the name filter of the shared results, so typing in it
    // changes that filter.
    sheet.add(std::make_shared<HotelNameFilterBar>(), 44);

    sheet.card("Where a property will be");
    sheet.add(std::make_shared<LoadingHotelCell>(), LoadingHotelCell::height);

    const auto message = std::make_shared<ResultsMessageCell>();
    message->setMessage("ricon-wifi", translatedStringForTag("no_internet"),
                        translatedStringForTag("no_internet_message"));
    // The action is empty, so trying again starts no search here.
    message->setAction(translatedStringForTag("try_again"), [] {});
    // The message and the suggestions share one table because they are table cells, and the table
    // shows them in this order.
    const auto rows = std::make_shared<StaticRowsTable>(StaticRowsTable::Cells{
        message, suggestion("Search within 10 km of Lisbon"), suggestion("Search for any number of guests")});
    rows->setSeparatorStyle(UITableViewCellSeparatorStyle::None);
    rows->setBackgroundColor(resvanaGrayColor05());
    sheet.card("When there is nothing, or not enough");
    sheet.add(rows);
}
