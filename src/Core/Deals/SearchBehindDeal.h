#pragma once

#include <functional>
#include <memory>

class Location;
class Resvana;
class RZSearchOptions;

// A deal's property is shown for the deal's own stay. This keeps the search that the user made before, and puts it back
// once the property has closed. Main thread only.
class SearchBehindDeal
{
public:
    void replace(const std::function<void(Resvana &stay)> &useStayOfDeal);
    // Keeps the current search if the user has chosen it on the property's page.
    void putBack();

private:
    std::shared_ptr<const RZSearchOptions> search_, searchOfDeal_; // null while no deal is open
    std::shared_ptr<const Location> searchLocation_;
    bool isDefaultDestination_ = false;
};
