#pragma once

#include "Platform/Views/UIViewController.h"

class Hotel;
class UIButton;
class UILabel;

// The bar below the tablet's property page: save, share and reserve.
class RZHotelToolbarViewController : public UIViewController
{
public:
    static constexpr double height = 64;

    explicit RZHotelToolbarViewController(std::function<void()> bookAction);

    // The book button is enabled while the property has offers; call this again when they change.
    void setHotel(const std::shared_ptr<Hotel> &hotel);
    // Of the chosen rooms; empty if there are none.
    void setTotalPrice(const QString &price);
    const std::shared_ptr<UIButton> &bookButton() const { return bookButton_; }

    void viewDidLoad() override;

private:
    void updateViews();
    void shareButtonAction();

    const std::shared_ptr<UIButton> bookButton_, favouritesButton_, shareButton_;
    const std::shared_ptr<UILabel> noteLabel_; // the total price, or that there are no fees
    std::shared_ptr<Hotel> hotel_;
    QString totalPrice_;
    Subscription wishListChanges_;
};
