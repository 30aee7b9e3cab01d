#pragma once

#include "UI/Presentation/Cells/RZResizableTableHeaderView.h"

class FavoritesProgressView;
class UILabel;
class UISearchBar;

// Greets the user by name. Below are the search among the themes, if it is offered, and the progress with the user's
// favourites.
class ExploreHeader : public RZResizableTableHeaderView
{
public:
    explicit ExploreHeader(bool hasSearch);

    const std::shared_ptr<UISearchBar> &searchBar() const { return searchBar_; } // null without the search
    const std::shared_ptr<FavoritesProgressView> &progress() const { return progress_; }
    // The texts follow the language by themselves.
    void greet(const QString &name);

private:
    const std::shared_ptr<UILabel> hello_, explanation_;
    const std::shared_ptr<UISearchBar> searchBar_;
    const std::shared_ptr<FavoritesProgressView> progress_;
};
