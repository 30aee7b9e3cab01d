/*
 * Builds table sections whose items are plain row numbers, so a cell's block looks up what to show
 * by index when the cell is configured. The suggestions section takes titles and actions from the
 * controller through that index. Its number of rows comes from the state of the shared results at
 * the moment it is built.
 */
#include "iPhoneUI/ViewControllers/Results/List/SharedResultsRows.h"

#include "Core/Stores/Results/HotelResults.h"
#include "UI/DataSources/OCLazyTableViewCellFactory.h"
#include "UI/Presentation/Cells/RZActivityIndicatorTableViewCell.h"
#include "iPhoneUI/ViewControllers/Results/Adjustments/MoreSectionController.h"
#include "iPhoneUI/ViewControllers/Results/List/MoreSuggestionCell.h"

using CellContext = OCLazyTableViewCellContext;

std::shared_ptr<OCLazyDataSourceSection> numberedRows(int count,
                                                      const std::shared_ptr<OCLazyTableViewCellFactory> &factory)
{
    std::vector<QVariant> numbers;
    // A count of 3 gives the items 0, 1 and 2; zero or a negative count gives an empty section.
    for (int row = 0; row < count; ++row)
        numbers.push_back(row);
    return OCLazyDataSourceSectionMake(std::move(numbers), factory);
}

std::shared_ptr<OCLazyTableViewCellFactory> loadingCellFactory(double height)
{
    using Cell = RZActivityIndicatorTableViewCell;
    const auto factory = OCLazyTableViewCellFactoryWithClass<Cell>("LoadingCellIdentifier");
    factory->setConfigureBlock([](const QVariant &, const CellContext &context) {
        context.cell->setBackgroundColor(Qt::transparent);
        static_cast<Cell &>(*context.cell).activityIndicatorView()->startAnimating();
    });
    factory->setHeight(height);
    return factory;
}

std::shared_ptr<OCLazyDataSourceSection> moreSuggestionsSection(const MoreSectionController &controller)
{
    const auto factory = OCLazyTableViewCellFactoryWithClass<MoreSuggestionCell>("MoreCellIdentifier");
    // Both blocks hold a plain reference to the controller and read it when a cell is configured
    // or tapped, so a title can be newer than the row count.
    factory->setConfigureBlock([&controller](const QVariant &row, const CellContext &context) {
        static_cast<MoreSuggestionCell &>(*context.cell).setTitle(controller.itemTitleAtIndex(row.toInt()));
    });
    factory->setEstimatedHeight(44);
    factory->setDidSelectBlock([&controller](const QVariant &row, const CellContext &context) {
        context.deselectCellAnimated(true);
        controller.executeItemAtIndex(row.toInt());
    });
    const HotelResults &results = HotelResults::instance();
    // The count is fixed here, so a section built during loading stays empty and another has to be
    // built once loading ends. A finished search without results gives no rows either.
    const bool isOver = !results.isLoading() && results.hasAnyResults();
    return numberedRows(isOver ? controller.visibleItemCount() : 0, factory);
}
