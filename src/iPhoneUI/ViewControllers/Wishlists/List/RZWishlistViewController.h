/*
 * Ties one wishlist to the table that shows it. The controller is the table's data source and
 * delegate, and the row numbers it receives are indexes into hotels_, a copy renewed by
 * updateTable(). The remaining members are the views that replace an empty table, and the links to
 * an open editor and to list changes that close() needs.
 */
#pragma once

#include "Core/Stores/Wishlists/RZWishList.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/UIViewController.h"

class RZNotesEditingViewController;
class UIActivityIndicatorView;

// The properties of one wishlist, with the user's notes. It closes when the list is deleted or the account changes.
class RZWishlistViewController : public UIViewController, public UITableViewDataSource, public UITableViewDelegate
{
public:
    explicit RZWishlistViewController(WishListPointer list);

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    unsigned supportedInterfaceOrientations() const override { return portraitOnPhones(); }

private:
    std::shared_ptr<UIView> makeErrorView();
    std::shared_ptr<UIView> makeMapButton();
    // Decides between a refresh and leaving the screen.
    void listsChanged();
    void updateTable();
    void close();

    void editNote(const std::shared_ptr<Hotel> &hotel);
    void mapAction();
    void startSearching();

    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(hotels_.size()); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewDidHighlightRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewDidUnhighlightRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

    // Looked up among the service's lists after each change to see whether it still exists.
    const WishListPointer list_;
    std::vector<std::shared_ptr<Hotel>> hotels_; // the rows
    const std::shared_ptr<UITableView> tableView_;
    // One of these is shown while there are no rows.
    std::shared_ptr<UIView> emptyView_, errorView_;
    std::shared_ptr<UIActivityIndicatorView> loadingView_;
    // Weak, because the presented editor can be dismissed at any time without telling this
    // controller.
    Weak<RZNotesEditingViewController> noteEditor_;
    Subscription listChanges_;
};
