#pragma once

#include "iPhoneUI/ViewControllers/Destinations/Rows/DestinationList.h"

class NoInternetView;
class UIButton;
class UISearchBar;

// The destination picker's search bar, offline notice and list, and the button that clears the recent destinations.
class SelectDestinationView : public UIView
{
public:
    SelectDestinationView(const QRectF &frame, Weak<DestinationListDelegate> listDelegate);

    UISearchBar &searchBar() const { return *searchBar_; }
    UIButton &clearButton() const { return *clearButton_; }
    DestinationList &list() const { return *list_; }
    // For Chinese users, who get one list in place of the separate ones. Null until it is added.
    const std::shared_ptr<UITableView> &tableForChina() const { return tableForChina_; }
    void addTableForChina();

    void setTexts();
    void showConnectionStatus(bool animated);
    void showClearButton(bool isShown);
    void adjustForKeyboard(const QVariantMap &info);

private:
    void arrange();

    const std::shared_ptr<UISearchBar> searchBar_;
    const std::shared_ptr<DestinationList> list_;
    std::shared_ptr<UITableView> tableForChina_;
    const std::shared_ptr<NoInternetView> noInternetView_;
    const std::shared_ptr<UIView> offlineArea_, clearView_;
    const std::shared_ptr<UIButton> clearButton_;
    std::shared_ptr<NSLayoutConstraint> offlineHeight_, clearPosition_;
};
