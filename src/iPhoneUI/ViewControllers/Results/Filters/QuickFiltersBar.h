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
    void languageDidChange() override;
    // The filter, its choice and the title, because two choices can have the same one. The filter is null for several
    // together.
    using ID = std::tuple<const HotelLocalFilter *, qint64, QString>;
    struct Tag
    {
        ID id;
        QString name;                  // for assistive technology
        std::optional<int> count = {}; // of the properties that it would leave; none if it applies already
        std::function<void()> action;
    };
    static std::vector<Tag> tags();
    static std::vector<Tag> popularTags();
    static std::optional<Tag> lastFilters();
    void show(const std::vector<Tag> &tags);
    // After a press, because a button's name only says what the next press does.
    void announceCount();

    const std::shared_ptr<RZScrollView> scroller_;
    const std::shared_ptr<UIStackView> row_;
    std::map<ID, std::shared_ptr<FilterOptionButton>> buttons_;
    bool wasPressed_ = false; // until the number of properties is known
    Subscriptions changes_;
};
