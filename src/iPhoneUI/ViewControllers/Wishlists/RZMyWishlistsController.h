/*
 * Extends the shared wishlist table with opening, renaming and deleting. Edit mode decides what a
 * tap does and whether rows can be deleted, and the overrides for list and connection changes end
 * it when it can't continue. Each of those overrides also calls its base version, which keeps the
 * table current.
 */
#pragma once

#include "iPhoneUI/ViewControllers/Wishlists/WishlistsViewController.h"

// The user's wishlists, which can be opened and, while signed in, renamed and deleted.
class RZMyWishlistsController : public WishlistsViewController
{
public:
    RZMyWishlistsController();

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    // Also removes the section that creates a list, or brings it back. Does nothing if the mode
    // stays the same.
    void setEditing(bool editing, bool animated = false) override;
    void languageDidChange() override;

private:
    void openList(const WishListPointer &list);
    void renameList(const WishListPointer &list);

    void didUpdateWishlists() override;
    void connectionStatusChanged() override;
    void configureCell(UITableViewCell &cell, const WishListPointer &list) override;
    void didSelectList(const WishListPointer &list, const IndexPath &path) override;

    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &, int section) override;
    QString tableViewTitleForFooterInSection(UITableView &table, int section) override;
    void tableViewWillDisplayFooterView(UITableView &, UIView &footer, int section) override;
    bool tableViewCanEditRowAtIndexPath(UITableView &, const IndexPath &path) override;
    void tableViewCommitEditingStyle(UITableView &, UITableViewCellEditingStyle, const IndexPath &path) override;

    // Set from construction on, since the constructor calls languageDidChange(). Used as the
    // header of the lists while signed out.
    std::shared_ptr<UIView> wishListSignInView_;
};
