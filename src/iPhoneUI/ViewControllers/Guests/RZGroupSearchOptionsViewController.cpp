/*
 * Runs the guest picker on its own copy of the guests, which the default data source edits in
 * place. Edits come back to optionsChanged through subscriptions on that shared object, and the
 * delegate is then told. Applying hands over the final guests and cancelling only reports it;
 * closing the screen is left to the delegate. If the editor has a profile, saved groups are added
 * ahead of the counts, and tapping one replaces the guests and applies them at once.
 */
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchOptionsViewController.h"

#include "Core/DataModel/Search/GuestTexts.h"
#include "Core/Localization/Strings/SearchStrings.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "DataSources/RZComposedDataSource.h"
#include "DataSources/RZDefaultDataSourceDelegate.h"
#include "Platform/Foundation/Device.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Presentation/Arrangement/LayoutDirectionChanges.h"
#include "UI/Presentation/Forms/RZPickerView.h"
#include "UI/Presentation/Panels/RZModalActionViewPresenter.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchOptionsDataSourceSavedGroups.h"

RZGroupSearchOptionsViewController::RZGroupSearchOptionsViewController()
    : UITableViewController(UITableViewStyle::Grouped), rootDataSource_(std::make_shared<RZComposedDataSource>()),
      dataSourceDefault_(std::make_shared<RZGroupSearchOptionsDataSourceDefault>())
{
    dataSourceDefault_->setDataSourceDelegate(this);
    // Creates the guests object right away, so groupSearchOptions_ isn't null for the getter or
    // for apply.
    setGroupSearchOptions(RZGuestInfo());
}

void RZGroupSearchOptionsViewController::setGroupSearchOptions(const RZGuestInfo &options)
{
    // Drops the subscriptions to the old object first. The data source and the observers must then
    // both move to the new object, or edits would be made to one object and watched on another.
    changes_.clear();
    groupSearchOptions_ = std::make_shared<RZGuestInfo>(options);
    dataSourceDefault_->setGroupSearchOptions(groupSearchOptions_);
    for (const char *key : {"agesOfChildren", "adultsCount", "roomsCount"})
        changes_ += groupSearchOptions_->observe(key, [this] { optionsChanged(); });
}

void RZGroupSearchOptionsViewController::optionsChanged()
{
    // The delegate gets a temporary copy that lives only during the call, so it must copy the
    // guests if it wants to keep them.
    if (delegate_)
        delegate_->groupSearchOptionsViewControllerDidUpdateOptions(*this, RZGuestInfo(*groupSearchOptions_));
}

void RZGroupSearchOptionsViewController::setCheckoutDate(const QDate &date)
{
    checkoutDate_ = date;
    // Null before the view has loaded and without a profile. The stored date is then used when
    // addSavedGroups creates the data source.
    if (dataSourceSavedGroups_)
        dataSourceSavedGroups_->setCheckoutDate(date);
}

void RZGroupSearchOptionsViewController::viewDidLoad()
{
    setAutomaticLayoutDirectionChangeEnabled(*view(), true);
    tableView()->setBackgroundColor(colorWithHexColor(0xe5eaee));
    tableView()->setSeparatorInset({0, 16, 0, 0});
    updateNavigationItem();

    // Both data sources are added before the cells are registered, so that the composed source
    // already knows its parts when it is asked to register for them.
    addSavedGroups();
    rootDataSource_->addDataSource(dataSourceDefault_);
    rootDataSource_->registerReusableViewsWithTableView(*tableView());
    tableView()->setDataSource(rootDataSource_);
    // The composed source is also the table's delegate, since row taps and header heights are
    // delegate calls in UIKit.
    tableView()->setDelegate(rootDataSource_);
    defaultDataSourceDelegate_ = std::make_shared<RZDefaultDataSourceDelegate>(*tableView());
    // Only refreshed items are set to change without animation; insertions and removals keep the
    // delegate's own setting.
    defaultDataSourceDelegate_->setAnimation(UITableViewRowAnimation::None, RZDataSourceChange::RefreshedItems);
    rootDataSource_->setDelegate(defaultDataSourceDelegate_);
    if (Device::isTablet())
        setPreferredContentSize({320, 500});
}

