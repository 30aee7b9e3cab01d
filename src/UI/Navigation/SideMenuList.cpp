#include "UI/Navigation/SideMenuList.h"

#include "Platform/Views/UIStackView.h"
#include "UI/Navigation/SideMenuRow.h"

SideMenuList::SideMenuList(std::function<void(size_t)> choose)
    : choose_(std::move(choose)), rows_(std::make_shared<UIStackView>())
{
    setBackgroundColor(Qt::white);
    setAlwaysBounceVertical(true);
    rows_->setAxis(UILayoutConstraintAxis::Vertical);
    rows_->setTranslatesAutoresizingMaskIntoConstraints(false);
    addSubview(rows_);
    activate({
        rows_->leading() == leading(),
        rows_->trailing() == trailing(),
        rows_->top() == top() + 8,
        rows_->bottom() == bottom() - 8,
        rows_->width() == width(),
    });
}

void SideMenuList::setItems(const std::vector<std::shared_ptr<SideMenuItem>> &items)
{
    for (const auto &row : std::exchange(choices_, {}))
        row->removeFromSuperview();
    for (const auto &item : items) {
        const auto row = std::make_shared<SideMenuRow>(item);
        row->onTap([this, index = choices_.size()] { choose_(index); });
        choices_.push_back(row);
        rows_->addArrangedSubview(row);
    }
}

void SideMenuList::setSelectedIndex(size_t index)
{
    for (size_t row = 0; row < choices_.size(); ++row)
        choices_[row]->setSelected(row == index);
}
