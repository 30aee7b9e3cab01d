#pragma once

class SearchOptionsViewController;

class SearchOptionsDelegate
{
public:
    virtual ~SearchOptionsDelegate() = default;
    // Called when the first results of a user-initiated search arrive.
    virtual void showHotels(SearchOptionsViewController &form) = 0;
};
