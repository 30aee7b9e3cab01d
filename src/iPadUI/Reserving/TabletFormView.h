#pragma once

#include "Platform/Controls/UIButton.h"
#include "Platform/Scrolling/Tables/UITableView.h"

class Resvana;

// The form's table, between the note that no card is needed and the bar with the confirm button. The table ends above
// the keyboard.
class TabletFormView : public UIView
{
public:
    explicit TabletFormView(const Resvana &stay);

    UITableView &tableView() const { return *tableView_; }
    UIButton &confirmButton() const { return *confirmButton_; }
    // The title depends on the selected rooms. The button is enabled once the final prices are known.
    void updateConfirmButton(const Resvana &stay);

private:
    std::shared_ptr<UIView> makeBottomBar() const;

    const std::shared_ptr<UITableView> tableView_;
    const std::shared_ptr<UIButton> confirmButton_;
};
