#pragma once

#include "Core/Support/Identity/AccountSession.h"

#include <functional>

class Location;
class Resvana;
class RZSearchOptions;

// Some screens make another stay the current one, such as that of a deal, before the user searches for it. This keeps
// the user's search, and puts it back once the screen has closed. Main thread only.
class SearchBehindScreen
{
public:
    SearchBehindScreen() = default;
    ~SearchBehindScreen() { putBack(); }
    Q_DISABLE_COPY(SearchBehindScreen)

    // For all that the screen itself changes.
    void change(const std::function<void(Resvana &stay)> &change);
    // Does nothing if the user has changed the search elsewhere, as on a deal's property page; that one stays.
    void putBack();
    // The user searches for what the screen has chosen.
    void keepChange() { search_ = nullptr; }

    // For a screen that can appear again, with its own search.
    void screenWillDisappear();
    void screenWillAppear();

private:
    // Whether the current search is still the one that the screen has set.
    bool hasReplacedSearch() const;

    std::shared_ptr<const RZSearchOptions> search_, searchOfScreen_; // the first is null while nothing is changed
    std::shared_ptr<const RZSearchOptions> searchOfHiddenScreen_;
    std::shared_ptr<const Location> searchLocation_;
    bool isDefaultDestination_ = false;
    AccountSession account_ = AccountSession::current();
};
