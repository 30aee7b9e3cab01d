/*
 * Connects three toolbar buttons to popovers and keeps their titles and widths up to date. Taps on
 * the filter and sort buttons first pass through whenReady(), where the delegate can hold them
 * back, while the currency picker opens at once. Choices come back through the picker callbacks or
 * on dismissal, and the delegate hears of a new sort order or currency. reloadData() requests a
 * layout, in which the filter button must be sized before the sort button, which gets what is
 * left.
 */
#include "iPadUI/Results/RZHotelResultsToolbarController.h"

#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UIToolbar.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Presentation/Popovers/IPadPopoverViewController.h"
#include "iPhoneUI/ViewControllers/Results/Filters/ResultsFilterBar.h"
#include "iPhoneUI/ViewControllers/Results/Sorting/ResultsSorting.h"

static constexpr double buttonMargin = 16, narrowestButton = 150;
static constexpr std::string_view currencyExperiment = "ios_download_xml_currency";

// The lower limit wins over the upper one. With 32 of padding and widest at 300, a fitting width
// of 60 gives 150, 200 gives 232 and 290 gives 300. The height grows to fit the title but never
// shrinks.
static void resizeButton(UIButton &button, double padding, double widest)
{
    const QSizeF fitting = button.sizeThatFits({});
    const double width = std::max(narrowestButton, std::min(fitting.width() + padding, widest));
    button.setBounds({0, 0, width, std::max(button.bounds().height(), fitting.height())});
}

RZHotelResultsToolbarController::RZHotelResultsToolbarController()
{
    currencyButton_->onTap([this] { presentCurrencyPicker(); });
    filterButton_->onTap([this] { showFilters(); });
    sortButton_->onTap([this] { whenReady([this] { presentSortPicker(); }); });
    currencyChanges_ = CurrencyManager::instance()->observe("displayCurrency", [this] { updateCurrencyButton(); });
}

void RZHotelResultsToolbarController::viewDidLoad()
{
    RZToolbarController::viewDidLoad();
    const auto item = [](const std::shared_ptr<UIView> &button) { return std::make_shared<UIBarButtonItem>(button); };
    // Variant 0 keeps the clear buttons and puts a flexible space after the currency. The other
    // variants put the currency last and fill the filter and sort buttons with blue.
    if (trackVariant("ios_sr_toolbar_reordering_ipad") == 0) {
        const auto space = std::make_shared<UIBarButtonItem>(UIBarButtonSystemItem::FlexibleSpace);
        return toolbar().setItems({item(currencyButton_), space, item(filterButton_), item(sortButton_)});
    }
    toolbar().setItems({item(filterButton_), item(sortButton_), item(currencyButton_)});
    for (const auto &button : {filterButton_, sortButton_}) {
        button->setBackgroundColor(resvanaBrightBlueColor());
        button->layer()->setBorderColor(resvanaBrightBlueColor());
    }
}

void RZHotelResultsToolbarController::reloadData()
{
    updateCurrencyButton();
    toolbar().setNeedsLayout();
}

void RZHotelResultsToolbarController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    reloadData();
}

void RZHotelResultsToolbarController::viewWillLayoutSubviews()
{
    RZToolbarController::viewWillLayoutSubviews();
    const double room = toolbar().bounds().width();
    filterButton_->setTitle(filterButtonTitle());
    resizeButton(*filterButton_, 4 * buttonMargin, room - buttonMargin);
    sizeSortButton(room);
}

void RZHotelResultsToolbarController::sizeSortButton(double room)
{
    const double besideOthers = room - currencyButton_->bounds().width() - filterButton_->bounds().width();
    // At most half the bar less 16, and 64 less than the other buttons leave. With room for 500, a
    // currency button of 38 and a filter button of 200, these are 234 and 198, so 198 counts.
    const double widest = std::min(room / 2 - buttonMargin, besideOthers - 4 * buttonMargin);
    // Measured on another button: trying a title on the shown one would request layout again, without end.
    const auto probe = makeClearToolbarButton();
    probe->setTitle(localizedSortOrderTitleFull());
    // The full title needs only 16 of padding to be kept, though resizeButton() is asked for 32.
    // With widest at 368, a title of 340 stays and gets 28.
    const bool fits = probe->sizeThatFits({}).width() + buttonMargin <= widest;
    sortButton_->setTitle(fits ? probe->title() : sortTypeName(HotelResults::instance().sortType()));
    // Screen readers get the full title even when the short name is shown.
    sortButton_->setAccessibilityLabel(probe->title());
    resizeButton(*sortButton_, 2 * buttonMargin, widest);
}

void RZHotelResultsToolbarController::updateCurrencyButton()
{
    const CurrencyCode chosen = CurrencyManager::instance()->displayCurrency();
    // Without a chosen currency, the hotels' own is shown. If that is missing too, the button
    // keeps its last title.
    const CurrencyCode shown = chosen ? chosen : HotelResults::instance().hotelCurrency();
    setAccessibilityText(*currencyButton_, "set_currency");
    if (!shown)
        return;
    currencyButton_->setTitle(currencySymbolForCode(shown));
    currencyButton_->setAccessibilityValue(shown.code());
}

