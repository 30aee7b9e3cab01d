/*
 * Shows the user's lists on their own screen, on top of the base class's table, refresh and
 * offline handling. Tapping a list opens it, or asks for a new name while the table is in edit
 * mode. Edit mode needs a signed-in user and a connection: losing either one ends it, and so does
 * entering the screen again. New names go to the list and deletions to the service, while the
 * table itself reloads from the service through didUpdateWishlists().
 */
#include "iPhoneUI/ViewControllers/Wishlists/RZMyWishlistsController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Wishlists/WishListService.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Platform/Containers/Navigation/SpokenTitle.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Views/UIApplication.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/AccountRoutes.h"
#include "iPhoneUI/ViewControllers/Wishlists/List/RZWishlistViewController.h"
#include "iPhoneUI/ViewControllers/Wishlists/RKCWishListSignInView.h"

RZMyWishlistsController::RZMyWishlistsController() : WishlistsViewController("RZMyWishlistsController")
{
    // Sets the titles, the back button and the sign-in header before any view exists, so
    // languageDidChange() must not touch the table at this point.
    languageDidChange();
}

void RZMyWishlistsController::viewDidLoad()
{
    WishlistsViewController::viewDidLoad();
    // A table ignores taps in edit mode by default, and renaming starts with such a tap.
    tableView().setAllowsSelectionDuringEditing(true);
}

void RZMyWishlistsController::viewWillAppear(bool animated)
{
    // Comes before the base call, which reloads the table, so the reload already sees the section
    // that creates a list.
    setEditing(false);
    WishlistsViewController::viewWillAppear(animated);
    GoogleAnalyticsHelper::trackScreen("My Wishlists View");
}

void RZMyWishlistsController::languageDidChange()
{
    // The tablet's popover has no room for a title beside its buttons.
    setTitle(Device::isTablet() ? QString() : translatedStringForTag("ios_sidebar_menu_lists"));
    // On a tablet the visible title is empty, so the name is supplied separately here.
    setSpokenTitle(*this, translatedStringForTag("ios_sidebar_menu_lists"));
    // The empty title applies to the screens pushed on top of this one: their back button shows no
    // text.
    navigationItem(*this).setBackBarButtonItem(std::make_shared<UIBarButtonItem>(QString()));
    // Built anew for each language. The table gets the new view when the reload below asks for its
    // header again.
    wishListSignInView_ = std::make_shared<RKCWishListSignInView>(
        RKCWishListSignInView::Style::AboveLists, guarded(this, [this] { open(*this, SignInRoute{}); }));
    editButtonItem(*this)->setTitle(UIApplication::shared().systemText(isEditing() ? "Done" : "Edit"));
    // The constructor's call ends here. The local list still gets its name later, from
    // viewWillAppear().
    if (!isViewLoaded())
        return;
    nameLocalList();
    tableView().reloadData();
}

void RZMyWishlistsController::didUpdateWishlists()
{
    // Runs before the base class takes over the new lists, so that edit mode never continues on
    // the lists of a signed-out user.
    if (!service().isAuthenticated())
        setEditing(false);
    WishlistsViewController::didUpdateWishlists();
    editButtonItem(*this)->setEnabled(isOnline());
    // A null item removes the Edit button, so a signed-out user can't enter edit mode from the
    // bar.
    navigationItem(*this).setRightBarButtonItem(service().isAuthenticated() ? editButtonItem(*this) : nullptr);
}

void RZMyWishlistsController::connectionStatusChanged()
{
    // Leaves edit mode before the base call reloads the table. The row that creates a list then
    // returns, in its grey offline colour.
    if (!isOnline())
        setEditing(false, true);
    editButtonItem(*this)->setEnabled(isOnline());
    WishlistsViewController::connectionStatusChanged();
}

// Lists

void RZMyWishlistsController::didSelectList(const WishListPointer &list, const IndexPath &)
{
    // Counted for both outcomes of a tap; a rename adds goal 2 in renameList().
    trackWishlistGoal(1);
    if (isEditing())
        renameList(list);
    else
        openList(list);
}

