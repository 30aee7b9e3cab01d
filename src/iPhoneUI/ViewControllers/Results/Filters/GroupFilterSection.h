#pragma once

#include "iPhoneUI/ViewControllers/Results/Filters/FilterSection.h"

#include <map>

class FilterOptionButton;
class HotelGroupFilter;
class TagListView;
struct GroupChoices;

// The choices of a group filter.
class GroupFilterSection : public FilterSection
{
public:
    GroupFilterSection(HotelResults &results, HotelGroupFilter &filter);

    void show(const GroupChoices &group);
    // The choices of all groups are counted together, so they come from outside.
    void reloadData() override {}

private:
    HotelGroupFilter &filter_;
    const std::shared_ptr<TagListView> options_;
    std::map<qint64, std::shared_ptr<FilterOptionButton>> buttons_; // by choice
};
