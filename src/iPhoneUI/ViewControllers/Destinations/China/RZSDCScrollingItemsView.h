#pragma once

#include "Platform/Views/UIView.h"

#include <QStringList>

class RZSDCScrollingItemButtonView;
class UIStackView;

// A row of tabs that scrolls sideways.
class RZSDCScrollingItemsView : public UIView
{
public:
    explicit RZSDCScrollingItemsView(std::function<void(size_t index)> didSelectItem);

    // Selects the first item.
    void setItems(const QStringList &titles);
    size_t selectedItemIndex() const { return selectedItemIndex_; }
    void setSelectedItemIndex(size_t index);

private:
    void itemWasTapped(size_t index);

    const std::function<void(size_t)> didSelectItem_;
    const std::shared_ptr<UIStackView> scrollingStack_;
    std::vector<std::shared_ptr<RZSDCScrollingItemButtonView>> itemsViews_;
    size_t selectedItemIndex_ = 0;
};
