#pragma once

class WishListService;

// Moves the favourites from before wishlists into a new list of the account, once per installation. Favourites that
// fail to save stay for the next run, which uses the same list.
class FavoritesMigration
{
public:
    explicit FavoritesMigration(WishListService &service) : service_(service) {}

    // Whether the migration has finished.
    static bool checkMigrationFlag();
    void startIfNeeded();
    // Call when the account changes and the requests have been cancelled.
    void reset();

private:
    void createList();
    void addFavorites(qint64 listID);
    void finalizeMigration();

    WishListService &service_;
    QSet<qint64> pending_; // empty unless a run is in progress
    QSet<qint64> saved_;
    QString log_;
};
