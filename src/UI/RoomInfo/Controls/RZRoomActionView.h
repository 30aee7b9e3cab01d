#pragma once

#include "UI/RoomInfo/Controls/RZRoomView.h"

class RZRoomActionView;
class UIButton;
class UILabel;

class RZRoomActionViewDelegate
{
public:
    virtual ~RZRoomActionViewDelegate() = default;
    virtual void actionViewDidChangeNumberOfRooms(RZRoomActionView &view, int count) = 0;
    virtual void actionViewCanNotChangeNumberOfRooms(RZRoomActionView &view) = 0;
};

// An offer's price above a counter of its rooms. The delegate changes the selection, and gives a row with selected
// rooms a dark background. Shown only in the catalogue.
class RZRoomActionView : public RZRoomView
{
public:
    explicit RZRoomActionView(Weak<RZRoomActionViewDelegate> delegate);

    void reloadData() override;

    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override;

private:
    void showPrices(bool isSelected);
    void updatePlusButtons();
    void changeNumberOfRooms(int difference);
    double arrange(const FrameLayout &layout) const;

    const Weak<RZRoomActionViewDelegate> delegate_;
    const std::shared_ptr<UILabel> priceLabel_, rackRateLabel_, dealDiscountLabel_, perRoomLabel_, numberOfRoomLabel_;
    const std::shared_ptr<UIButton> decreaseButton_, increaseButton_;
    const std::shared_ptr<UIView> buttonsView_;
    Subscription siblingChanges_;
};
