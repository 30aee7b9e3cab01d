/*
 * Shows the hotels of one wishlist as table rows, or a spinner, an error or an empty page when
 * there are no rows. updateTable() alone copies the hotels from the list into hotels_ and picks
 * the visible view; it runs after loading, on each appearance, on a retry and when the lists
 * change. Rows, taps and the map work from that copy. Notes are different: they are read from the
 * list and written straight back to it.
 */
#include "iPhoneUI/ViewControllers/Wishlists/List/RZWishlistViewController.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Stores/Wishlists/WishListService.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RUIButton.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Navigation/RZUIOpener.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Wishlists/Cells/RZWishlistItemCell.h"
#include "iPhoneUI/ViewControllers/Wishlists/List/RZNotesEditingViewController.h"
#include "iPhoneUI/ViewControllers/Wishlists/List/WishListEmptyView.h"
#include "iPhoneUI/ViewControllers/Wishlists/Map/RZMapWishlistViewController.h"

RZWishlistViewController::RZWishlistViewController(WishListPointer list)
    : list_(std::move(list)), tableView_(std::make_shared<UITableView>())
{
    setTitle(list_->name());
    setPreferredContentSize({415, 600});
    setEdgesForExtendedLayout({});
}

void RZWishlistViewController::viewDidLoad()
{
    view()->setBackgroundColor(resvanaGrayColor05());
    tableView_->setBackgroundColor(resvanaGrayColor05());
    tableView_->setSeparatorStyle(UITableViewCellSeparatorStyle::None);
    tableView_->setEstimatedRowHeight(100);
    tableView_->registerClassForCellReuseIdentifier<RZWishlistItemCell>("RZWishlistItemCell");
    tableView_->setDataSource(this);
    tableView_->setDelegate(this);

    emptyView_ = std::make_shared<WishListEmptyView>(guarded(this, [this] { startSearching(); }));
    errorView_ = makeErrorView();
    loadingView_ = std::make_shared<UIActivityIndicatorView>(UIActivityIndicatorViewStyle::Gray);
    loadingView_->startAnimating();
    // These two fill the screen and go in first, so that the error and the spinner lie above them.
    for (const std::shared_ptr<UIView> &each : {emptyView_, std::static_pointer_cast<UIView>(tableView_)})
        addFillingSubview(*view(), each);
    addConstrainedSubviews(*view(), {errorView_, loadingView_});
    activate({
        errorView_->leading() == view()->leading() + 24,
        errorView_->trailing() == view()->trailing() - 24,
        errorView_->centerY() == view()->centerY(),
        loadingView_->centerX() == view()->centerX(),
        loadingView_->centerY() == view()->centerY(),
    });
    // Comes after the views are made, because a notification leads to updateTable(), which uses
    // them all. The subscription is kept in a member, and close() ends it early.
    listChanges_ = NotificationCenter::observe(RZWishListDidChange, [this](const Notification &) { listsChanged(); });
    updateTable();
}

std::shared_ptr<UIView> RZWishlistViewController::makeErrorView()
{
    const auto message = centeredLabel("wishlist_not_loaded"_tag, resvanaSubtitle(), resvanaGrayColor01());
    const auto button = std::make_shared<RUIButton>();
    showTranslation(*button, "try_again");
    // Updating right after the request replaces the error with the spinner if the list is loading
    // again.
    button->onTap(guarded(this, [this] {
        list_->reloadMissingHotels();
        updateTable();
    }));
    return columnOf({message, button}, 16);
}

// Also runs when the user comes back from a hotel or the map, so hotels that are still missing are
// requested again.
void RZWishlistViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    list_->reloadMissingHotels();
    updateTable();
}

// A notification can be about any list. As long as the service still has this one, a refresh is
// enough; otherwise there is nothing left to show.
void RZWishlistViewController::listsChanged()
{
    if (WishListService::instance()->wishlists().contains(list_))
        updateTable();
    else
        close();
}

// Rows win over every other state: with 3 hotels and a failed load, the table stays and no error
// appears. Without rows exactly one of the other views is visible: the spinner while loading, the
// error if loading has ended with one, and the empty page otherwise. An old error doesn't count
// during a new load.
void RZWishlistViewController::updateTable()
{
    hotels_ = list_->hotels();
    const bool hasRows = !hotels_.empty(), isLoading = list_->isLoadingHotels();
    const bool hasFailed = !isLoading && bool(list_->loadingError());
    tableView_->setHidden(!hasRows);
    loadingView_->setHidden(hasRows || !isLoading);
    errorView_->setHidden(hasRows || !hasFailed);
    emptyView_->setHidden(hasRows || isLoading || hasFailed);
    // The header is made once there are rows, so an empty list doesn't ask for the experiment's
    // variant. If there is no map button, the header stays null and the next update asks again.
    if (hasRows && !tableView_->tableHeaderView())
        tableView_->setTableHeaderView(makeMapButton());
    // The table methods use the row as an index into hotels_, so each replacement of hotels_ needs
    // a reload. An index left over from a longer list would make at() throw.
    tableView_->reloadData();
}

