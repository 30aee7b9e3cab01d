#pragma once

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/Tables/UITableView.h"

class NoInternetView;
class UIStackView;

// The view of a recents screen: the offline banner, the table with its empty message, and the edit bar.
class RecentsView : public UIView
{
public:
    RecentsView();

    const std::shared_ptr<UITableView> &hotelsTable() const { return hotelsTable_; }
    UIButton &editButton() const { return *btnEdit_; }
    void addBottomBarButton(const std::shared_ptr<UIButton> &button);

    // An empty message means that the list has rows.
    void setEmptyMessage(const QString &message);
    void showEditing(bool isEditing);
    bool showsEditing() const { return showsEditing_; }
    void setBottomBarHidden(bool isHidden);
    void setOffline(bool isOffline, bool animated);

    void layoutSubviews() override;

private:
    void fillBottomBar();

    const std::shared_ptr<UITableView> hotelsTable_ = std::make_shared<UITableView>();
    const std::shared_ptr<UIView> bottomBar_ = std::make_shared<UIView>();
    const std::shared_ptr<NoInternetView> noInternetView_;
    const std::shared_ptr<UILabel> lblNoBooked_, lblEdit_;
    const std::shared_ptr<UIButton> btnEdit_;
    std::shared_ptr<UIStackView> bottomBarRow_;
    bool isOffline_ = false, showsEditing_ = false;
};
