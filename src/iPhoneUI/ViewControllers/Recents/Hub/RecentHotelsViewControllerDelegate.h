#pragma once

#include <memory>

class Hotel;

// A container that opens the chosen rows in place of the list.
class RecentHotelsViewControllerDelegate
{
public:
    virtual ~RecentHotelsViewControllerDelegate() = default;
    virtual void didSelectHotel(const std::shared_ptr<Hotel> &hotel) = 0;
    // The search has been restored into the current stay.
    virtual void didSelectRecentSearch() = 0;
};