void RZHotelResultsToolbarController::viewWillTransitionToSize(const QSizeF &size,
                                                               UIViewControllerTransitionCoordinator &coordinator)
{
    UIViewController::viewWillTransitionToSize(size, coordinator);
    closePopover(true);
}

void RZHotelResultsToolbarController::closePopover(bool animated)
{
    // The member is emptied before the dismissal, so if popoverControllerDidDismissPopover() is
    // called in response, it finds null and does nothing.
    if (const auto popover = std::exchange(currentPopover_, nullptr))
        popover->dismissPopoverAnimated(animated);
}

void RZHotelResultsToolbarController::whenReady(std::function<void()> action)
{
    // The delegate may run the action later, so nothing after a call of whenReady() can count on
    // the popover being open.
    if (delegate_)
        delegate_->hotelResultsToolbarControllerWhenReadyToChangeSort(*this, guarded(this, std::move(action)));
    else
        action();
}

void RZHotelResultsToolbarController::presentPopover(const std::shared_ptr<UIViewController> &content,
                                                     const QSizeF &size, const std::shared_ptr<UIView> &anchor)
{
    closePopover(false);
    currentPopover_ = std::make_shared<IPadPopoverViewController>(content);
    currentPopover_->setDelegate(this);
    // The content has a navigation bar only once the popover wraps it. The bar's height is added
    // so that the content gets its full size.
    const double barAbove = navigationController(*content)->navigationBar()->sizeThatFits({}).height();
    currentPopover_->setPopoverContentSize(size + QSizeF(0, barAbove));
    currentPopover_->presentPopoverAtView(anchor, UIPopoverArrowDirectionUp | UIPopoverArrowDirectionDown);
}

void RZHotelResultsToolbarController::popoverControllerDidDismissPopover(UIPopoverController &)
{
    const auto popover = std::exchange(currentPopover_, nullptr);
    if (!popover)
        return;
    // The local pointer keeps the content alive here, as currentPopover_ is already null. The
    // currency picker is known by its view, the filters by their controller, and the sort picker
    // needs nothing.
    UIViewController &content = *popover->rootViewController();
    if (const auto picker = std::dynamic_pointer_cast<SectionedCurrencyPicker>(content.view()))
        picker->setCurrency();
    else if (dynamic_cast<RZInLineFiltersViewController *>(&content))
        HotelResults::instance().eventLogCurrentFilters();
}

void RZHotelResultsToolbarController::presentSortPicker()
{
    const auto table = std::make_shared<SortPickerTable>(QRectF(0, 0, 320, 216));
    setupSortPicker(*table);
    table->setSortDelegate(this);
    table->setSeparatorStyle(UITableViewCellSeparatorStyle::None);
    const auto content = std::make_shared<UIViewController>();
    content->setView(table);
    presentPopover(content, table->tableSize(), sortButton_);
    trackPredefinedGoal("sr_track_ordering_shown");
    GoogleAnalyticsHelper::trackEvent("sort_button_tapped", "HotelResultsToolbar events", "new_button");
}

void RZHotelResultsToolbarController::sortPickerTableDidKeepSort(SortPickerTable &)
{
    closePopover(true);
}

void RZHotelResultsToolbarController::sortPickerTableDidChangeSort(SortPickerTable &table, HotelSortType type)
{
    GoogleAnalyticsHelper::trackEvent("tap", "Sort Picker iPad", table.selectedSortId());
    // Applied before the delegate is told, so that it finds the new order in place.
    applySort(type);
    closePopover(true);
    if (delegate_)
        delegate_->hotelResultsToolbarControllerDidChangeSort(*this);
}

void RZHotelResultsToolbarController::showFilters()
{
    whenReady([this] { presentFilters(); });
}

void RZHotelResultsToolbarController::presentFilters()
{
    const auto filters = std::make_shared<RZInLineFiltersViewController>(HotelResults::instance());
    filters->setDelegate(delegate_);
    filters->setClose([this] {
        // closePopover() bypasses the logging done on a dismissal by the user, so it happens here
        // first.
        HotelResults::instance().eventLogCurrentFilters();
        closePopover(true);
    });
    presentPopover(filters, {375, 640}, filterButton_);
}

void RZHotelResultsToolbarController::presentCurrencyPicker()
{
    const auto picker = std::make_shared<SectionedCurrencyPicker>();
    picker->setViewDelegate(this);
    picker->setBackgroundColor(Qt::white);
    const auto content = std::make_shared<UIViewController>();
    showTranslation(*content, "set_currency");
    // Keeps the picker from extending under the navigation bar.
    content->setEdgesForExtendedLayout({});
    content->setView(picker);
    presentPopover(content, UIPickerView::defaultSize, currencyButton_);
    GoogleAnalyticsHelper::trackEvent("CurrencyButton tapped", "SR_page_ipad");
    trackStage(1, currencyExperiment);
}

// The button needs no update here, as the observer from the constructor takes care of it.
void RZHotelResultsToolbarController::currencyDidChange()
{
    trackCustomGoal(3, currencyExperiment);
    if (delegate_)
        delegate_->hotelResultsToolbarControllerDidChangeCurrency(*this);
}
