#pragma once

class SearchOptionsViewController;

class SearchOptionsDelegate
{
public:
    virtual ~SearchOptionsDelegate() = default;
    // The results that the traveller asked for have begun to arrive.
    virtual void showHotels(SearchOptionsViewController &form) = 0;
};
