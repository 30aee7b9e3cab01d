#include "iPhoneUI/ViewControllers/Results/Filters/RZInLineFiltersViewController.h"

#include "Core/Localization/Currencies/CurrencyNotifications.h"
#include "Core/Localization/Strings/ResultsStrings.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/CoreNotifications.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIAccessibility.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/ViewTree.h"
#include "iPhoneUI/ViewControllers/Results/Filters/DistanceFilterSection.h"
#include "iPhoneUI/ViewControllers/Results/Filters/DistrictFilterSection.h"
#include "iPhoneUI/ViewControllers/Results/Filters/OtherFiltersSection.h"
#include "iPhoneUI/ViewControllers/Results/Filters/PriceFilterSection.h"

#include <QKeyEvent>

RZInLineFiltersViewController::RZInLineFiltersViewController(HotelResults &results)
    : results_(results),
      resetItem_(std::make_shared<UIBarButtonItem>(QString(), UIBarButtonItemStyle::Plain, [this] { reset(); })),
      countLabel_(styledLabel(resvanaSubtitleMedium(), resvanaNavyBlueColor(), 0)),
      appliedFilters_(results.filters().serialized()), shownFilters_(appliedFilters_)
{
    showTitles();
    setEdgesForExtendedLayout({});
    navigationItem(*this).setRightBarButtonItem(resetItem_);
}

void RZInLineFiltersViewController::showTitles()
{
    setTitle(translatedStringForTag("filters"));
    resetItem_->setTitle(translatedStringForTag("filters_reset"));
}

void RZInLineFiltersViewController::viewDidLoad()
{
    showSections();
    for (const QString &name : {HotelResultsDidChangeRelevantNotification, HotelResultsDidFinishParsingNotification})
        changes_.push_back(NotificationCenter::observe(name, &results_, [this](const auto &) { resultsDidChange(); }));
    changes_.push_back(NotificationCenter::observe(RZCurrencyUniChange, [this](const auto &) { reloadData(); }));
    changes_.push_back(NotificationCenter::observe(RZLanguageChange, [this](const auto &) {
        showTitles();
        removeAllSubviews(*view());
        showSections();
    }));
}

void RZInLineFiltersViewController::showSections()
{
    makeSections();
    arrange();
    reloadData();
}

void RZInLineFiltersViewController::makeSections()
{
    const auto price = std::make_shared<PriceFilterSection>(results_, [this] { currencySheet_.showIn(*view()); });
    const auto distance = std::make_shared<DistanceFilterSection>(results_);
    sections_ = {std::make_shared<OtherFiltersSection>(results_), price, distance,
                 std::make_shared<DistrictFilterSection>(results_)};
    handles_.clear();
    for (const TTRangeSlider *slider : {&price->slider(), &distance->slider()})
        handles_.insert(handles_.end(), {&slider->minimumHandle(), &slider->maximumHandle()});
}

void RZInLineFiltersViewController::arrange()
{
    const auto list = std::make_shared<UIScrollView>();
    const auto cards = columnOf({sections_.begin(), sections_.end()}, 8);
    addFillingSubview(*list, cards);
    activate({cards->width() == list->width()});

    const auto footer = std::make_shared<UIView>();
    footer->setBackgroundColor(resvanaNavyBlueColor05());
    countLabel_->setTextAlignment(TextAlignment::Center);
    addFillingSubview(*footer, countLabel_, {14, 16, 14, 16});

    view()->setBackgroundColor(resvanaGrayColor05());
    addFillingSubview(*view(), columnOf({list, footer}));
}

void RZInLineFiltersViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    becomeFirstResponder();
}

void RZInLineFiltersViewController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    if (std::exchange(appliedFilters_, shownFilters_) != shownFilters_ && delegate_)
        delegate_->filtersViewControllerDidApplyFilters(*this);
}

void RZInLineFiltersViewController::reloadData()
{
    for (const auto &section : sections_)
        section->reloadData();
    resetItem_->setEnabled(results_.isFiltered());
    const int count = results_.relevantHotelsCount();
    countLabel_->setText(count < 0 ? translatedStringForTag("applying_filters")
                                   : localizedFilteredHotelsTitle(count, results_.totalHotelsCount()));
}

void RZInLineFiltersViewController::resultsDidChange()
{
    reloadData();
    const QVariantMap filters = results_.filters().serialized();
    if (std::exchange(shownFilters_, filters) == filters)
        return;
    announceToAccessibility(countLabel_->text());
    if (delegate_)
        delegate_->filtersViewControllerDidChangeFilters(*this);
}

void RZInLineFiltersViewController::reset()
{
    results_.resetFilters();
    results_.saveFilters();
}

bool RZInLineFiltersViewController::keyPressed(const QKeyEvent &event)
{
    if (event.key() != Qt::Key_Tab && event.key() != Qt::Key_Backtab)
        return UIViewController::keyPressed(event);
    focusNextHandle(event.key() == Qt::Key_Backtab);
    return true;
}

void RZInLineFiltersViewController::focusNextHandle(bool backwards)
{
    std::vector<UIView *> order = handles_;
    if (backwards)
        std::ranges::reverse(order);
    const auto focused = std::ranges::find_if(order, &UIView::isFirstResponder);
    const bool wraps = order.end() - focused <= 1;
    UIView &next = wraps ? *order.front() : *focused[1];
    next.becomeFirstResponder();
    next.scrollIntoView(next.bounds());
}