// Only this screen leaves the stack; the user may have opened another one from it.
void RZWishlistViewController::close()
{
    // Ended first, so that a change caused by the note saved below can't call listsChanged() and
    // start closing again.
    listChanges_ = {};
    // Null if no editor is open. The editor hands over its changed text before it goes.
    if (noteEditor_)
        noteEditor_->close();
    UINavigationController *const navigation = navigationController(*this);
    if (!navigation)
        return;
    // With the stack [lists, this, hotel], the result is [lists, hotel], and the user stays on the
    // hotel. If this is the only screen, the stack is left as it is, since it would become empty.
    auto screens = navigation->viewControllers();
    std::erase_if(screens, [this](const auto &screen) { return screen.get() == this; });
    if (!screens.empty())
        navigation->setViewControllers(screens, true);
}

// Null if the screen has no map.
std::shared_ptr<UIView> RZWishlistViewController::makeMapButton()
{
    // Tablets are ruled out first, so the experiment's variant isn't asked for there.
    if (Device::isTablet() || trackVariant(RZMapWishlistViewController::experiment) == 0)
        return nullptr;
    // A table header gets its size from its frame and not from constraints, hence the explicit
    // width and height.
    const auto button = std::make_shared<UIButton>(QRectF(0, 0, view()->bounds().width(), 44));
    button->setBackgroundColor(resvanaGrayColor05());
    showTranslation(*button, "ios_map_wishlist_button_title");
    button->setTitleColor(resvanaBrightBlueColor());
    button->onTap(guarded(this, [this] { mapAction(); }));
    return button;
}

// Actions

void RZWishlistViewController::mapAction()
{
    // The map gets the rows as they are at the tap and doesn't follow later changes of the list.
    pushScreen(*this, [this] { return std::make_shared<RZMapWishlistViewController>(hotels_); });
}

// The editor gets both the saved note and the text to start from, because the two can differ. Its
// callback captures the list and the hotel's ID instead of this controller, so a note can still be
// stored when the controller is gone.
void RZWishlistViewController::editNote(const std::shared_ptr<Hotel> &hotel)
{
    presentScreen(*this, [&] {
        const auto editor = std::make_shared<RZNotesEditingViewController>(
            list_->noteForHotelWithId(hotel->hotel_id), list_->noteToEdit(hotel->hotel_id),
            [list = list_, id = hotel->hotel_id](const QString &notes) { list->setNote(notes, id); });
        // Remembered so that close() can make the editor keep its text when the list disappears.
        noteEditor_ = editor;
        return inFormSheet(editor);
    });
}

void RZWishlistViewController::startSearching()
{
    if (Device::isTablet())
        RZUI::shared().hideModalScreens();
    else
        RZUI::shared().openHomePage();
}

// Table

std::shared_ptr<UITableViewCell> RZWishlistViewController::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                          const IndexPath &path)
{
    const auto &hotel = hotels_.at(size_t(path.row));
    const auto cell = table.dequeueReusableCellWithIdentifier<RZWishlistItemCell>("RZWishlistItemCell");
    cell->configureWithHotel(*hotel, list_->noteForHotelWithId(hotel->hotel_id));
    // Set on each configuration, because a reused cell still has the callback of its former row.
    // The lambda holds its own pointer to the hotel and not the row number, so it stays right
    // after hotels_ is replaced.
    cell->onAddOrEditNote(guarded(this, [this, hotel] { editNote(hotel); }));
    return cell;
}

static void highlightRow(UITableView &table, const IndexPath &path, bool highlighted)
{
    // The table has no cell for a row that is scrolled out of view. The cast then gives null and
    // nothing is highlighted.
    if (const auto cell = std::dynamic_pointer_cast<RZWishlistItemCell>(table.cellForRowAtIndexPath(path)))
        cell->highlight(highlighted);
}

void RZWishlistViewController::tableViewDidHighlightRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    highlightRow(table, path, true);
}

void RZWishlistViewController::tableViewDidUnhighlightRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    highlightRow(table, path, false);
}

void RZWishlistViewController::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    GoogleAnalyticsHelper::trackEvent("Wish List UI Event", "Wish Lists", "Property Tapped");
    table.deselectRowAtIndexPath(path, true);
    // Copied rather than referenced, so the hotel outlives a change of hotels_. That matters on
    // tablets, where the modal screens close before the hotel opens.
    const auto hotel = hotels_.at(size_t(path.row));
    if (Device::isTablet())
        RZUIOpener::openAfterClosingModalScreens(HotelRoute{.hotel = hotel, .reason = "from_list"});
    else
        open(*this, HotelRoute{.hotel = hotel, .reason = "wish_list", .listType = 3});
}
