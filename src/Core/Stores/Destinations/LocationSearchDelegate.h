/*
 * Receives the results or the error of a search. An implementation may cancel, restart or destroy
 * the search from within either callback.
 */
#pragma once

#include <memory>
#include <vector>

class Error;
class Location;
class LocationSearch;

class LocationSearchDelegate
{
public:
    virtual ~LocationSearchDelegate() = default;
    // In the order of the server's response.
    virtual void searchLocationReturnedWithResults(LocationSearch &,
                                                   const std::vector<std::shared_ptr<const Location>> &results) = 0;
    virtual void searchLocationFailedWithError(LocationSearch &, const Error &) = 0;
};
