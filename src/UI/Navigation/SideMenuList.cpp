#include "UI/Navigation/SideMenuList.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/UIStackView.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Navigation/SideMenuRow.h"

SideMenuList::SideMenuList(std::function<void(size_t)> choose)
    : choose_(std::move(choose)), rows_(std::make_shared<UIStackView>())
{
    setBackgroundColor(Qt::white);
    setClipsToBounds(true);
    const auto header = std::make_shared<UIView>();
    header->setBackgroundColor(resvanaNavyBlueColor());
    const auto name = std::make_shared<UILabel>();
    name->setText(translatedStringForTag("app_name"));
    name->setFont(resvanaHeading2Medium());
    name->setTextColor(Qt::white);
    name->setAccessibilityTraits(TraitHeader);
    const auto scroll = std::make_shared<UIScrollView>();
    scroll->setAlwaysBounceVertical(true);
    rows_->setAxis(UILayoutConstraintAxis::Vertical);

    header->addSubview(name);
    scroll->addSubview(rows_);
    addSubview(scroll);
    addSubview(header);
    for (const std::shared_ptr<UIView> &view : std::initializer_list<std::shared_ptr<UIView>>{header, name, scroll, rows_})
        view->setTranslatesAutoresizingMaskIntoConstraints(false);
    constexpr double bars = 64; // as high as the screens' own, with the status bar
    activate({
        header->leading() == leading(),
        header->trailing() == trailing(),
        header->top() == top(),
        header->height() == bars,
        name->leading() == header->leading() + 20,
        name->trailing() <= header->trailing() - 20,
        name->centerY() == header->bottom() - 22,
        scroll->leading() == leading(),
        scroll->trailing() == trailing(),
        scroll->top() == header->bottom(),
        scroll->bottom() == bottom(),
        rows_->leading() == scroll->leading(),
        rows_->trailing() == scroll->trailing(),
        rows_->top() == scroll->top() + 8,
        rows_->bottom() == scroll->bottom() - 8,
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
