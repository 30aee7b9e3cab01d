/*
 * Builds a scrolling list of filter cards above a fixed button with the number of matching
 * properties. The sections write straight to the filters of the results, and the results'
 * notifications bring the change back here, where cards, reset item and button are refreshed. Two
 * snapshots of the filters tell real changes from other updates: one is compared at each
 * notification, the other when the screen disappears.
 */
#include "iPhoneUI/ViewControllers/Results/Filters/RZInLineFiltersViewController.h"

#include "Core/Localization/Currencies/CurrencyNotifications.h"
#include "Core/Localization/NumberText.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/Strings/ResultsStrings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/Filters/FilterChoices.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/CoreNotifications.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIAccessibility.h"
#include "UI/DesignSystem/Buttons/RZCallToActionButton.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/ViewUtilities/ViewTree.h"
#include "iPhoneUI/ViewControllers/Results/Filters/DistanceFilterSection.h"
#include "iPhoneUI/ViewControllers/Results/Filters/GroupFilterSection.h"
#include "iPhoneUI/ViewControllers/Results/Filters/OtherFiltersSection.h"
#include "iPhoneUI/ViewControllers/Results/Filters/PriceFilterSection.h"

RZInLineFiltersViewController::RZInLineFiltersViewController(HotelResults &results)
    : results_(results),
      resetItem_(std::make_shared<UIBarButtonItem>(QString(), UIBarButtonItemStyle::Plain, [this] { reset(); })),
      showButton_(std::make_shared<RZCallToActionButton>()), appliedFilters_(results.filters().serialized()),
      shownFilters_(appliedFilters_)
{
    showTranslation(*this, "filters");
    showTranslation(*resetItem_, "filters_reset");
    showButton_->setContentEdgeInsets({6, 8, 6, 8});
    showButton_->titleLabel()->setMinimumScaleFactor(0.6);
    // close_ is looked up at the tap, so setClose() can be called after construction.
    showButton_->onTap([this] {
        if (close_)
            close_();
    });
    setEdgesForExtendedLayout({});
    navigationItem(*this).setRightBarButtonItem(resetItem_);
}

void RZInLineFiltersViewController::viewDidLoad()
{
    showSections();
    for (const QString &name : {HotelResultsDidChangeRelevantNotification, HotelResultsDidFinishParsingNotification})
        changes_.on(name, &results_, [this] { resultsDidChange(); });
    // A new currency or unit changes the texts and scales but not the choice of cards, so a reload
    // is enough.
    changes_.on({RZCurrencyUniChange, RZDistanceUnitChange}, [this] { reloadData(); });
    changes_.on(RZLanguageChange, [this] {
        // The sections take their titles when they are constructed, so a new language needs new
        // ones. The old views have to go first, or the new list would be added on top of them.
        removeAllSubviews(*view());
        showSections();
    });
}

void RZInLineFiltersViewController::showSections()
{
    makeSections();
    arrange();
    reloadData();
}

void RZInLineFiltersViewController::makeSections()
{
    sections_ = {std::make_shared<OtherFiltersSection>(results_)};
    groups_.clear();
    for (HotelLocalFilter *filter : results_.filters().all()) {
        // Groups are also entered in the map by type, because reloadData() has to find the section
        // for each set of choices. A filter that is neither a group nor a price or distance gets
        // no card here.
        if (const auto group = dynamic_cast<HotelGroupFilter *>(filter)) {
            groups_[filter->filterType()] = std::make_shared<GroupFilterSection>(results_, *group);
            sections_.push_back(groups_[filter->filterType()]);
        } else if (const auto range = makeRangeSection(filter->filterType())) {
            sections_.push_back(range);
        }
    }
}

std::shared_ptr<RangeFilterSection> RZInLineFiltersViewController::makeRangeSection(HotelFilterType type)
{
    if (type == HotelFilterType::Price)
        return std::make_shared<PriceFilterSection>(results_, [this] { currencySheet_.showIn(*view()); });
    return type == HotelFilterType::Distance ? std::make_shared<DistanceFilterSection>(results_) : nullptr;
}

void RZInLineFiltersViewController::arrange()
{
    const auto list = std::make_shared<UIScrollView>();
    const auto cards = columnOf({sections_.begin(), sections_.end()}, 8);
    addFillingSubview(*list, cards);
    // Cards as wide as the list leave only vertical scrolling.
    activate({cards->width() == list->width()});

    const auto footer = std::make_shared<UIView>();
    footer->setBackgroundColor(Qt::white);
    addFillingSubview(*footer, showButton_, {8, 16, 8, 16});

    view()->setBackgroundColor(resvanaGrayColor05());
    addFillingSubview(*view(), columnOf({list, footer}));
}

void RZInLineFiltersViewController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    // exchange() returns the filters of the last report and stores the current ones in one step.
    // Going from A to B and back to A reports nothing, and a second disappearance without changes
    // doesn't report again.
    if (std::exchange(appliedFilters_, shownFilters_) != shownFilters_ && delegate_)
        delegate_->filtersViewControllerDidApplyFilters(*this);
}

void RZInLineFiltersViewController::reloadData()
{
    for (const auto &section : sections_)
        section->reloadData();
    // Reloading a group section does nothing by itself; its buttons are filled here. Each group
    // returned must have been given a section by makeSections(), since a lookup of an unknown type
    // would yield a null pointer.
    for (const GroupChoices &group : groupChoices(results_.filters(), results_.unfiltered()))
        groups_[group.filter->filterType()]->show(group);
    resetItem_->setEnabled(results_.filters().canReset());
    const int count = results_.relevantHotelsCount();
    // Below 0 the count is still being worked out. For 0 the title sets it against the total,
    // which shows that the filters are the cause, and for 12 it offers to show 12 properties.
    showButton_->setTitle(count < 0 ? translatedStringForTag("applying_filters")
                              : count == 0
                              ? localizedFilteredHotelsTitle(numberText(count), numberText(results_.totalHotelsCount()))
                              : pluralizedStringForTag("ios_show_number_of_properties", count));
}

void RZInLineFiltersViewController::resultsDidChange()
{
    reloadData();
    const QVariantMap filters = results_.filters().serialized();
    // Notifications also arrive when new results were parsed or counted. They refresh the cards
    // above, but with equal filters nothing is saved, announced or passed to the delegate.
    if (std::exchange(shownFilters_, filters) == filters)
        return;
    results_.saveFilters();
    announceToAccessibility(showButton_->title());
    if (delegate_)
        delegate_->filtersViewControllerDidChangeFilters(*this);
}

void RZInLineFiltersViewController::reset()
{
    // Nothing is redrawn here; the screen relies on the notification of the results for that.
    results_.resetFilters();
}
