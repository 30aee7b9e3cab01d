#pragma once

#include <memory>

class Hotel;
class RZSearchOptions;

// A container that opens the chosen rows in place of the list.
class RecentHotelsViewControllerDelegate
{
public:
    virtual ~RecentHotelsViewControllerDelegate() = default;
    virtual void didSelectHotel(const std::shared_ptr<Hotel> &hotel) = 0;
    virtual void didSelectRecentSearch(const std::shared_ptr<const RZSearchOptions> &search) = 0;
};
