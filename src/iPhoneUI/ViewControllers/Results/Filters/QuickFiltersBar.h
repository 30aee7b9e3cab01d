#pragma once

#include "Platform/Foundation/Subscriptions.h"
#include "Platform/Views/UIStackView.h"

#include <map>

class FilterOptionButton;
class HotelLocalFilter;
class RZScrollView;

// A row above the results: what restricts them, each with a tap to remove it, and popular choices to add. Without
// filters it offers those used last.
class QuickFiltersBar : public UIView
{
public:
    QuickFiltersBar();

    void reloadData();

private:
    struct ID
    {
        HotelLocalFilter *filter = nullptr; // null for several filters together
        qint64 choice = 0;                  // of the filter, or one of those below
        QString title;

        friend bool operator==(const ID &, const ID &) = default;
        friend bool operator<(const ID &a, const ID &b)
        {
            return std::tie(a.filter, a.choice, a.title) < std::tie(b.filter, b.choice, b.title);
        }
    };
    static constexpr qint64 lastUsed = 0, pair = 1;
    struct Tag
    {
        ID id;
        QString name;                  // for assistive technology
        std::optional<int> count = {}; // of the properties that it would leave; none if it applies already
    };
    static std::vector<Tag> tags();
    static std::vector<Tag> popularTags();
    static std::optional<Tag> lastFilters();
    void show(const std::vector<Tag> &tags);
    static void toggle(ID tag);
    void followLanguage();

    const std::shared_ptr<RZScrollView> scroller_;
    const std::shared_ptr<UIStackView> row_;
    std::map<ID, std::shared_ptr<FilterOptionButton>> buttons_;
    Subscriptions changes_;
};
