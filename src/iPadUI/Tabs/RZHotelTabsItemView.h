/*
 * Declares a tab for one property and the delegate that hears of taps on it.
 */
#pragma once

#include "Platform/Views/UIView.h"

class Hotel;
class RZHotelTabsItemView;
class UIButton;
class UILabel;

class RZHotelTabsItemViewDelegate
{
public:
    virtual ~RZHotelTabsItemViewDelegate() = default;
    virtual void tabSelected(RZHotelTabsItemView &item) = 0;
    virtual void tabClosed(RZHotelTabsItemView &item) = 0;
};

// One tab: a property's name and city, and a close button.
class RZHotelTabsItemView : public UIView
{
public:
    // The tab bar computes its positions from these sizes and doesn't measure the tabs, so
    // changing them moves every tab.
    static constexpr double defaultWidth = 210, defaultHeight = 40;

    explicit RZHotelTabsItemView(Weak<RZHotelTabsItemViewDelegate> delegate);

    void showHotel(const Hotel &hotel);
    void setSelected(bool isSelected);

private:
    const std::shared_ptr<UIButton> selectButton_, closeButton_;
    const std::shared_ptr<UILabel> nameLabel_, cityLabel_;
};