void RZGroupSearchOptionsViewController::addSavedGroups()
{
    // Checked once, while the view loads. Without a profile dataSourceSavedGroups_ stays null,
    // which setCheckoutDate and cancel allow for.
    if (!RZSavedGroupsEditor::current().hasProfile())
        return;
    dataSourceSavedGroups_ = std::make_shared<RZGroupSearchOptionsDataSourceSavedGroups>(checkoutDate_);
    dataSourceSavedGroups_->setDidSelectCallback([this](const RZGuestInfo &guests) {
        setGroupSearchOptions(guests);
        // The guests must be replaced before this call, which reads groupSearchOptions_. The line
        // after it uses no member, because the delegate may have destroyed the screen by then.
        apply();
        GoogleAnalyticsHelper::trackEvent("Applied Saved Travel Group", "user_profile");
    });
    rootDataSource_->addDataSource(dataSourceSavedGroups_);
}

void RZGroupSearchOptionsViewController::updateNavigationItem()
{
    showTranslation(*this, "ios_group_search_more_options");
    const auto applies = barButton("ios_group_search_apply", [this] { apply(); });
    UINavigationItem &item = navigationItem(*this);
    // On tablets, a tap outside dismisses the popover.
    if (Device::isTablet()) {
        item.setLeftBarButtonItem(applies);
        return;
    }
    item.setLeftBarButtonItem(cancelBarButton([this] { cancel(); }));
    item.setRightBarButtonItem(applies);
}

// The wheel is closed first, so that an age chosen there can still reach the guests before they
// are handed over.
void RZGroupSearchOptionsViewController::apply()
{
    // A tap outside a popover applies the guests while the wheel for an age is open.
    if (modalPresenter_)
        modalPresenter_->dismissByUser(true);
    // Keep a reference: the delegate may destroy the screen before reading the guests.
    const auto guests = groupSearchOptions_;
    if (delegate_)
        delegate_->groupSearchOptionsViewControllerDidSelectOptions(*this, *guests);
}

void RZGroupSearchOptionsViewController::cancel()
{
    // Reloads before telling the delegate, which may destroy the screen together with its data
    // sources.
    if (dataSourceSavedGroups_)
        dataSourceSavedGroups_->notifyDidReloadData();
    if (delegate_)
        delegate_->groupSearchOptionsViewControllerDidCancel(*this);
}

void RZGroupSearchOptionsViewController::dataSourceSelectChildAgeAtIndex(RZGroupSearchOptionsDataSourceDefault &,
                                                                         int child, AgeChosen completion)
{
    QStringList ages;
    // Ages run from 0 to oldestChild inclusive, so a row's index equals its age: row 7 is age 7.
    // Selecting a row and reading it back rely on this and need no offset.
    for (int age = 0; age <= RZGuestInfo::oldestChild; ++age)
        ages.append(childAgeLocalizedString(age));
    const auto picker = std::make_shared<RZPickerView>();
    picker->setItems(ages);
    picker->selectRow(groupSearchOptions_->childAgeAtIndex(size_t(child)), 0);

    // The callback holds the picker by raw pointer and relies on the presenter keeping it alive
    // through setActionView below.
    modalPresenter_ = std::make_shared<RZModalActionViewPresenter>(
        [picker = picker.get(), completion = std::move(completion)](RZModalActionViewPresenter &sheet) {
            // The selected row is passed on however the sheet was closed. Only the second argument
            // tells whether the user confirmed it.
            completion(picker->selectedRowInComponent(0), sheet.dismissedByButton());
        });
    modalPresenter_->setActionView(picker);
    // The index starts at zero, so child 0 is titled as child 1.
    modalPresenter_->setTitle(localizedIosGroupSearchChildAgeHeader(child + 1), false);
    // Prefers the navigation controller's view, so that the sheet covers the navigation bar as
    // well.
    UIViewController *around = navigationController(*this);
    modalPresenter_->showModalToView(*(around ? around : this)->view());
}

void presentGroupSearchOptions(UIViewController &from, const RZGuestInfo &guests, const QDate &checkout,
                               const Weak<RZGroupSearchOptionsViewControllerDelegate> &delegate)
{
    const auto screen = std::make_shared<RZGroupSearchOptionsViewController>();
    screen->setGroupSearchOptions(guests);
    // Set before presenting, so that the saved groups start with the right date.
    screen->setCheckoutDate(checkout);
    screen->setDelegate(delegate);
    const auto navigation = std::make_shared<ResvanaNavigationController>(screen);
    navigation->navigationBar()->setTranslucent(false);
    from.presentViewController(navigation, true);
}