void RZMyWishlistsController::openList(const WishListPointer &list)
{
    GoogleAnalyticsHelper::trackEvent("Wish List UI Event", "Wish Lists", "Wish List Opened");
    RZCrashlyticsWrapper::setSelector("openList", *this);
    pushScreen(*this, [&] { return std::make_shared<RZWishlistViewController>(list); });
}

void RZMyWishlistsController::renameList(const WishListPointer &list)
{
    trackWishlistGoal(2);
    // A null name means that the user cancelled, so the test is isNull() and not isEmpty().
    const auto closed = guarded(this, [this, list](const QString &name) {
        if (!name.isNull())
            list->setName(name);
        EventLog::skrell("wishlist_renamed", {{"from", screenName()}, {"result", name.isNull() ? "canceled" : "ok"}});
    });
    askForName("name_your_list_title"_tag, "name_your_list"_tag, {}, list->name(), closed);
}

// Editing

void RZMyWishlistsController::setEditing(bool editing, bool animated)
{
    // Several callers ask for false without checking the state first. Without this return, each of
    // them would animate the table for nothing.
    if (editing == isEditing())
        return;
    // Counted before the state flips, because the table requires its inserted and deleted sections
    // to match the change in the count. Signed in, starting to edit goes from 2 to 1 and deletes
    // Create, and stopping goes from 1 to 2 and inserts it. Signed out, it is 1 both times and
    // nothing is animated.
    const int sections = numberOfSectionsInTableView(tableView());
    WishlistsViewController::setEditing(editing, animated);
    tableView().setEditing(editing, animated);
    // After a sign-out, there is no row that creates a list.
    const int remaining = numberOfSectionsInTableView(tableView());
    if (remaining < sections)
        tableView().deleteSections({Create}, UITableViewRowAnimation::Fade);
    else if (remaining > sections)
        tableView().insertSections({Create}, UITableViewRowAnimation::Fade);
}

bool RZMyWishlistsController::tableViewCanEditRowAtIndexPath(UITableView &, const IndexPath &path)
{
    // Returning false outside edit mode also turns off swiping a row to delete it.
    return isEditing() && path.section == Lists;
}

void RZMyWishlistsController::tableViewCommitEditingStyle(UITableView &, UITableViewCellEditingStyle,
                                                          const IndexPath &path)
{
    EventLog::skrell("wishlist_deleted");
    // The row counts in wishlists(), the copy that the table shows, and not in the service's
    // current lists. The row isn't removed here but disappears with the reload after a change
    // notification.
    service().deleteWishlist(wishlists().at(path.row));
}

// Table

void RZMyWishlistsController::configureCell(UITableViewCell &cell, const WishListPointer &list)
{
    // The base call fills in the texts, and the lines below only style the count and add the
    // arrow.
    WishlistsViewController::configureCell(cell, list);
    cell.detailTextLabel()->setFont(UIFont::systemFont(15));
    cell.detailTextLabel()->setTextColor(resvanaBrightBlueColor());
    cell.setAccessoryType(UITableViewCellAccessoryType::DisclosureIndicator);
}

std::shared_ptr<UIView> RZMyWishlistsController::tableViewViewForHeaderInSection(UITableView &, int section)
{
    return section == Lists && !service().isAuthenticated() ? wishListSignInView_ : nullptr;
}

QString RZMyWishlistsController::tableViewTitleForFooterInSection(UITableView &table, int section)
{
    // The base class has a footer only for Create, so a signed-in user sees none under the lists.
    if (section == Lists && !service().isAuthenticated())
        return translatedStringForTag("ios_wish_lists_quick_wish_list_explanation");
    return WishlistsViewController::tableViewTitleForFooterInSection(table, section);
}

void RZMyWishlistsController::tableViewWillDisplayFooterView(UITableView &, UIView &footer, int)
{
    // The table makes the views for plain footer titles itself, so they can be styled only when
    // they are about to appear.
    if (const auto view = dynamic_cast<UITableViewHeaderFooterView *>(&footer)) {
        view->textLabel()->setFont(UIFont::systemFont(13));
        view->textLabel()->setTextColor(resvanaGrayColor());
        view->textLabel()->setTextAlignment(TextAlignment::Center);
    }
}
