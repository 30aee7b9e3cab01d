#pragma once

#include "Platform/Views/UIViewController.h"
#include "UI/Presentation/RZViewsSwitcher.h"

#include <QUrl>

class Location;

// What a tapped heart belongs to.
struct FavoritesMenuSubject
{
    std::shared_ptr<const Location> place = {}; // null for the heart of the whole list
    QUrl photo = {};
    QString theme = {}; // its title, for which the user could add places
};

// The content of the popover at a heart: adds or removes the place and leads to the list. Without an account or without
// favourites it is an invitation instead.
class FavoritesMenuViewController : public UIViewController
{
public:
    explicit FavoritesMenuViewController(FavoritesMenuSubject subject);

    void viewDidLoad() override;
    void textSizeDidChange() override;
    QSizeF fittingSize();

    // Each closes the popover first.
    std::function<void()> toggleFavorite, viewFavorites, signIn, findPlaces;

private:
    enum Set { Actions, SignInInvitation, StartInvitation };

    void addSet(Set set, const std::shared_ptr<UIView> &content);
    std::shared_ptr<UIView> makeActions();

    const FavoritesMenuSubject subject_;
    RZViewsSwitcher switcher_;
};

void presentFavoritesMenu(UIViewController &from, const std::shared_ptr<UIView> &heart,
                          const FavoritesMenuSubject &subject);
// For a heart that changes the place at once. Signed out, it opens the menu.
void toggleFavorite(UIViewController &from, const std::shared_ptr<UIView> &heart, const FavoritesMenuSubject &subject);
