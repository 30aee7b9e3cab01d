/*
 * Fills a table of two sections from a GuidePlaceFilter and writes each tap straight back to it.
 * The screen keeps no choice of its own: titles and checkmarks are read from the filter when a
 * cell is made, so a tap changes the filter and then reloads the table. The button in the
 * navigation bar applies nothing. It closes the screen, unless the filter leaves no places.
 */
#include "iPhoneUI/ViewControllers/Guides/Lists/Filter/GuideFilterViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

GuideFilterViewController::GuideFilterViewController(std::shared_ptr<GuidePlaceFilter> filter,
                                                     const GuideFilterTexts &texts)
    : UITableViewController(UITableViewStyle::Grouped), filter_(std::move(filter)), texts_(texts)
{
    showTranslation(*this, texts_.title);
    navigationItem(*this).setRightBarButtonItem(
        barButton(texts_.apply, [this] { dismissView(); }, UIBarButtonItemStyle::Done));
}

void GuideFilterViewController::viewWillAppear(bool animated)
{
    UITableViewController::viewWillAppear(animated);
    // The filter is shared and may have changed since the cells were made, so the checkmarks are
    // read again.
    tableView()->reloadData();
}

void GuideFilterViewController::dismissView()
{
    // The test is on the places that remain, not on the ticked options.
    if (filter_->filteredPlaces().empty())
        return showMessage(translatedStringForTag("ios_explorer_select_at_least_one_item"),
                           translatedStringForTag("ios_explorer_select_filter"));
    dismissViewController(true);
}

int GuideFilterViewController::tableViewNumberOfRowsInSection(UITableView &, int section)
{
    // One row precedes the options: 4 options give 5 rows, and row 3 stands for option 2.
    return section == Options ? 1 + int(filter_->options().size()) : 2;
}

QString GuideFilterViewController::tableViewTitleForHeaderInSection(UITableView &, int section)
{
    return section == Options ? translatedStringForTag("ios_explorer_restaurants_show")
                              : translatedStringForTag("ios_explorer_restaurants_sort_by");
}

// The first rows are "all options" and "distance from the user".
QString GuideFilterViewController::titleForIndexPath(const IndexPath &path) const
{
    // The subtraction is reached only for rows above 0. For row 0 it would wrap around to a huge
    // index.
    if (path.section == Options)
        return translatedStringForTag(path.row == 0 ? texts_.everything
                                                    : filter_->options()[size_t(path.row) - 1].title);
    if (path.row == 0)
        return translatedStringForTag(texts_.sortFromUser);
    return filter_->stayOriginKind() == GuideOrigin::Kind::Hotel ? translatedStringForTag(texts_.sortFromHotel)
                                                                 : translatedStringForTag("ios_guides_map_city_centre");
}

bool GuideFilterViewController::isChosen(const IndexPath &path) const
{
    if (path.section == Options)
        return path.row == 0 ? filter_->isEverythingSelected() : filter_->isSelected(size_t(path.row) - 1);
    // Ticks exactly one of the two rows. Sorted from the own position, true equals (row == 0) in
    // row 0; otherwise false equals it in row 1.
    return filter_->isSortedFromOwnPosition() == (path.row == 0);
}

std::shared_ptr<UITableViewCell> GuideFilterViewController::tableViewCellForRowAtIndexPath(UITableView &,
                                                                                           const IndexPath &path)
{
    const auto cell = std::make_shared<UITableViewCell>();
    cell->textLabel()->setFont(fontOfScaledSize(resvanaSans().fontDescriptor(), 18));
    cell->textLabel()->setTextColor(resvanaGrayColor01());
    cell->textLabel()->setText(titleForIndexPath(path));
    cell->setAccessoryType(isChosen(path) ? UITableViewCellAccessoryType::Checkmark
                                          : UITableViewCellAccessoryType::None);
    return cell;
}

void GuideFilterViewController::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    path.section == Options ? toggleOption(path.row) : chooseOrder(path.row);
    // The whole table, because a tap can change other rows too: a new order moves the checkmark
    // from one row to the other.
    table.reloadData();
}

void GuideFilterViewController::toggleOption(int row)
{
    if (row == 0)
        filter_->setEverythingSelected(!filter_->isEverythingSelected());
    else
        filter_->setSelected(size_t(row) - 1, !filter_->isSelected(size_t(row) - 1));
}

void GuideFilterViewController::chooseOrder(int row)
{
    // Only the own position can be refused. The tick is read from the filter afterwards, so a
    // refused tap needs nothing undone here.
    if (row == 1)
        filter_->sortFromStay();
    else if (!filter_->sortFromOwnPosition())
        showMessage(translatedStringForTag("ios_explorer_not_located"),
                    translatedStringForTag("ios_explorer_currently_unavailable"));
}
