/*
 * Stacks a tappable row per item in a scrolling column and reports a tap by the item's index.
 */
#include "UI/Navigation/SideMenuList.h"

#include "Platform/Views/Arrangement.h"
#include "UI/Navigation/SideMenuRow.h"

SideMenuList::SideMenuList(std::function<void(size_t)> choose) : choose_(std::move(choose)), rows_(columnOf({}))
{
    setBackgroundColor(Qt::white);
    setAlwaysBounceVertical(true);
    addFillingSubview(*this, rows_, {8, 0, 8, 0});
    activate({rows_->width() == width()});
}

void SideMenuList::setItems(const std::vector<std::shared_ptr<SideMenuItem>> &items)
{
    for (const auto &row : std::exchange(choices_, {}))
        row->removeFromSuperview();
    for (const auto &item : items) {
        const auto row = std::make_shared<SideMenuRow>(item);
        // The size before the push is this row's index: 0 for the first.
        row->onTap([this, index = choices_.size()] { choose_(index); });
        choices_.push_back(row);
        rows_->addArrangedSubview(row);
    }
}

// An index beyond the last row, such as the row count, clears the selection.
void SideMenuList::setSelectedIndex(size_t index)
{
    for (size_t row = 0; row < choices_.size(); ++row)
        choices_[row]->setSelected(row == index);
}
