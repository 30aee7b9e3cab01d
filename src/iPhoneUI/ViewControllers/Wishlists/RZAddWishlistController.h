#pragma once

#include "iPhoneUI/ViewControllers/Wishlists/WishlistsViewController.h"

class RUISimplifiedHotelCardView;

// Lets the user choose the wishlists that hold a property. Nothing changes until Save.
class RZAddWishlistController : public WishlistsViewController
{
public:
    // Without a callback, the screen dismisses itself.
    explicit RZAddWishlistController(const Hotel &hotel, std::function<void()> dismiss = {});
    // The screen in a navigation controller, to be presented.
    static std::shared_ptr<UIViewController> modalControllerForHotel(const Hotel &hotel);

    void viewWillAppear(bool animated) override;

private:
    bool holdsHotel(const WishListPointer &list) const { return list->hotelIds().contains(hotelID_); }
    bool isTicked(const WishListPointer &list) const;
    void updateSaveButton();
    void save();
    void finish(const QString &result);

    void didUpdateWishlists() override;
    void connectionStatusChanged() override;
    void configureCell(UITableViewCell &cell, const WishListPointer &list) override;
    void didSelectList(const WishListPointer &list, const IndexPath &path) override;
    void didCreateList(const WishListPointer &list) override;
    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &, int section) override;
    std::shared_ptr<UIView> tableViewViewForFooterInSection(UITableView &, int section) override;

    const qint64 hotelID_;
    const std::function<void()> dismiss_;
    const std::shared_ptr<RUISimplifiedHotelCardView> hotelBasicInfoHeaderView_;
    const std::shared_ptr<UIView> wishListSignInView_;
    WishLists selectedWishlists_;   // pending additions
    WishLists unselectedWishlists_; // pending removals
    qsizetype holderCount_ = 0;     // of the lists that have the property
};
