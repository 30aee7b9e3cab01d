#include "iPadUI/Results/RZHotelResultsToolbarController.h"

#include "Core/Stores/Results/HotelResults.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/UINavigationController.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Controls/UIToolbar.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Popovers/IPadPopoverViewController.h"
#include "iPhoneUI/ViewControllers/Results/Sorting/ResultsSorting.h"

static constexpr double barHeight = 60;

// White on the brand's blue
static std::shared_ptr<UIButton> clearToolbarButton()
{
    auto button = std::make_shared<UIButton>(QRectF(0, 0, 38, 38));
    button->titleLabel()->setFont(resvanaTitleBold());
    button->setTitleColor(Qt::white);
    button->layer()->setBorderColor(Qt::white);
    button->layer()->setBorderWidth(1);
    button->layer()->setCornerRadius(4);
    return button;
}

RZHotelResultsToolbarController::RZHotelResultsToolbarController()
    : toolbar_(std::make_shared<UIToolbar>()), sortButton_(clearToolbarButton())
{
    sortButton_->onTap([this] { showSortPicker(); });
    resultsChanges_ = NotificationCenter::observe(HotelResultsDidChangeRelevantNotification, &HotelResults::instance(),
                                                  [this](const Notification &) { reloadData(); });
}

void RZHotelResultsToolbarController::loadView()
{
    toolbar_->setTranslucent(false);
    toolbar_->setBarTintColor(resvanaNavyBlueColor());
    // TODO(tablet): add the currency and filter buttons, ordered by "ios_sr_toolbar_reordering_ipad".
    toolbar_->setItems({std::make_shared<UIBarButtonItem>(UIBarButtonSystemItem::FlexibleSpace),
                        std::make_shared<UIBarButtonItem>(sortButton_)});
    setView(toolbar_);
}

void RZHotelResultsToolbarController::reloadData()
{
    toolbar_->setNeedsLayout();
}

void RZHotelResultsToolbarController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    reloadData();
}

void RZHotelResultsToolbarController::viewWillLayoutSubviews()
{
    constexpr double margin = 16, narrowest = 150;
    const double room = toolbar_->bounds().width();
    setPreferredContentSize({room, barHeight});
    sortButton_->setTitle(localizedSortOrderTitleFull());
    double width = sortButton_->sizeThatFits({}).width();
    const double height = std::max(sortButton_->bounds().height(), sortButton_->sizeThatFits({}).height());
    if (width + margin > room) {
        sortButton_->setTitle(sortTypeName(HotelResults::instance().sortType()));
        width = sortButton_->sizeThatFits({}).width();
    }
    width = std::max(narrowest, std::min(width + 2 * margin, room / 2 - margin));
    sortButton_->setBounds({0, 0, width, height});
}

void RZHotelResultsToolbarController::viewWillTransitionToSize(const QSizeF &size,
                                                               UIViewControllerTransitionCoordinator &coordinator)
{
    UIViewController::viewWillTransitionToSize(size, coordinator);
    closePopover(true);
}

void RZHotelResultsToolbarController::closePopover(bool animated)
{
    if (const auto popover = std::exchange(currentPopover_, nullptr))
        popover->dismissPopoverAnimated(animated);
}

void RZHotelResultsToolbarController::showSortPicker()
{
    if (!delegate_)
        return presentSortPicker();
    delegate_->hotelResultsToolbarControllerWhenReadyToChangeSort(*this,
                                                                  guarded(this, [this] { presentSortPicker(); }));
}

void RZHotelResultsToolbarController::presentSortPicker()
{
    const auto table = std::make_shared<SortPickerTable>(QRectF(0, 0, 320, 216));
    setupSortPicker(*table);
    table->setSortDelegate(this);
    table->setSeparatorStyle(UITableViewCellSeparatorStyle::None);
    const auto content = std::make_shared<UIViewController>();
    content->setView(table);

    closePopover(false);
    currentPopover_ = std::make_shared<IPadPopoverViewController>(content);
    const double barAbove = navigationController(*content)->navigationBar()->sizeThatFits({}).height();
    currentPopover_->setPopoverContentSize(table->tableSize() + QSizeF(0, barAbove));
    currentPopover_->presentPopoverAtView(sortButton_, UIPopoverArrowDirectionUp);
    RZFlatExperimentsController::sharedController().trackPredefinedGoalWithName("sr_track_ordering_shown");
    GoogleAnalyticsHelper::trackEvent("sort_button_tapped", "HotelResultsToolbar events", "new_button");
}

void RZHotelResultsToolbarController::sortPickerTableDidChangeSort(SortPickerTable &table, HotelSortType type)
{
    GoogleAnalyticsHelper::trackEvent("tap", "Sort Picker iPad", table.selectedSortId());
    applySort(type);
    closePopover(true);
    if (delegate_)
        delegate_->hotelResultsToolbarControllerDidChangeSort(*this);
}
