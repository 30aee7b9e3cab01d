#pragma once

#include "Platform/Views/UIStackView.h"

class UIScrollView;

// What restricts the results, as tags that remove it. Without filters it offers those used last, and takes no space if
// there are none.
class ActiveFiltersBar : public UIView
{
public:
    ActiveFiltersBar();

    void reloadData();

private:
    struct Tag
    {
        QString title, name; // the name for assistive technology
        std::function<void()> action;
    };
    static std::vector<Tag> tags();
    void show(const std::vector<Tag> &tags);

    const std::shared_ptr<UIScrollView> scroller_;
    const std::shared_ptr<UIStackView> row_;
    QStringList shown_;
    std::vector<Subscription> changes_;
};
